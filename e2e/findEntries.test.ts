import type { Page } from 'playwright';
import { expect } from 'vitest';
import { HOUSEHOLD_CLOCK, HOUSEHOLD_PASSPHRASE, moveHouseholdIn } from './household.ts';
import { unlock } from './person.ts';
import { test } from './test.ts';

const search = (page: Page) => page.getByRole('searchbox');
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test('the keyboard alone finds an entry among a year of them', async ({ openDevice }) => {
  const { page } = await openDevice({ width: 1280, clock: HOUSEHOLD_CLOCK });
  await moveHouseholdIn(page);
  await unlock(page, HOUSEHOLD_PASSPHRASE);

  expect(await button(page, /^Sort activity/).getAttribute('aria-haspopup')).toBe('menu');
  await search(page).focus();
  await page.keyboard.type('home insurance');
  const told = (text: string) => page.getByRole('status').getByText(text, { exact: true }).waitFor();
  await told('No matching entries');
  await page.keyboard.press('Tab'); // clears the search
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await button(page, 'All time').press('Enter');
  await button(page, 'Show results').press('Enter');
  await told('1 entry');
  await button(page, /^Home insurance/).press('Enter');
  await page.getByRole('heading', { name: 'Transaction details' }).waitFor();
  expect(await search(page).inputValue()).toBe('home insurance'); // the field has moved into the header
  await page.keyboard.press('Escape');
  await button(page, /^Home insurance/).waitFor();
  expect(await search(page).inputValue()).toBe('home insurance');
  await search(page).press('Escape');
  expect(await search(page).inputValue()).toBe('');
});

test('filters narrow the list, and one button brings everything back', async ({ openDevice }) => {
  const { page } = await openDevice({ clock: HOUSEHOLD_CLOCK });
  await moveHouseholdIn(page);
  await unlock(page, HOUSEHOLD_PASSPHRASE);
  await page.getByRole('radio', { name: 'Income' }).click();
  await button(page, 'Filter activity, 1 additional filter active').click();
  await button(page, 'Groceries').last().click();
  await button(page, 'Show results').click();
  await page.getByRole('heading', { name: 'No matching entries' }).waitFor();
  await search(page).fill('bakery');
  await button(page, 'Show all entries').click();
  await button(page, 'Remove All time filter').waitFor();
  expect(await search(page).inputValue()).toBe('');
  await button(page, 'Load more entries').click();
});

test('a double click opens an entry or a page, and presses nothing there', async ({ openDevice }) => {
  const { page } = await openDevice({ width: 1280, height: 800, clock: HOUSEHOLD_CLOCK });
  await moveHouseholdIn(page);
  await unlock(page, HOUSEHOLD_PASSPHRASE);
  const shown = (name: string) => page.getByRole('heading', { name }).isVisible();
  await button(page, /^Train to Basel/).dblclick();
  await page.clock.runFor(500);
  expect(await shown('Transaction details')).toBe(true);
  await page.getByRole('tab', { name: 'Settings' }).click();
  await button(page, /^Manage categories/).dblclick();
  await page.clock.runFor(500);
  expect(await shown('Manage categories')).toBe(true);

  await page.keyboard.press('Escape');
  await page.getByRole('tab', { name: 'Wallet' }).click();
  await page.getByRole('radio', { name: 'All', exact: true }).click();
  await page.getByRole('tab', { name: 'Insights' }).click();
  await button(page, /^Bills/).click();
  await button(page, 'Remove Bills filter').waitFor();
  await page.mouse.down({ clickCount: 2 }); // an entry has come under the pointer
  await page.mouse.up({ clickCount: 2 });
  await page.clock.runFor(500);
  expect(await shown('Transaction details')).toBe(false);
});

test('an entry stays in view, and marked, when its details open beside the list', async ({ openDevice }) => {
  const { page } = await openDevice({ width: 1280, height: 800, clock: HOUSEHOLD_CLOCK });
  await moveHouseholdIn(page);
  await unlock(page, HOUSEHOLD_PASSPHRASE);
  const entry = button(page, /^Piano lesson/).first();
  await entry.click();
  await page.getByRole('heading', { name: 'Transaction details' }).waitFor();
  const place = await entry.boundingBox();
  expect((place?.y ?? 800) + (place?.height ?? 0)).toBeLessThanOrEqual(800);
  expect(await page.locator('[aria-current="page"]').allInnerTexts()).toEqual([expect.stringMatching(/^Piano lesson/)]);

  const row = await entry.elementHandle();
  await entry.hover();
  await page.mouse.wheel(0, 6000);
  await expect.poll(() => row?.evaluate(({ isConnected }) => isConnected)).toBe(false);
  await page.keyboard.press('Escape');
  await page.locator('h1:focus').waitFor(); // and not the room of a row that was scrolled past, where Tab would lead
});
