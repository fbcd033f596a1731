import type { Page } from 'playwright';
import type { HouseholdOptions } from '../src/ledger/testing/household.ts';
import { importModule } from './appModule.ts';

export const HOUSEHOLD_PASSPHRASE = 'seven quiet herons cross the bay';
export const HOUSEHOLD_CLOCK = '2026-03-20T12:30Z';

/**
 * Puts the household's vault into a new browser and opens the app, which asks for the passphrase. With a size it has
 * just the household's own wallet, since a large one fits into a vault only alone.
 */
export async function moveHouseholdIn(page: Page, language = 'en', size?: HouseholdOptions): Promise<void> {
  const module = await importModule<typeof import('./household.browser.ts')>(page, 'e2e/household.browser.ts');
  await module.evaluate(({ moveIn }, options) => moveIn(options.language, options.size), { language, size });
  await page.goto('/');
}
