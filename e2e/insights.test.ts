import type { Locator, Page } from 'playwright';
import { expect } from 'vitest';
import { HOUSEHOLD_CLOCK, HOUSEHOLD_PASSPHRASE, moveHouseholdIn } from './household.ts';
import { addExpense, unlock } from './person.ts';
import { test } from './test.ts';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test('an overspent budget is seen beside the activity, and its dial tells by how much', async ({ openDevice }) => {
  const { page } = await openDevice({ width: 1280, clock: HOUSEHOLD_CLOCK });
  await moveHouseholdIn(page);
  await unlock(page, HOUSEHOLD_PASSPHRASE);
  await addExpense(page, { amount: '100', name: 'Feast', category: 'Groceries' });
  await button(page, /^Groceries 12 days left €665.94 of €650.00$/).click();
  await button(page, 'Remove Groceries filter').waitFor();
  await button(page, /^Train to Basel/).waitFor({ state: 'hidden' });

  await page.getByRole('tab', { name: 'Insights' }).click();
  await button(page, /^Groceries 12 days left/).click();
  await page.getByRole('slider', { name: 'Groceries, €15.94 over, of €650.00, 12 days left' }).waitFor();
  await button(page, /^Home.*€1,232.46/).click();
  await button(page, 'Remove Home filter').waitFor();
});

test('each visit begins with the budget that is most urgent by now', async ({ openDevice }) => {
  const { page } = await openDevice({ clock: HOUSEHOLD_CLOCK });
  await moveHouseholdIn(page);
  await unlock(page, HOUSEHOLD_PASSPHRASE);
  await page.getByRole('tab', { name: 'Insights' }).click();
  await page.getByRole('slider', { name: /^Eating out, €26.43 over/ }).waitFor();

  await page.getByRole('tab', { name: 'Wallet' }).click();
  await addExpense(page, { amount: '900', name: 'Feast', category: 'Groceries' });
  await page.getByRole('tab', { name: 'Insights' }).click();
  await page.getByRole('slider', { name: /^Groceries, €815.94 over/ }).waitFor();
  await page.waitForTimeout(500); // in which a browser would still turn the dials
  expect(await page.getByLabel('Budget 1 of 5').isVisible()).toBe(true);
});

test('a finger and the keys read the days of a month, and leave its total behind', async ({ openDevice }) => {
  const { page, context } = await openDevice({ width: 360, clock: HOUSEHOLD_CLOCK });
  await moveHouseholdIn(page);
  await unlock(page, HOUSEHOLD_PASSPHRASE);
  await page.getByRole('tab', { name: 'Insights' }).click();
  const ruler = page.getByRole('slider', { name: 'Spending by day' });
  const total = page.getByRole('tabpanel', { name: 'Insights' }).getByText('€2,456.22', { exact: true });
  await ruler.scrollIntoViewIfNeeded();
  await total.waitFor();

  const finger = await context.newCDPSession(page);
  const touch = async (type: 'touchStart' | 'touchMove', share: number) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: [await pointOn(ruler, share)] });
  await touch('touchStart', 0);
  await page.getByText('1 Mar, €1,216.58 so far, Feb had €1,188.13').waitFor();
  const place = await ruler.boundingBox();
  await touch('touchMove', 0.53);
  await page.getByText(/^17 Mar, /).waitFor(); // a narrower text than the others
  expect(await ruler.boundingBox()).toEqual(place);
  await touch('touchMove', 1);
  await page.getByText(/^31 Mar, €2,456.22 so far/).waitFor();
  expect(await total.isVisible()).toBe(false);
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await total.waitFor();

  await ruler.press('ArrowLeft');
  await page.getByText(/^19 Mar, /).waitFor();
  await ruler.press('End');
  expect(await ruler.getAttribute('aria-valuetext')).toMatch(/^31 Mar, /);
  await button(page, 'Spending period, Mar').click();
  await page.getByRole('menuitemradio', { name: 'February' }).click(); // which has no such day
  await page.getByText(/(more|less) than January$/).waitFor();
  expect(await ruler.getAttribute('aria-valuetext')).toMatch(/^28 Feb, /);
});

async function pointOn(chart: Locator, share: number): Promise<{ x: number; y: number }> {
  const { x, y, width, height } = (await chart.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  return { x: x + 1 + share * (width - 2), y: y + height / 2 };
}
