import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { type Browser, chromium, type Page } from 'playwright';
import { accessibilityIssues } from '../../e2e/accessibilityIssues.ts';
import { type DeviceOptions, openDevice } from '../../e2e/device.ts';
import { englishTexts } from '../../e2e/englishTexts.ts';
import { serveGoogleSite } from '../../e2e/googleSite.ts';
import { HOUSEHOLD_CLOCK, HOUSEHOLD_PASSPHRASE, moveHouseholdIn } from '../../e2e/household.ts';
import { CATALOGS, LOCALES, PAGES, SETUP, Visitor } from '../../e2e/pageList.ts';
import { answerForRatesService } from '../../e2e/ratesService.ts';
import { findBrowser } from '../browser.ts';

/**
 * Takes every page of the app, on a phone and at a desk, light and dark, in English and Arabic. A look such as
 * "390-light-fr" among the names of pages takes them in that one alone.
 */

const FOLDER = 'dist/pages';

const [, ...named] = process.argv.slice(2);
const isLook = (name: string) => /^\d+-(light|dark)-/.test(name);
const wanted = named.filter((name) => !isLook(name));
const isWanted = ({ name }: { readonly name: string }) => wanted.length === 0 || wanted.includes(name);
const pages = PAGES.filter(isWanted);
const setup = SETUP.some(isWanted) ? SETUP : [];

interface Look {
  readonly name: string;
  readonly language: string;
  readonly device: DeviceOptions;
}

const ALL_LOOKS: readonly Look[] = Object.entries(LOCALES).flatMap(([language, locale]) =>
  [390, 1280].flatMap((width) =>
    (['light', 'dark'] as const).map((colorScheme) => ({
      name: `${width}-${colorScheme}-${language}`,
      language,
      device: {
        width,
        height: width === 390 ? 844 : 800,
        colorScheme,
        clock: HOUSEHOLD_CLOCK,
        language: locale,
      },
    })),
  ),
);
const LOOKS = ALL_LOOKS.filter(({ name, language }) =>
  named.some(isLook) ? named.includes(name) : ['en', 'ar'].includes(language),
);

rmSync(FOLDER, { recursive: true, force: true });
mkdirSync(FOLDER, { recursive: true });
const browser = await chromium.launch({ executablePath: findBrowser() });
const findings = (await Promise.all(LOOKS.map((look) => takePages(browser, look)))).flat();
await browser.close();
writeFileSync(`${FOLDER}/findings.txt`, findings.join('\n'));
writeFileSync(`${FOLDER}/index.html`, overview());
console.log(
  `${(pages.length + setup.length + 1) * LOOKS.length} pictures in ${FOLDER}, ${findings.length} findings beside them`,
);

async function takePages(browser: Browser, { name, language, device: options }: Look): Promise<string[]> {
  const found: string[] = [];
  const site = await serveGoogleSite(); // one for each look, or they would find each other's backups
  site.google.now = () => Date.parse(HOUSEHOLD_CLOCK);
  const device = { ...options, site };
  const take = async (page: Page, pageName: string) => {
    await page.waitForTimeout(400); // whatever moves has come to rest
    await page.screenshot({ path: `${FOLDER}/${pageName}-${name}.png` });
    const english = await englishTexts(page, CATALOGS[language] ?? {});
    const issues = [...(await accessibilityIssues(page)), ...english.map((text) => `in English: ${text}`)];
    found.push(...issues.map((issue) => `${pageName}-${name}: ${issue}`));
  };

  const fresh = await openDevice(browser, site.url, device);
  const newcomer = new Visitor(fresh.page, language);
  for (const { name: pageName, open } of setup) {
    await open(newcomer);
    await take(fresh.page, pageName);
  }
  await fresh.context.close();

  const { page, context } = await openDevice(browser, site.url, device);
  const visitor = new Visitor(page, language);
  await answerForRatesService(context);
  await moveHouseholdIn(page, language);
  await page.locator('input').waitFor();
  await take(page, 'unlock');
  await page.locator('input').fill(HOUSEHOLD_PASSPHRASE);
  await page.keyboard.press('Enter');
  await page.getByRole('tab').first().waitFor();
  for (const { name: pageName, open } of pages) {
    await open(visitor);
    await take(page, pageName);
    await visitor.leave();
    await visitor.openTab(0);
  }
  await context.close();
  site.close();
  return found;
}

/** All looks of a page beside each other. */
function overview(): string {
  const rows = ['unlock', ...[...pages, ...setup].map(({ name }) => name)].map((page) => {
    const pictures = LOOKS.map(({ name }) => `<img src="${page}-${name}.png" alt="${page}, ${name}" height="600">`);
    return `<h2>${page}</h2><div style="white-space: nowrap; overflow-x: auto">${pictures.join(' ')}</div>`;
  });
  return `<!doctype html><meta charset="utf-8"><title>Pages</title><body style="background: #dfe5df">${rows.join('')}`;
}
