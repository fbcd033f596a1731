import { ENGLISH_CATALOG } from '../catalogs/en';
import type { MessageCatalog, Messages } from '../catalogs/messageCatalog';
import { loadFile } from '../platform/missingFile';
import { ownValue } from '../platform/ownValue';
import { createListeners } from '../platform/store';
import { withBoundMarks } from './frenchSpacing';
import type { TranslatedLanguage } from './languages';

/** Fetched when a language is first wanted, so that nobody waits for the texts of all others. */
const TRANSLATIONS: Record<Exclude<TranslatedLanguage, 'en'>, () => Promise<Messages>> = {
  ar: async () => (await import('../catalogs/ar')).ARABIC_CATALOG,
  fr: async () => withBoundMarks((await import('../catalogs/fr')).FRENCH_CATALOG),
  es: async () => (await import('../catalogs/es')).SPANISH_CATALOG,
  'pt-BR': async () => (await import('../catalogs/pt-BR')).BRAZILIAN_PORTUGUESE_CATALOG,
};
const english: MessageCatalog = new Map(Object.entries(ENGLISH_CATALOG));
const loaded = new Map<string, MessageCatalog>();
const arrivals = createListeners();

/** The catalogue of a language, by its exact code. English stands in for one that is missing or not loaded yet. */
export function loadCatalog(language: string): MessageCatalog {
  return loaded.get(language) ?? english;
}

/**
 * Waits until a language can be shown. Needed before a text is written in another language than the current one, such as
 * a notification's. What can't be fetched stays English until it is asked for again.
 */
export const preloadCatalog = (language: string) => fetchCatalog(language).catch(() => undefined);

/** The same for somebody who has chosen the language. Fails with the reason why it does not come. */
export async function fetchCatalog(language: string): Promise<void> {
  const load = ownValue(TRANSLATIONS, language);
  if (!load || loaded.has(language)) return;
  const messages = await loadFile(load);
  if (loaded.has(language)) return; // the second of two callers
  loaded.set(language, new Map(Object.entries(messages)));
  arrivals.tell();
}

/** Tells when a catalogue has arrived, so that texts on the screen are drawn anew. */
export const onCatalogLoaded = arrivals.subscribe;
