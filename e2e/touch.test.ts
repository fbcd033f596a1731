import type { Locator } from 'playwright';
import { expect } from 'vitest';
import { addExpense, CONTROLS, createVault, openEditor } from './person.ts';
import { test } from './test.ts';

test('a finger has 44 points for every control', async ({ openDevice }) => {
  const { page } = await openDevice({ height: 1200 });
  const look = async () => {
    const missed = () =>
      page.locator(CONTROLS).evaluateAll((controls, all) => {
        const isHit = (x: number, y: number) => document.elementFromPoint(x, y)?.closest(all) !== null;
        const reachable = document.querySelector('dialog') ?? document;
        return controls
          .filter((control) => reachable.contains(control) && control.checkVisibility())
          .filter((control) => !control.closest('[inert], :disabled, [aria-disabled="true"]'))
          .filter((control) => {
            const { left, top, width, height } = control.getBoundingClientRect();
            const [x, y] = [left + width / 2, top + height / 2];
            return !isHit(x, y - 21) || !isHit(x, y + 21);
          })
          .map((control) => control.getAttribute('aria-label') ?? control.textContent);
      }, CONTROLS);
    await expect.poll(missed).toEqual([]);
  };
  await createVault(page, { look });
  await openEditor(page);
  await look();
  await page.reload();
  await page.getByLabel('Vault passphrase', { exact: true }).waitFor();
  await look();
});

test('a double tap on the add button changes nothing in the editor that it opens', async ({ openDevice }) => {
  const { page } = await openDevice({ width: 360 });
  await createVault(page);
  await page.getByRole('button', { name: 'Add transaction' }).first().dblclick();
  const paid = page.getByRole('checkbox', { name: 'Already paid' });
  expect(await paid.getAttribute('aria-checked')).toBe('true');
  await paid.click();
  await page.getByRole('button', { name: 'Save planned entry' }).waitFor();
});

/** A thumb that taps on a control, or so many points below its top. */
async function thumbOn(control: Locator) {
  await control.waitFor();
  const { x, y, width, height } = (await control.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  const finger = await control.page().context().newCDPSession(control.page());
  const start = Date.now() / 1000;
  // The browser is told when: a busy machine would make a slow thumb slower still.
  const tapAfter = async (seconds: number, below = height / 2) => {
    const timestamp = start + seconds;
    const touchPoints = [{ x: x + width / 2, y: y + below }];
    await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints, timestamp });
    await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp: timestamp + 0.05 });
  };
  return { tapAfter, x, height };
}

test('a slow double tap presses nothing on the page that it opens', async ({ openDevice, site }) => {
  const { page } = await openDevice({ touch: true, site });
  const { tapAfter, height } = await thumbOn(page.getByRole('button', { name: 'Restore my wallet' }));
  await tapAfter(0, height + 15); // misses it, which keeps nobody from pressing it at once
  await tapAfter(0.4, height - 4);
  const fromGoogle = page.getByRole('button', { name: 'Restore from Google Drive' });
  await fromGoogle.waitFor();
  await tapAfter(0.9, height - 4); // longer than what a browser takes for a double tap
  await page.waitForTimeout(800);
  expect(await fromGoogle.isVisible()).toBe(true);
  await fromGoogle.tap(); // a press of its own
  await fromGoogle.waitFor({ state: 'hidden' });
});

test('somebody who goes from day to day taps again and again where the next one comes', async ({ openDevice }) => {
  const { page } = await openDevice({ touch: true });
  await createVault(page);
  await page.getByRole('tab', { name: 'Calendar' }).tap();
  const days = page.getByRole('radiogroup', { name: 'Choose date' }).getByRole('radio');
  const today = Math.floor((await days.count()) / 2);
  const { tapAfter, x } = await thumbOn(days.nth(today + 1));
  for (const steps of [1, 2, 3]) {
    const day = days.nth(today + steps);
    await expect.poll(async () => (await day.boundingBox())?.x).toBe(x);
    await tapAfter(steps * 0.4);
    await expect.poll(() => day.isChecked()).toBe(true);
  }
});

test('somebody who goes back from page after page taps again and again in one place', async ({ openDevice }) => {
  const { page } = await openDevice({ touch: true });
  await createVault(page);
  await page.getByRole('tab', { name: 'Settings' }).tap();
  for (const name of ['Everyday', 'Manage categories']) await page.getByRole('button', { name }).tap();
  await page.getByRole('heading', { name: 'Manage categories' }).waitFor();
  const { tapAfter } = await thumbOn(page.getByRole('button', { name: 'Back' }));
  for (const [taps, name] of ['Wallets', 'Settings'].entries()) {
    await tapAfter(taps * 0.4);
    await page.getByRole('heading', { name, level: 1 }).waitFor();
  }
});

test('a menu that a long press has opened stays when the finger is lifted', async ({ openDevice }) => {
  const { page, context } = await openDevice();
  await createVault(page);
  await addExpense(page, { amount: '12.50', name: 'Lunch', category: 'Groceries' });
  const row = page.getByRole('button', { name: /^Lunch/ }).first();
  await row.scrollIntoViewIfNeeded();
  const { x, y } = (await row.boundingBox()) ?? { x: 0, y: 0 };
  const finger = await context.newCDPSession(page);
  await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: x + 60, y: y + 20 }] });
  const edit = page.getByRole('menuitem', { name: 'Edit transaction' });
  await edit.waitFor();
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await edit.click();
  await page.getByRole('heading', { name: 'Edit transaction' }).waitFor();
});
