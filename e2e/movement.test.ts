import type { Page } from 'playwright';
import { expect } from 'vitest';
import { HOUSEHOLD_PASSPHRASE, moveHouseholdIn } from './household.ts';
import { unlock } from './person.ts';
import { test } from './test.ts';

test('pages rise into their place, and nothing in them is pushed down once it is seen', async ({ openDevice }) => {
  const { page } = await openDevice({ height: 664 });
  await moveHouseholdIn(page);
  await unlock(page, HOUSEHOLD_PASSPHRASE);
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  const openTab = (name: string) => page.getByRole('tab', { name }).click();
  const press = (name: string | RegExp) => page.getByRole('button', { name }).first().click();

  expect(await pushedDown(page, () => press('Add transaction'))).toEqual([]);
  expect(await pushedDown(page, () => press(/^Change currency/))).toEqual([]);
  await page.keyboard.press('Escape');
  await page.keyboard.press('Escape');
  await page.locator('dialog').first().waitFor({ state: 'detached' });
  expect(await pushedDown(page, () => openTab('Insights'))).toEqual([]);
  await openTab('Settings');
  expect(await pushedDown(page, () => press(/^Budgets/))).toEqual([]);
});

const COMES_TO_REST_MS = 700;

/** Looks at every frame, and names the controls that were seen above the place where they come to rest. */
async function pushedDown(page: Page, open: () => Promise<void>): Promise<(string | null)[]> {
  const look = await page.evaluateHandle(() => {
    const highest = new Map<Element, number>();
    const shown = () =>
      [...document.querySelectorAll('button, [role="button"], [role="radio"]')].filter(
        (control) => control.checkVisibility({ visibilityProperty: true }) && !control.closest('[inert]'),
      );
    const note = () => {
      for (const control of shown()) {
        const { top } = control.getBoundingClientRect();
        highest.set(control, Math.min(top, highest.get(control) ?? top));
      }
      frame = requestAnimationFrame(note);
    };
    let frame = requestAnimationFrame(note);
    return () => {
      cancelAnimationFrame(frame);
      return shown()
        .filter((control) => (highest.get(control) ?? 0) < control.getBoundingClientRect().top - 1)
        .map((control) => control.getAttribute('aria-label') ?? control.textContent);
    };
  });
  await open();
  await page.waitForTimeout(COMES_TO_REST_MS);
  return look.evaluate((end) => end());
}
