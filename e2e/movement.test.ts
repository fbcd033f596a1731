import type { Page } from 'playwright';
import { expect } from 'vitest';
import { HOUSEHOLD_PASSPHRASE, moveHouseholdIn } from './household.ts';
import { createVault, openEditor, unlock } from './person.ts';
import { test } from './test.ts';

const HEIGHT = 664;

test('pages rise into their place, and nothing in them is pushed down once it is seen', async ({ openDevice }) => {
  const { page, context } = await openDevice({ height: HEIGHT });
  await moveHouseholdIn(page);
  await unlock(page, HOUSEHOLD_PASSPHRASE);
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  const slowMotion = await context.newCDPSession(page); // or a busy machine would draw hardly a frame of it
  await slowMotion.send('Animation.enable');
  await slowMotion.send('Animation.setPlaybackRate', { playbackRate: 0.25 });
  const openTab = (name: string) => page.getByRole('tab', { name }).click();
  const press = (name: string | RegExp) => page.getByRole('button', { name }).first().click();

  const editor = await watch(page, () => press('Add transaction'));
  expect(editor.pushedDown).toEqual([]);
  // A page whose window has scrolled to it stands in its place at once, and then flies off beyond it.
  expect(editor.risen).toBeGreaterThan(HEIGHT / 4);
  await page.keyboard.press('Escape');
  await page.locator('dialog').first().waitFor({ state: 'detached' });
  expect((await watch(page, () => openTab('Insights'))).pushedDown).toEqual([]);
  await openTab('Settings');
  expect((await watch(page, () => press(/^Budgets/))).pushedDown).toEqual([]);
});

test('an editor slides in and out, and leaves nothing behind', async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page);
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  const movements = await page.evaluateHandle(() => {
    const durations: string[] = [];
    document.addEventListener('animationstart', ({ target }) =>
      durations.push(getComputedStyle(target as Element).animationDuration),
    );
    return durations;
  });
  await openEditor(page);
  await expect.poll(() => movements.jsonValue()).toEqual(['0.24s']);
  await page.keyboard.press('Escape');
  await expect.poll(() => movements.jsonValue()).toEqual(['0.24s', '0.24s']);
  await expect.poll(() => page.locator('dialog').count()).toBe(0);
});

const COMES_TO_REST_MS = 1300;

/** Looks at every frame while a page opens: how far its controls rise, and which were seen above their last place. */
async function watch(page: Page, open: () => Promise<void>) {
  const look = await page.evaluateHandle(() => {
    const seen = new Map<Element, { readonly highest: number; readonly lowest: number }>();
    const controls = () =>
      [...document.querySelectorAll('button, [role="button"], [role="radio"]')].filter(
        (control) => control.checkVisibility({ visibilityProperty: true }) && !control.closest('[inert]'),
      );
    const note = () => {
      for (const control of controls()) {
        const { top } = control.getBoundingClientRect();
        const { highest, lowest } = seen.get(control) ?? { highest: top, lowest: top };
        seen.set(control, { highest: Math.min(top, highest), lowest: Math.max(top, lowest) });
      }
      frame = requestAnimationFrame(note);
    };
    let frame = requestAnimationFrame(note);
    return () => {
      cancelAnimationFrame(frame);
      const moves = controls().map((control) => {
        const { top } = control.getBoundingClientRect();
        const { highest, lowest } = seen.get(control) ?? { highest: top, lowest: top };
        return {
          name: control.getAttribute('aria-label') ?? control.textContent,
          down: top - highest,
          up: lowest - top,
        };
      });
      return {
        pushedDown: moves.filter(({ down }) => down > 1).map(({ name }) => name),
        risen: Math.max(...moves.map(({ up }) => up)),
      };
    };
  });
  await open();
  await page.waitForTimeout(COMES_TO_REST_MS);
  return look.evaluate((end) => end());
}
