import type { ExpectStatic } from 'vitest';
import { accessibilityIssues } from './accessibilityIssues.ts';
import { chooseFile, saveBackup } from './backupFiles.ts';
import { englishTexts } from './englishTexts.ts';
import { serveGoogleSite } from './googleSite.ts';
import { HOUSEHOLD_CLOCK, HOUSEHOLD_PASSPHRASE, moveHouseholdIn } from './household.ts';
import { CATALOGS, LOCALES, PAGES, SETUP, SETUP_PASSPHRASE, Visitor } from './pageList.ts';
import { addExpense, type Named } from './person.ts';
import { answerForRatesService } from './ratesService.ts';
import { test } from './test.ts';

const { en: _, ...translated } = LOCALES;
const LANGUAGES = Object.entries(translated).map(([language, locale]) => ({ language, locale }));

/** So many pages take longer than what most tests do. */
const MANY_PAGES = { timeout: 240_000 };

/** Looks at a page as somebody does who reads no English, and goes on when there is something to object to. */
async function look({ page, language }: Visitor, name: string, expect: ExpectStatic): Promise<void> {
  await page.mouse.move(0, 0); // a button under it is paler
  const issues = [...(await englishTexts(page, CATALOGS[language] ?? {})), ...(await accessibilityIssues(page))];
  expect.soft(issues, name).toEqual([]);
}

test.concurrent.for(LANGUAGES)(
  'a vault lives for months in $language and moves to another device',
  MANY_PAGES,
  async ({ language, locale }, { openDevice, expect, onTestFinished }) => {
    const site = await serveGoogleSite(); // not the file's, because these tests run at the same time
    onTestFinished(site.close);
    const { page } = await openDevice({ site, language: locale, clock: HOUSEHOLD_CLOCK });
    const visitor = new Visitor(page, language);
    const named: Named = (english) => visitor.named(english);
    for (const { name, open } of SETUP) {
      await open(visitor);
      await look(visitor, name, expect);
    }
    await visitor.openTab(0);
    await addExpense(page, { amount: '12.50', name: '1', category: 'Eating out' }, named);
    await addExpense(page, { amount: '700', name: '2', category: 'Bills', monthly: true }, named);
    await look(visitor, 'first entries', expect);

    await page.clock.setSystemTime('2026-07-02T12:00Z');
    await page.reload();
    await page.getByRole('textbox').waitFor();
    await look(visitor, 'locked', expect);
    await page.getByRole('textbox').fill(SETUP_PASSPHRASE);
    await page.keyboard.press('Enter');
    await page.getByRole('tab').first().waitFor();
    await look(visitor, 'months later', expect);
    const file = await saveBackup(page, named);
    await look(visitor, 'backup saved', expect);

    const { page: elsewhere } = await openDevice({ site, language: locale });
    const mover = new Visitor(elsewhere, language);
    await mover.press('Restore my wallet');
    await chooseFile(elsewhere, mover.named('Choose a backup file'), file);
    await look(mover, 'backup chosen', expect);
    await elsewhere.getByRole('textbox').fill(SETUP_PASSPHRASE);
    await mover.press('Review backup');
    await elsewhere.getByText(mover.named('Backup authenticated')).waitFor();
    await look(mover, 'backup opened', expect);
    await mover.press('Restore backup');
    await elsewhere.getByRole('tab').first().waitFor();
    await look(mover, 'vault restored', expect);
  },
);

/** All pages of each language, shared out to devices that work at the same time. */
const TOURS = LANGUAGES.flatMap((reader) =>
  [1, 2].map((tour) => ({ ...reader, tour, pages: PAGES.filter((_, index) => index % 2 === tour - 1) })),
);

test.concurrent.for(TOURS)(
  'a household’s pages speak $language, tour $tour',
  MANY_PAGES,
  async ({ language, locale, pages }, { openDevice, expect, onTestFinished }) => {
    const site = await serveGoogleSite(); // not the file's, because these tests run at the same time
    onTestFinished(site.close);
    const { page, context } = await openDevice({ site, language: locale, clock: HOUSEHOLD_CLOCK });
    await answerForRatesService(context);
    await moveHouseholdIn(page, language);
    await page.getByRole('textbox').fill(HOUSEHOLD_PASSPHRASE);
    await page.keyboard.press('Enter');
    await page.getByRole('tab').first().waitFor();
    const visitor = new Visitor(page, language);
    for (const { name, open } of pages) {
      await open(visitor);
      await look(visitor, name, expect);
      await visitor.leave();
      await visitor.openTab(0);
    }
  },
);
