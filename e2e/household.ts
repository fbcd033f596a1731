import { readFileSync } from 'node:fs';
import type { Page } from 'playwright';
import { bundleForBrowser } from '../scripts/bundle.ts';

export const HOUSEHOLD_PASSPHRASE = 'seven quiet herons cross the bay';
export const HOUSEHOLD_CLOCK = '2026-03-20T12:30Z';

let bundled: Promise<string> | undefined;

/** Puts the household's vault into a new browser and opens the app, which asks for the passphrase. */
export async function moveHouseholdIn(page: Page, language = 'en'): Promise<void> {
  bundled ??= bundleForBrowser('e2e/household.browser.ts');
  const folder = await bundled;
  await page.route('**/household/*.js', (route) => {
    const name = new URL(route.request().url()).pathname.replace('/household/', '');
    return route.fulfill({ contentType: 'text/javascript', body: readFileSync(`${folder}/${name}`) });
  });
  await page.goto('/privacy.html'); // a page of the same address, without the app
  await page.evaluate(
    async ([module = '', chosen]) => (await import(module)).moveIn(chosen),
    ['/household/main.js', language],
  );
  await page.goto('/');
}
