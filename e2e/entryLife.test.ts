import type { Locator, Page } from 'playwright';
import { expect } from 'vitest';
import { HOUSEHOLD_CLOCK, HOUSEHOLD_PASSPHRASE, moveHouseholdIn } from './household.ts';
import { addExpense, createVault, isInView, PHOTO, unlock } from './person.ts';
import { test } from './test.ts';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const row = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}\\b`) });

test.for([
  { window: 'a phone', width: 390 },
  { window: 'a wide window', width: 1280 },
])('an entry is corrected, brought back and given a receipt in $window', async ({ width }, { openDevice }) => {
  const { page } = await openDevice({ width });
  await createVault(page);
  await addExpense(page, { amount: '12.50', name: 'Lunch', category: 'Eating out' });

  await row(page, 'Lunch').click();
  await page.getByRole('heading', { name: 'Transaction details' }).waitFor();
  await button(page, 'Edit Transaction').click();
  await page.getByLabel('Transaction amount').fill('15');
  await button(page, 'Save Transaction').click();
  await page.getByText('$85.00').first().waitFor();

  await row(page, 'Lunch').click();
  await button(page, 'Delete Transaction').click();
  await button(page, 'Delete transaction').click();
  await page.getByText('$100.00').first().waitFor();
  await button(page, 'Undo').click();
  await page.getByText('$85.00').first().waitFor();
  expect(await button(page, 'Undo').count()).toBe(0);

  await row(page, 'Lunch').click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Add photo').click();
  await (await chooser).setFiles(PHOTO);
  await button(page, 'Preview receipt').waitFor();
  await page.reload();
  await unlock(page);
  await row(page, 'Lunch').click();
  await button(page, 'Preview receipt').click();
  const picture = page.getByLabel('Receipt image').locator('img');
  await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBe(1);
});

test('a rent that was due three times while the app was closed is there at the next unlock', async ({ openDevice }) => {
  const { page } = await openDevice({ clock: '2026-01-05T12:00Z' });
  await createVault(page, { balance: '5000' });
  await addExpense(page, { amount: '700', name: 'Rent', category: 'Groceries', monthly: true });
  await page.getByText('$4,300.00').first().waitFor();
  await page.goto('about:blank');
  await page.clock.setSystemTime('2026-04-06T12:00Z');
  await page.goto('/');
  await unlock(page);
  await page.getByText('$2,200.00').first().waitFor();
});

test('the keyboard alone writes an entry down, confirms and corrects it, and takes its deletion back', async ({
  openDevice,
}) => {
  const { page } = await openDevice({ width: 1280 });
  const press = async (control: Locator, key = 'Enter') => {
    await tabTo(page, control);
    await page.keyboard.press(key);
  };
  const type = async (label: string, text: string) => {
    await press(page.getByLabel(label), 'ControlOrMeta+A');
    await page.keyboard.type(text);
  };
  await createVault(page);
  await press(button(page, 'Add transaction').first());
  await type('Transaction amount', '12.50');
  await type('Transaction name', 'Lunch');
  await press(page.getByTestId('entry-categories').getByRole('button').first());
  await press(page.getByRole('checkbox', { name: 'Already paid' }), 'Space');
  await press(button(page, 'Save planned entry'));

  await press(row(page, 'Lunch'));
  await press(button(page, 'Confirm amount and record'));
  await page.getByText('$87.50').first().waitFor();

  await press(row(page, 'Lunch'));
  const chooser = page.waitForEvent('filechooser');
  await press(button(page, 'Add file'));
  await (await chooser).setFiles(PHOTO);
  await press(button(page, 'Preview receipt'));
  await page.keyboard.press('Escape');
  await expect.poll(() => row(page, 'Lunch').evaluate((entry) => entry === document.activeElement)).toBe(true);

  await page.keyboard.press('Shift+F10');
  await page.getByRole('menuitem', { name: 'Edit transaction' }).press('Enter');
  await type('Transaction name', 'Late lunch');
  await page.keyboard.press('Enter');
  await press(row(page, 'Late lunch'));
  await press(button(page, 'Delete Transaction'));
  await press(button(page, 'Delete transaction'));
  await page.getByText('$100.00').first().waitFor();
  await press(button(page, 'Undo'));
  await page.getByText('$87.50').first().waitFor();
});

test('a deletion far down a long list keeps its place there, and its undo leads the keyboard back to it', async ({
  openDevice,
}) => {
  const { page } = await openDevice({ width: 1280, clock: HOUSEHOLD_CLOCK });
  await moveHouseholdIn(page);
  await unlock(page, HOUSEHOLD_PASSPHRASE);
  await row(page, 'Train to Basel').hover();
  await page.mouse.wheel(0, 1500);
  const entry = row(page, 'Train ticket.*11 Mar');
  const heightAbove = async () => (await row(page, 'Bakery.*11 Mar').boundingBox())?.y;
  await entry.click();
  await button(page, 'Delete Transaction').click();
  const before = await heightAbove();
  await button(page, 'Delete transaction').click();
  await entry.waitFor({ state: 'detached' });
  await page.waitForTimeout(100); // a row is moved back a frame later
  expect(await heightAbove()).toBe(before);

  await tabTo(page, button(page, 'Undo')); // past all that stands below
  await page.keyboard.press('Enter');
  await expect.poll(() => entry.evaluate((node) => node === document.activeElement)).toBe(true);
  expect(await isInView(entry)).toBe(true);
});

/** Goes on with the Tab key until the control has the focus. */
async function tabTo(page: Page, control: Locator): Promise<void> {
  for (let steps = 0; steps < 100; steps += 1) {
    if (await control.evaluate((node) => node === document.activeElement)) return;
    await page.keyboard.press('Tab');
  }
  throw new Error(`The Tab key does not lead to ${control}.`);
}
