import { chromium } from 'playwright';
import { type DeviceOptions, openDevice } from '../../e2e/device.ts';
import { HOUSEHOLD_CLOCK, HOUSEHOLD_PASSPHRASE, moveHouseholdIn } from '../../e2e/household.ts';
import { Visitor } from '../../e2e/pageList.ts';
import { findBrowser } from '../browser.ts';
import { serveWebApp } from '../server.ts';
import { buildWebApp } from '../webApp.ts';

/** Runs the app and takes the pictures of the README. */

interface Picture extends DeviceOptions {
  readonly name: string;
  readonly language?: string;
  /** The way there from the wallet. */
  readonly open?: (visitor: Visitor) => Promise<void>;
}

const PICTURES: readonly Picture[] = [
  { name: 'wallet' },
  { name: 'budget', open: openBudget },
  { name: 'wallet-arabic', language: 'ar' },
  { name: 'wallet-desk', width: 1280, height: 720 },
];

const server = await serveWebApp(buildWebApp(), 0);
const browser = await chromium.launch({ executablePath: findBrowser() });
for (const colorScheme of ['light', 'dark'] as const) {
  for (const { name, language = 'en', open, ...device } of PICTURES) {
    const { page, context } = await openDevice(browser, server.url, {
      ...device,
      clock: HOUSEHOLD_CLOCK,
      language: language === 'ar' ? 'ar-EG' : 'en-IE',
      colorScheme,
    });
    await moveHouseholdIn(page, language);
    await page.locator('input').fill(HOUSEHOLD_PASSPHRASE);
    await page.keyboard.press('Enter');
    await page.getByRole('tab').first().waitFor();
    await open?.(new Visitor(page, language));
    await page.mouse.move(0, 0);
    await page.waitForTimeout(400); // whatever moves has come to rest
    await page.screenshot({ path: `docs/${name}-${colorScheme}.png` });
    await context.close();
  }
}
await browser.close();
server.close();

async function openBudget(visitor: Visitor): Promise<void> {
  await visitor.openTab(1);
  await visitor.press('Groceries');
}
