import type { Browser, Page } from 'playwright';
import { HOUSEHOLD_CLOCK, HOUSEHOLD_PASSPHRASE, moveHouseholdIn } from '../e2e/household';
import { noteLongestWaits } from './longestWaits';
import { moveCalendar } from './moveCalendar';

/** Ten years of entries in an open wallet, in a wide window that a finger can touch. */
export async function openLargeWallet(browser: Browser, url: string): Promise<Page> {
  const context = await browser.newContext({ baseURL: url, viewport: { width: 1280, height: 800 }, hasTouch: true });
  const page = await context.newPage();
  await page.addInitScript(moveCalendar, HOUSEHOLD_CLOCK);
  await page.addInitScript(noteLongestWaits);
  await moveHouseholdIn(page, 'en', { years: 10, entries: 100_000 });
  await page.getByRole('textbox').fill(HOUSEHOLD_PASSPHRASE);
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'Filter activity' }).waitFor({ timeout: 120_000 });
  await untilQuiet(page);
  return page;
}

/** The app looks through a vault that it has opened. That keeps nobody waiting for long, but would blur what is measured. */
async function untilQuiet(page: Page): Promise<void> {
  for (let freeze = Number.POSITIVE_INFINITY; freeze > 50; ) {
    await page.evaluate(() => {
      longest.freeze = 50;
    });
    await page.waitForTimeout(2000);
    freeze = await page.evaluate(() => longest.freeze);
  }
}
