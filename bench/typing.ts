import type { Browser, Page } from 'playwright';
import { HOUSEHOLD_PASSPHRASE, moveHouseholdIn } from '../e2e/household';
import type { Measurement } from './run';

const ENTRIES = 100_000;
/** Longer than the search waits for the next letter, so that it is busy with the last one when that comes. */
const BETWEEN_LETTERS_MS = 170;

/** What somebody waits for who looks for an entry among ten years. */
export async function measureTyping(browser: Browser, url: string): Promise<Measurement[]> {
  const context = await browser.newContext({ baseURL: url, viewport: { width: 1280, height: 800 } });
  const page = await context.newPage();
  await moveHouseholdIn(page, 'en', { years: 10, entries: ENTRIES });
  await page.getByRole('textbox').fill(HOUSEHOLD_PASSPHRASE);
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'Filter activity' }).click({ timeout: 120_000 });
  await page.getByRole('button', { name: 'All time' }).click();
  await page.getByRole('button', { name: 'Show results' }).click();
  await page.getByRole('searchbox').focus();
  await noteWaits(page);
  for (const word of ['garden centre', 'supermarket', 'train']) {
    await page.keyboard.type(word, { delay: BETWEEN_LETTERS_MS });
    await page.getByRole('button', { name: 'Clear search' }).click();
  }
  const waits = await page.evaluate(() => performance.getEntriesByName('letter').map(({ duration }) => duration));
  await context.close();
  return [
    {
      name: 'longest wait for a letter in the search, 100,000 entries',
      value: Math.max(...waits),
      unit: 'ms',
      limit: 100,
    },
  ];
}

/** From each key until the next picture has been drawn. */
async function noteWaits(page: Page): Promise<void> {
  await page.evaluate(() => {
    window.addEventListener(
      'keydown',
      ({ timeStamp }) => {
        const drawn = () => performance.measure('letter', { start: timeStamp, end: performance.now() });
        requestAnimationFrame(() => setTimeout(drawn));
      },
      { capture: true },
    );
  });
}
