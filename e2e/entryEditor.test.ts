import type { Page } from 'playwright';
import { expect } from 'vitest';
import { RATES_ADDRESS } from '../src/cloud/rates/ratesAddress.ts';
import { HOUSEHOLD_CLOCK, HOUSEHOLD_PASSPHRASE, moveHouseholdIn } from './household.ts';
import { isInView, openEditor } from './person.ts';
import { answerForRatesService } from './ratesService.ts';
import { test } from './test.ts';

test('money goes to a wallet in another currency, and a meal abroad counts at the rate that was typed', async ({
  openDevice,
}) => {
  const { page } = await openDevice({ clock: HOUSEHOLD_CLOCK });
  await openHousehold(page);

  await newEntry(page, '100', 'To the mountains');
  await button(page, 'More types').click();
  await page.getByRole('menuitemradio', { name: 'Transfer' }).click();
  await page.getByLabel('Amount received in destination wallet').fill('95');
  await page.getByLabel('Transfer fee').fill('1.50');
  await save(page);
  await page.getByText('−€100.00').first().waitFor();
  await page.getByText('−€1.50').first().waitFor();

  await newEntry(page, '40', 'Fondue');
  await chooseCurrency(page, 'CHF');
  await page.getByRole('radio', { name: 'Enter exchange rate' }).click();
  await page.getByLabel('Exchange rate', { exact: true }).fill('1.1');
  await button(page, 'New category').click();
  await page.getByLabel('New category name').fill('Holidays');
  await page.keyboard.press('Enter');
  await save(page);
  await page.getByText('−€44.00').first().waitFor();
});

test('the amount goes on where it was, whatever is chosen beside it', async ({ openDevice }) => {
  const { page } = await openDevice({ clock: HOUSEHOLD_CLOCK });
  await openHousehold(page);
  await openEditor(page);
  const amount = page.getByLabel('Transaction amount');
  await page.getByRole('radio', { name: 'Income' }).last().click();
  await page.keyboard.type('4');
  await chooseCurrency(page, 'CHF');
  await page.locator('[aria-label="Transaction amount"]:focus').waitFor();
  await page.keyboard.type('8');
  expect(await amount.inputValue()).toBe('48');
});

test('the return key of a phone only puts its keyboard away', async ({ openDevice }) => {
  const { page } = await openDevice({ clock: HOUSEHOLD_CLOCK, touch: true });
  await openHousehold(page);
  await newEntry(page, '40', 'Fondue');
  await page.getByLabel('Transaction name').press('Enter');
  await page.locator('[aria-label="Transaction name"]:not(:focus)').waitFor();
  expect(await page.getByRole('alert').count()).toBe(0);
});

test('a lunch abroad counts at a rate that was looked up, and without a connection at the one that was typed', async ({
  openDevice,
}) => {
  const { page, context } = await openDevice({ clock: HOUSEHOLD_CLOCK });
  await openHousehold(page);
  await context.route(`${RATES_ADDRESS}*`, () => undefined); // a slow line
  await newEntry(page, '40', 'Pancakes');
  await chooseCurrency(page, 'USD');
  await button(page, 'Find an estimate').click();
  await button(page, 'Load dated estimate').click();
  await button(page, 'Cancel lookup').click();
  expect(await focused(page)).toContain('Load dated estimate');

  const queries = await answerForRatesService(context);
  await button(page, 'Load dated estimate').click();
  await page.getByText('1 USD = 0.909090909091 EUR').waitFor();
  await expect.poll(() => isInView(button(page, 'Use this estimate'))).toBe(true);
  await button(page, 'Use this estimate').click();
  await expect.poll(() => focused(page)).toContain('Find an estimate');
  await page.getByTestId('entry-categories').getByRole('button').first().click();
  await save(page);
  expect(queries).toEqual(['?base=EUR&quotes=USD&date=2026-03-20&providers=ECB&expand=providers']);
  await page.getByText('−€36.36').first().waitFor();
  await page.getByText('Pancakes').first().click();
  await page.getByText('Reference estimate dated 19 Mar 2026').waitFor();
  await button(page, 'Close').click();

  await context.unrouteAll();
  await context.setOffline(true);
  await newEntry(page, '30', 'Raclette');
  const repeat = page.getByRole('checkbox', { name: 'Make this repeat' });
  await repeat.click();
  await expect.poll(() => isInView(page.getByRole('radio', { name: 'Ask me to confirm' }))).toBe(true);
  await repeat.click();
  await chooseCurrency(page, 'CHF');
  await button(page, 'Find an estimate').click();
  await button(page, 'Load dated estimate').click();
  const failure = page.getByText('A reference rate could not be loaded. Keep your rate or enter one manually.');
  await expect.poll(() => isInView(failure)).toBe(true);
  await page.getByRole('radio', { name: 'Enter exchange rate' }).click();
  await page.getByLabel('Exchange rate', { exact: true }).fill('1.1');
  await page.getByTestId('entry-categories').getByRole('button').first().click();
  await save(page);
  await page.getByText('−€33.00').first().waitFor();
});

test('keys and labels lead through the editor, and what is typed over an amount takes its place', async ({
  openDevice,
}) => {
  const { page } = await openDevice({ width: 1280, clock: HOUSEHOLD_CLOCK });
  await openHousehold(page);
  const field = () => page.evaluate(() => document.activeElement?.getAttribute('aria-label'));
  await openEditor(page);
  await page.keyboard.type('500\nViolin\n');
  await page.getByText('Choose a category.').waitFor(); // and not that a name is missing
  for (const [label, name] of [
    ['HOW MUCH DID YOU SPEND?', 'Transaction amount'],
    ['Name', 'Transaction name'],
    ['Note (optional)', 'Transaction note'],
  ] as const) {
    await page.getByText(label, { exact: true }).click();
    expect(await field()).toBe(name);
  }

  await page.getByTestId('entry-categories').getByText('Groceries').click();
  await button(page, 'All categories').click();
  await page.getByRole('menuitemradio', { name: 'Groceries', checked: true }).waitFor();
  await page.keyboard.press('Escape');

  await button(page, 'New category').click();
  await page.getByLabel('New category name').fill('Music');
  await page.keyboard.press('Control+Enter');
  await button(page, /Music.*new category/).waitFor();
  await button(page, 'Change currency, currently EUR').click();
  await page.getByPlaceholder('Search code or currency').press('Control+Enter'); // nothing to save on that page
  await page.keyboard.press('Escape');
  await page.getByLabel('Transaction note').press('Meta+Enter');
  await page.getByLabel('Transaction amount').waitFor({ state: 'hidden' });

  await button(page, /^Violin/).click();
  await button(page, 'Edit Transaction').click();
  await expect.poll(() => page.evaluate(() => getSelection()?.toString())).toBe('500.00');
  await page.keyboard.type('600\n');
  await button(page, /^Violin.*−€600.00/).waitFor();
});

async function openHousehold(page: Page): Promise<void> {
  await moveHouseholdIn(page);
  await page.locator('input').fill(HOUSEHOLD_PASSPHRASE);
  await page.keyboard.press('Enter');
}

async function chooseCurrency(page: Page, currency: string): Promise<void> {
  await button(page, 'Change currency, currently EUR').click();
  await page.getByPlaceholder('Search code or currency').fill(currency);
  await page.getByText(currency, { exact: true }).last().click();
}

/** What the next key would press. */
const focused = (page: Page) => page.evaluate(() => document.activeElement?.textContent);

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first();

async function newEntry(page: Page, amount: string, name: string): Promise<void> {
  await button(page, 'Add transaction').click();
  await page.getByLabel('Transaction amount').fill(amount);
  await page.getByLabel('Transaction name').fill(name);
}

async function save(page: Page): Promise<void> {
  await page.getByTestId('entry-save').click();
  await page.getByLabel('Transaction amount').waitFor({ state: 'hidden' });
}
