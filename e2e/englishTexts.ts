import type { Page } from 'playwright';
import { ENGLISH_CATALOG } from '../src/catalogs/en.ts';
import type { Messages } from '../src/catalogs/messageCatalog.ts';
import { wordingPattern, wordings } from './wordings.ts';

/**
 * What a page in another language still says or reads out in English. A text that is a translation, too, reads the same
 * in both. A person's own words can be among it.
 */
export async function englishTexts(page: Page, catalog: Messages): Promise<string[]> {
  const shown = await page.evaluate(() => {
    const labels = ['aria-label', 'aria-description', 'aria-valuetext', 'placeholder', 'title', 'alt'];
    return [...document.querySelectorAll('body *')]
      .filter((element) => element.checkVisibility() && !element.closest('[role="list"]')) // the recovery words are English
      .flatMap((element) => [
        ...labels.map((label) => element.getAttribute(label)),
        ...[...element.childNodes].map((node) => (node.nodeType === Node.TEXT_NODE ? node.textContent : '')),
      ])
      .flatMap((text) => text?.trim() || []);
  });
  const isEnglish = matcher(Object.keys(catalog).flatMap((key) => [key, ...wordings(ENGLISH_CATALOG[key] ?? key)]));
  const isTranslated = matcher(Object.values(catalog).flatMap(wordings));
  const parts = shown
    .map((text) => text.replace(/[\u2066-\u2069]/g, '').replace(/[\u00a0\u202f]/g, ' ')) // what the app sets around texts
    .flatMap((text) => [text, ...text.split(/[,،] |: |\n/)]);
  return [...new Set(parts)].filter((text) => isEnglish(text) && !isTranslated(text));
}

/** Tells whether a text is one of these, whatever stands in their placeholders. */
function matcher(texts: readonly string[]): (text: string) => boolean {
  const whole = new Set(texts);
  const patterns = texts.filter((text) => text.includes('{') && /\p{L}/u.test(text.replace(/\{\w+\}/g, '')));
  const filled = new RegExp(`^(${patterns.map(wordingPattern).join('|')})$`, 'u');
  return (text) => whole.has(text) || filled.test(text);
}
