import { chromium, type Page } from 'playwright';
import { openDevice } from '../e2e/device';
import { HOUSEHOLD_CLOCK, HOUSEHOLD_PASSPHRASE, moveHouseholdIn } from '../e2e/household';
import { findBrowser } from '../scripts/browser';
import { serveWebApp } from '../scripts/server';
import { buildWebApp } from '../scripts/webApp';
import { noteLongestWaits } from './longestWaits';
import { median } from './median';
import { moveCalendar } from './moveCalendar';
import type { Measurement } from './run';

/** A vault holds at most 100,000 entries, and every run adds one. */
const SIZES: Readonly<Record<string, number>> = {
  '1,000 entries': 1000,
  '10,000 entries': 10_000,
  '100,000 entries': 99_900,
};
const SLOWDOWNS = [1, 4];
const RUNS = 5;

const WAITS = {
  unlock: 'From the passphrase to drawn rows',
  letter: 'Slowest letter in the editor',
  save: 'From Save to its row',
  freeze: 'Longest freeze, none below 50 ms',
};
type Waits = Record<keyof typeof WAITS, number>;
const LIMITS: Partial<Waits> = { unlock: 450, save: 150, freeze: 100 };

/** What a person waits for who opens the app, writes one expense down and sees it: the built app, in a browser. */
export default async function measureApp(sizes = SIZES, slowdowns = SLOWDOWNS): Promise<Measurement[]> {
  const server = await serveWebApp(buildWebApp(), 0);
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const measurements: Measurement[] = [];
    for (const [size, entries] of Object.entries(sizes)) {
      const { page, context } = await openDevice(browser, server.url);
      await page.addInitScript(moveCalendar, HOUSEHOLD_CLOCK);
      await page.addInitScript(noteLongestWaits);
      await moveHouseholdIn(page, 'en', { years: 10, entries });
      for (const slowdown of slowdowns) measurements.push(...(await measureWaits(page, size, slowdown)));
      await context.close();
    }
    return measurements;
  } finally {
    await browser.close();
    server.close();
  }
}

async function measureWaits(page: Page, size: string, slowdown: number): Promise<Measurement[]> {
  const runs: Waits[] = [];
  for (let run = 1; run <= RUNS; run++) runs.push(await writeExpense(page, slowdown, `Lunch ${slowdown}.${run}`));
  const limits = size === '10,000 entries' && slowdown === 1 ? LIMITS : {};
  return (Object.keys(WAITS) as (keyof Waits)[]).map((wait) => ({
    name: `${WAITS[wait]}, ${size}${slowdown > 1 ? `, ${slowdown} times slower` : ''}`,
    value: median(runs.map((waits) => waits[wait])),
    unit: 'ms',
    limit: limits[wait],
  }));
}

async function writeExpense(page: Page, slowdown: number, name: string): Promise<Waits> {
  await page.reload();
  const passphrase = page.getByLabel('Vault passphrase', { exact: true });
  await passphrase.pressSequentially(HOUSEHOLD_PASSPHRASE, { delay: 50 }); // the app reads ahead meanwhile
  await page.waitForLoadState('networkidle'); // the pages behind the gate have arrived
  const processor = await page.context().newCDPSession(page);
  await processor.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await page.evaluate(() => {
    longest.freeze = 50; // what it took to load the page is no freeze
  });
  const unlock = await untilShown(page, 'Train to Basel', () => passphrase.press('Enter'));

  await page.getByRole('button', { name: 'Add transaction' }).first().click();
  await page.evaluate(() => {
    longest.letter = 0;
  });
  await page.getByLabel('Transaction amount').pressSequentially('12.50', { delay: 100 });
  await page.getByLabel('Transaction name').pressSequentially(name, { delay: 100 });
  await page.getByTestId('entry-categories').getByText('Groceries').click();
  const save = await untilShown(page, name, () => page.getByTestId('entry-save').click());
  await processor.detach(); // and with it the slowdown
  return { unlock, save, ...(await page.evaluate(() => longest)) };
}

/** From a press until a text stands in a frame that was drawn, and no editor above it. */
async function untilShown(page: Page, text: string, press: () => Promise<void>): Promise<number> {
  const shown = page.evaluate(
    (wanted) =>
      new Promise<number>((resolve) => {
        const pressed = new AbortController(); // a search that went on after the next press would slow the page down
        const isShown = () =>
          !document.querySelector('[data-testid=entry-amount]') &&
          document.evaluate(`//*[text()="${wanted}"]`, document.body, null, XPathResult.BOOLEAN_TYPE).booleanValue;
        const start = ({ timeStamp }: Event) => {
          pressed.abort();
          const look = () => {
            if (isShown())
              setTimeout(() => resolve(performance.now() - timeStamp)); // behind the frame that shows it
            else requestAnimationFrame(look);
          };
          requestAnimationFrame(look);
        };
        for (const type of ['keydown', 'click']) {
          addEventListener(type, start, { capture: true, signal: pressed.signal });
        }
      }),
    text,
  );
  await press();
  return shown;
}
