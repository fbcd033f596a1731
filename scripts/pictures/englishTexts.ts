import type { Page } from 'playwright';
import type { Messages } from '../../src/catalogs/messageCatalog.ts';

/** What a page in another language still says or reads out in English. A person's own words can be among it. */
export async function englishTexts(page: Page, catalog: Messages): Promise<string[]> {
  const shown = await page.evaluate(() => {
    const labels = ['aria-label', 'placeholder', 'title'];
    return [...document.querySelectorAll('body *')]
      .filter((element) => element.checkVisibility())
      .flatMap((element) => [
        ...labels.map((label) => element.getAttribute(label)),
        ...[...element.childNodes].map((node) => (node.nodeType === Node.TEXT_NODE ? node.textContent : '')),
      ])
      .flatMap((text) => text?.trim() || []);
  });
  const parts = shown.flatMap((text) => [text, ...text.replace(/[\u2066-\u2069]/g, '').split(/, |: |\n/)]);
  const isEnglish = (text: string) => Object.hasOwn(catalog, text) && catalog[text] !== text;
  return [...new Set(parts)].filter(isEnglish);
}
