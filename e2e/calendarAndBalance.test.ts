import type { Page } from 'playwright';
import { expect } from 'vitest';
import { HOUSEHOLD_CLOCK, HOUSEHOLD_PASSPHRASE, moveHouseholdIn } from './household.ts';
import { unlock } from './person.ts';
import { test } from './test.ts';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first();

async function comeHome(page: Page): Promise<void> {
  await moveHouseholdIn(page);
  await unlock(page, HOUSEHOLD_PASSPHRASE);
}

test('a payment is confirmed among those that wait, and Escape leads back to the wallet', async ({ openDevice }) => {
  const { page } = await openDevice({ clock: HOUSEHOLD_CLOCK });
  await comeHome(page);
  await button(page, 'Needs attention: 1').click();
  await page.getByText('Choose an entry to review.').waitFor(); // the wallet below has the same entry
  await button(page, 'Piano lesson').click();
  await button(page, 'Choose the date it happened').click();
  await button(page, '18 March').click();
  await button(page, 'Confirm amount and record').click();
  await page.getByText('No entries due today. Your future plans are below.').waitFor();
  await page.keyboard.press('Escape');
  await page.getByText('€3,492.06').first().waitFor();
  await expect.poll(() => page.getByRole('button', { name: 'Needs attention: 1' }).count()).toBe(0);
});

test('the keys alone find a day in the calendar and write down what happened on it', async ({ openDevice }) => {
  const { page } = await openDevice({ clock: HOUSEHOLD_CLOCK, width: 1280 });
  const press = async (...keys: readonly string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };
  await comeHome(page);
  await page.getByRole('tab', { name: 'Calendar' }).focus();
  await press('Enter');
  await page.getByText('Total: 2').waitFor();
  await button(page, /\b20 March/).focus();
  await press('ArrowDown', 'ArrowRight', 'Enter');
  await page.getByText('Use Add transaction in the sidebar to add an entry for this day.').waitFor();
  await button(page, 'Add transaction').focus();
  await press('Enter');
  await page.getByLabel('Transaction amount').fill('18');
  await button(page, /^Transport$/).press('Enter');
  await page.getByLabel('Transaction name').fill('Ferry');
  await press('Enter');
  await page.getByText('Total: 1').waitFor();
  await button(page, /^Ferry, /).focus();
  await press('Enter');
  await page.getByRole('heading', { name: 'Transaction details' }).waitFor();
});

test('a balance that was found on an earlier day puts the difference right', async ({ openDevice }) => {
  const { page } = await openDevice({ clock: HOUSEHOLD_CLOCK });
  await comeHome(page);
  await button(page, 'Open balance details').click();
  await button(page, 'Check recorded balance').click();
  await page.getByText('The balances match. No correction will be added.').waitFor();
  await page.getByRole('radio', { name: '18 March' }).click();
  await page.getByText('The balances match. No correction will be added.').waitFor();
  await page.getByLabel('Verified balance', { exact: true }).fill('3500');
  await page.getByText('Correction: −\u2060€120.62.').waitFor();
  await page.keyboard.press('Enter');
  await page.getByText('Balance check saved.').waitFor();
  await expect
    .poll(() => button(page, 'Check recorded balance').evaluate((node) => node === document.activeElement))
    .toBe(true);
  await page.keyboard.press('Escape');
  await page.getByText('€3,406.44').first().waitFor();
});
