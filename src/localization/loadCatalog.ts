import { ARABIC_CATALOG } from '../catalogs/ar';
import { ENGLISH_CATALOG } from '../catalogs/en';
import { SPANISH_CATALOG } from '../catalogs/es';
import { FRENCH_CATALOG } from '../catalogs/fr';
import type { MessageCatalog, Messages } from '../catalogs/messageCatalog';
import { BRAZILIAN_PORTUGUESE_CATALOG } from '../catalogs/pt-BR';

const TRANSLATED = new Map<string, Messages>([
  ['ar', ARABIC_CATALOG],
  ['fr', FRENCH_CATALOG],
  ['es', SPANISH_CATALOG],
  ['pt-BR', BRAZILIAN_PORTUGUESE_CATALOG],
]);
const loaded = new Map<Messages, MessageCatalog>();

/** The catalogue of a language, by its exact code. A language without one reads the English. */
export function loadCatalog(language: string): MessageCatalog {
  const messages = TRANSLATED.get(language) ?? ENGLISH_CATALOG;
  let catalog = loaded.get(messages);
  if (!catalog) {
    catalog = new Map(Object.entries(messages));
    loaded.set(messages, catalog);
  }
  return catalog;
}

/** Waits until a language can be shown. The catalogues are built in, so there is nothing to wait for. */
export async function preloadCatalog(_language: string): Promise<void> {}

/** Tells when a catalogue arrives later. None does. */
export function onCatalogLoaded(_listener: () => void): () => void {
  return () => {};
}
