import type { Page } from 'playwright';
import type { Measurement } from './run';

/** Longer than the search waits for the next letter, so that it is busy with the last one when that comes. */
const BETWEEN_LETTERS_MS = 170;

/** What somebody waits for who looks for an entry among ten years. */
export async function measureTyping(page: Page): Promise<Measurement> {
  await page.getByRole('tab', { name: 'Wallet' }).click();
  await page.getByRole('button', { name: 'Filter activity' }).click();
  await page.getByRole('button', { name: 'All time' }).click();
  await page.getByRole('button', { name: 'Show results' }).click();
  await page.getByRole('searchbox').focus();
  await noteWaits(page);
  for (const word of ['garden centre', 'supermarket', 'train']) {
    await page.keyboard.type(word, { delay: BETWEEN_LETTERS_MS });
    await page.getByRole('button', { name: 'Clear search' }).click();
  }
  const waits = await page.evaluate(() => performance.getEntriesByName('letter').map(({ duration }) => duration));
  return {
    name: 'longest wait for a letter in the search, 100,000 entries',
    value: Math.max(...waits),
    unit: 'ms',
    limit: 100,
  };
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
