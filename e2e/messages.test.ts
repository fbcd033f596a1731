import type { Locator, Page } from 'playwright';
import { expect } from 'vitest';
import { ENLARGED, LAPTOP_AT_400 } from './device.ts';
import { addExpense, CONTROLS, createVault, isFocusCovered, isOnTop, openEditor, unlock } from './person.ts';
import { test } from './test.ts';

test('nothing moves when a message comes', async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page, {
    async look() {
      const balance = page.getByLabel('Starting balance');
      const confirmation = page.getByLabel('Confirm passphrase', { exact: true });
      const copy = page.getByRole('button', { name: 'Copy phrase' });
      if (await balance.count()) await expectStill(page, () => balance.fill('a lot'), 'Enter a valid starting');
      if (await confirmation.count()) await expectStill(page, () => confirmation.fill('otter'), 'do not match');
      if (await copy.count()) await expectStill(page, () => copy.click(), /clipboard|could not copy/i);
    },
  });
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('button', { name: /^Security/ }).click();
  await page.getByRole('button', { name: 'Change passphrase' }).click();
  const confirmation = page.getByLabel('Confirm new passphrase', { exact: true });
  await expectStill(page, () => confirmation.fill('otter'), 'do not match');

  await page.reload();
  await page.getByLabel('Vault passphrase', { exact: true }).fill('not the passphrase');
  await expectStill(page, () => page.keyboard.press('Enter'), 'Could not unlock.');
  await page.getByLabel('Vault passphrase', { exact: true }).fill('not this one either');
  const unlock = page.getByRole('button', { name: 'Unlock wallet' });
  await unlock.press('Enter');
  await page.getByText('Could not unlock.').waitFor();
  expect(await unlock.evaluate((button) => button === document.activeElement)).toBe(true);
});

async function expectStill(page: Page, provoke: () => Promise<void>, message: string | RegExp): Promise<void> {
  const places = () =>
    page.locator(CONTROLS).evaluateAll((controls) =>
      controls.map((control) => {
        const { x, y } = control.getBoundingClientRect();
        return `${control.getAttribute('aria-label')} ${x} ${y}`.replace('Phrase copied', 'Copy phrase');
      }),
    );
  const before = await places();
  await provoke();
  await page.getByText(message).waitFor();
  expect(await places()).toEqual(before);
}

test('a notice moves nothing that can be pressed, and waits while something else floats in its place', async ({
  openDevice,
}) => {
  const { page } = await openDevice({ clock: '2026-01-05T12:00Z' });
  await createVault(page);
  await addExpense(page, { amount: '700', name: 'Rent', category: 'Groceries', monthly: true });
  const add = page.getByRole('button', { name: 'Add transaction' }).first();
  const notice = page.getByRole('button', { name: 'Dismiss notice' });
  const undo = page.getByRole('button', { name: 'Undo' });
  const introduction = page.getByRole('button', { name: 'Dismiss introduction' });
  const place = await add.boundingBox();
  const expectAboveDeck = async (part: Locator) => {
    await part.waitFor();
    const { y, height } = (await part.boundingBox()) ?? { y: Number.NaN, height: 0 };
    expect(y + height).toBeLessThan(place?.y ?? 0);
    expect(await add.boundingBox()).toEqual(place);
  };
  await page.clock.setSystemTime('2026-02-06T12:00Z');
  await page.reload();
  await unlock(page);
  await expectAboveDeck(notice);

  await addExpense(page, { amount: '2', name: 'Bread', category: 'Groceries' });
  await page.getByRole('button', { name: /^Bread/ }).click();
  await page.getByRole('button', { name: 'Delete Transaction', exact: true }).click();
  await page.getByRole('button', { name: 'Delete transaction', exact: true }).click();
  await expectAboveDeck(undo);
  expect(await notice.count()).toBe(0);
  await page.getByRole('tab', { name: 'Calendar' }).click();
  await page.clock.fastForward('00:10');
  await expectAboveDeck(notice);
  expect(await introduction.count()).toBe(0);
  await notice.click();
  await expectAboveDeck(introduction);
});

test('changes without a backup are told on every visit, beside the wallet and over what stands there', async ({
  openDevice,
}) => {
  const { page } = await openDevice();
  await createVault(page);
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('button', { name: /^Backup & restore/ }).click();
  await page.getByRole('switch', { name: 'Remind me to back up changes' }).click();
  await page.getByRole('switch', { name: 'Remind me to back up changes', checked: true }).waitFor();
  const request = page.getByText('Save a backup of your latest changes.');
  const balance = page.getByRole('button', { name: 'Open balance details' });
  for (const _visit of ['first', 'second']) {
    await page.reload();
    await unlock(page);
    const place = await balance.boundingBox();
    await request.waitFor();
    expect(await balance.boundingBox()).toEqual(place);
  }
  await page.setViewportSize({ width: ENLARGED.width, height: 250 });
  await expect.poll(async () => (await request.boundingBox())?.y).toBeGreaterThan(0);

  await page.setViewportSize(LAPTOP_AT_400);
  const filters = page.getByRole('button', { name: /^Filter activity/ });
  await expect.poll(() => isOnTop(filters)).toBe(false);
  const showsFocus = async (control: Locator) => {
    await control.focus();
    return isOnTop(control);
  };
  for (const control of [filters, balance]) await expect.poll(() => showsFocus(control)).toBe(true);
  await page.mouse.move(170, 40);
  await page.mouse.wheel(0, -999);
  await expect.poll(() => isOnTop(request)).toBe(true);
  for (const _turn of ['to the end of the notice', 'on']) await page.mouse.wheel(0, 120);
  await expect.poll(() => isOnTop(request)).toBe(false);
  await page.mouse.wheel(0, -999);
  await page.getByRole('tab', { name: 'Insights' }).click();
  await request.waitFor({ state: 'hidden' });
  await page.getByRole('tab', { name: 'Wallet' }).click();
  await page.getByRole('button', { name: 'Review backup' }).click();
  await page.getByRole('button', { name: 'Save backup file' }).waitFor();
});

test('a message leads to the field that it is about', async ({ openDevice }) => {
  const { page } = await openDevice(ENLARGED);
  await createVault(page);
  await openEditor(page);
  const name = page.getByLabel('Transaction name');
  for (const [field, typed] of [
    [name, 'Bread'],
    [page.getByLabel('Transaction amount'), '2.40'],
  ] as const) {
    await page.getByTestId('entry-save').click();
    await expect.poll(() => field.getAttribute('aria-invalid')).toBe('true');
    expect(await isFocusCovered(page)).toBe(false);
    await field.fill(typed);
    expect(await field.getAttribute('aria-invalid')).toBeNull();
  }
  await page.getByTestId('entry-save').click();
  await page.getByText('Choose a category.').waitFor();
  await expect.poll(() => page.evaluate(() => document.activeElement?.textContent)).toBe('Category');
  expect(await isFocusCovered(page)).toBe(false);
});
