import type { Page } from 'playwright';
import { expect } from 'vitest';
import { addExpense, createVault } from './person.ts';
import { test } from './test.ts';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const row = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}\\b`) });

test.for([
  { window: 'a phone', width: 390 },
  { window: 'a wide window', width: 1280 },
])('an entry is opened, corrected, deleted and brought back in $window', async ({ width }, { openDevice }) => {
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
});

test('the keyboard alone opens an entry, changes it and comes back to it', async ({ openDevice }) => {
  const { page } = await openDevice({ width: 1280 });
  await createVault(page);
  await addExpense(page, { amount: '12.50', name: 'Lunch', category: 'Eating out' });
  await row(page, 'Lunch').focus();
  await page.keyboard.press('Enter');
  await page.getByRole('heading', { name: 'Transaction details' }).waitFor();
  await page.keyboard.press('Escape');
  await expect.poll(() => row(page, 'Lunch').evaluate((entry) => entry === document.activeElement)).toBe(true);
  await page.keyboard.press('Shift+F10');
  await page.getByRole('menuitem', { name: 'Edit transaction' }).press('Enter');
  await page.getByLabel('Transaction name').fill('Late lunch');
  await page.keyboard.press('Enter');
  await row(page, 'Late lunch').waitFor();
});
