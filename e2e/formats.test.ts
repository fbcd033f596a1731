import type { Page } from 'playwright';
import { expect } from 'vitest';
import { ARABIC_CATALOG } from '../src/catalogs/ar.ts';
import { englishTexts } from './englishTexts.ts';
import { createVault, PASSPHRASE } from './person.ts';
import { test } from './test.ts';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** Presses one row after another in the settings, which stand where they were left. */
async function openSettings(page: Page, ...rows: readonly (string | RegExp)[]): Promise<void> {
  await page.getByRole('tab', { name: 'Settings' }).click();
  for (const row of rows) await button(page, row).click();
}

async function choose(page: Page, name: string): Promise<void> {
  await page.getByRole('radio', { name, exact: true }).click();
  await button(page, 'Done').click();
}

/** The day that the calendar's weeks begin with, in their first column. */
async function firstWeekday(page: Page): Promise<string | undefined> {
  await page.getByRole('tab', { name: 'Calendar' }).click();
  await page.getByRole('radio', { name: 'Month' }).click();
  const weekdays = page.getByRole('main').getByText(/^(Sat|Sun|Mon)$/);
  await weekdays.first().waitFor();
  const places = await weekdays.evaluateAll((days) =>
    days.filter((day) => day.checkVisibility()).map((day) => [day.getBoundingClientRect().left, day.textContent]),
  );
  return places.sort(([a], [b]) => Number(a) - Number(b))[0]?.[1] as string | undefined;
}

test('device, wallet and app each have formats or a language of their own, which last', async ({ openDevice }) => {
  const { page } = await openDevice({ height: 1000 });
  await createVault(page, { balance: '1234.50' });
  expect(await firstWeekday(page)).toBe('Sun');

  await openSettings(page, /^Appearance & language/, /^Language and formatting/, /^Formatting for this wallet/);
  await page.getByRole('menuitemradio', { name: 'Follow device defaults' }).click();
  await button(page, /^Device formatting defaults/).click();
  await button(page, /^Number and date region/).click();
  await page.getByLabel('Search').waitFor(); // and the focus is there
  await page.keyboard.type('de');
  await choose(page, 'Germany');
  await page.getByText('1.234,56').last().waitFor();
  expect(await firstWeekday(page)).toBe('Mon');

  await openSettings(page, 'Back', /^Number and date region/);
  await page.getByLabel('Search').fill('Egypt');
  await choose(page, 'Egypt');
  await button(page, /^Formatting for this wallet Customize this wallet/).waitFor();
  expect(await firstWeekday(page)).toBe('Sat');

  await openSettings(page, /^App language/);
  await choose(page, 'العربية');
  await page.locator('html[dir="rtl"]').waitFor();
  for (const tab of await page.getByRole('tab').all()) {
    await tab.click(); // most of them were drawn in English before
    await expect.poll(() => englishTexts(page, ARABIC_CATALOG)).toEqual([]);
  }
  await page.reload();
  await page.getByRole('textbox').fill(PASSPHRASE); // whatever it is called now
  await page.keyboard.press('Enter');
  await page.getByText('١٬٢٣٤٫٥٠').first().waitFor();
});
