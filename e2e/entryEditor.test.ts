import type { Page } from 'playwright';
import { HOUSEHOLD_CLOCK, HOUSEHOLD_PASSPHRASE, moveHouseholdIn } from './household.ts';
import { test } from './test.ts';

test('money goes to a wallet in another currency, and a meal abroad counts at the rate that was typed', async ({
  openDevice,
}) => {
  const { page } = await openDevice({ clock: HOUSEHOLD_CLOCK });
  await moveHouseholdIn(page);
  await page.locator('input').fill(HOUSEHOLD_PASSPHRASE);
  await page.keyboard.press('Enter');

  await newEntry(page, '100', 'To the mountains');
  await button(page, 'More types').click();
  await page.getByRole('menuitemradio', { name: 'Transfer' }).click();
  await page.getByLabel('Amount received in destination wallet').fill('95');
  await page.getByLabel('Transfer fee').fill('1.50');
  await save(page);
  await page.getByText('-€100.00').first().waitFor();
  await page.getByText('-€1.50').first().waitFor();

  await newEntry(page, '40', 'Fondue');
  await button(page, 'Change currency, currently EUR').click();
  await page.getByPlaceholder('Search code or currency').fill('CHF');
  await page.getByText('CHF', { exact: true }).last().click();
  await page.getByRole('radio', { name: 'Enter exchange rate' }).click();
  await page.getByLabel('Exchange rate', { exact: true }).fill('1.1');
  await button(page, 'New category').click();
  await page.getByLabel('New category name').fill('Holidays');
  await page.keyboard.press('Enter');
  await save(page);
  await page.getByText('-€44.00').first().waitFor();
});

const button = (page: Page, name: string) => page.getByRole('button', { name }).first();

async function newEntry(page: Page, amount: string, name: string): Promise<void> {
  await button(page, 'Add transaction').click();
  await page.getByLabel('Transaction amount').fill(amount);
  await page.getByLabel('Transaction name').fill(name);
}

async function save(page: Page): Promise<void> {
  await page.getByTestId('entry-save').click();
  await page.getByLabel('Transaction amount').waitFor({ state: 'hidden' });
}
