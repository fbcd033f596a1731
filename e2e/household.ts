import type { Page } from 'playwright';
import { importModule } from './appModule.ts';

export const HOUSEHOLD_PASSPHRASE = 'seven quiet herons cross the bay';
export const HOUSEHOLD_CLOCK = '2026-03-20T12:30Z';

/** Puts the household's vault into a new browser and opens the app, which asks for the passphrase. */
export async function moveHouseholdIn(page: Page, language = 'en', entries?: number): Promise<void> {
  const module = await importModule<typeof import('./household.browser.ts')>(page, 'e2e/household.browser.ts');
  await module.evaluate(({ moveIn }, household) => moveIn(household.language, household.entries), {
    language,
    entries,
  });
  await page.goto('/');
}
