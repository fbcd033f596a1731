// Holds every text that a person can read against the catalogues. Part of `npm test`.

import { globSync, readFileSync } from 'node:fs';
import { ARABIC_CATALOG } from '../src/catalogs/ar.ts';
import { ENGLISH_CATALOG } from '../src/catalogs/en.ts';
import { SPANISH_CATALOG } from '../src/catalogs/es.ts';
import { FRENCH_CATALOG } from '../src/catalogs/fr.ts';
import type { Messages, PluralCategory } from '../src/catalogs/messageCatalog.ts';
import { BRAZILIAN_PORTUGUESE_CATALOG } from '../src/catalogs/pt-BR.ts';
import type { TranslatedLanguage } from '../src/localization/languages.ts';
import { catalogIssues } from './texts/catalogIssues.ts';
import { FileTexts } from './texts/FileTexts.ts';
import { ARABIC_MARKS, FRENCH_MARKS, type MarkRule, PORTUGUESE_MARKS, SPANISH_MARKS } from './texts/marks.ts';

interface Translation {
  readonly name: string;
  readonly catalog: Messages;
  readonly forms: readonly PluralCategory[];
  readonly marks: readonly MarkRule[];
  /** The texts that can't do without an entry. */
  readonly needs: (text: string) => boolean;
  /** Whether a missing entry, or one that nothing shows, is a mistake and not just work to do. */
  readonly complete: boolean;
}

const ARABIC_FORMS: readonly PluralCategory[] = ['zero', 'one', 'two', 'few', 'many', 'other'];
const FORMS: readonly PluralCategory[] = ['one', 'other'];
const all = () => true;
/** Such as "recurrence.posted", which is no English. */
const identifiers = (text: string) => /^[a-z]+\.[a-z]+$/.test(text);

const TRANSLATIONS: Readonly<Record<TranslatedLanguage, Translation>> = {
  en: { name: 'English', catalog: ENGLISH_CATALOG, forms: FORMS, marks: [], needs: identifiers, complete: true },
  ar: { name: 'Arabic', catalog: ARABIC_CATALOG, forms: ARABIC_FORMS, marks: ARABIC_MARKS, needs: all, complete: true },
  fr: { name: 'French', catalog: FRENCH_CATALOG, forms: FORMS, marks: FRENCH_MARKS, needs: all, complete: true },
  es: { name: 'Spanish', catalog: SPANISH_CATALOG, forms: FORMS, marks: SPANISH_MARKS, needs: all, complete: false },
  'pt-BR': {
    name: 'Portuguese',
    catalog: BRAZILIAN_PORTUGUESE_CATALOG,
    forms: FORMS,
    marks: PORTUGUESE_MARKS,
    needs: all,
    complete: false,
  },
};
/** Names that bring a caught error or the answer of a check to `tr`. */
const CAUGHT = /(error|issue|message)$/i;
/** Names that bring a stored word to `tr`: the names of built-in categories. */
const STORED = ['name'];
/** Words that go into records as they stand. */
const WRITTEN = ['Opening balance'];
/** Properties that people see or hear, whoever reads them. */
const SHOWN = /(label|title|hint|placeholder)$/i;

/** Files whose words are no texts of the app: names of regions, the product's name as it is drawn. */
const WITHOUT_TEXTS = /\.test\.tsx?$|\/(catalogs|testing)\/|\/(regionNameData|Wordmark)\./;

const files = globSync('src/**/*.{ts,tsx}').filter((file) => !WITHOUT_TEXTS.test(file));
const found = files.map((file) => new FileTexts(file, readFileSync(file, 'utf8')));
const texts = new Map(found.flatMap((file) => [...file.texts]));
const marked = new Set(found.flatMap((file) => file.marked));
const lookups = found.flatMap((file) => file.lookups).filter(({ text }) => !STORED.includes(text));
const lookedUp = new Set(lookups.map(({ text }) => text));

const problems = [
  ...found.flatMap((file) => file.problems).map(({ text, place }) => `${place} ${text}`),
  ...found
    .flatMap((file) => file.plain)
    .filter(({ name, text }) => (lookedUp.has(name) || SHOWN.test(name)) && !WRITTEN.includes(text))
    .map(({ text, place }) => `${place} "${text}" needs tr('…'), or text('…') where it is looked up later`),
  ...lookups
    .filter(({ text, isGiven }) => !isGiven && !marked.has(text) && !CAUGHT.test(text))
    .map(({ text, place }) => `${place} "${text}" never gets a text('…')`),
];

console.log(`${texts.size} texts`);
for (const { name, catalog, forms, marks, needs, complete } of Object.values(TRANSLATIONS)) {
  const missing = [...texts].filter(([text]) => needs(text) && !Object.hasOwn(catalog, text));
  const unused = Object.keys(catalog).filter((text) => !texts.has(text));
  console.log(`${name}: ${missing.length} to translate, ${unused.length} that nothing shows`);
  problems.push(...catalogIssues(catalog, forms, marks).map((issue) => `${name}: ${issue}`));
  if (!complete) continue;
  problems.push(...missing.map(([text, place]) => `${place} "${text}" has no ${name} text`));
  problems.push(...unused.map((text) => `${name}: "${text}" is shown nowhere`));
}
for (const problem of problems) console.error(problem);
process.exitCode = problems.length ? 1 : 0;
