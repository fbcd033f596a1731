import type { Message } from '../catalogs/messageCatalog';
import { formatUiDate, formatUiNumber } from './formatDates';
import { formatMinorMoney } from './formatMoney';
import { pluralRules } from './formatters';
import { comma } from './languages';
import { loadCatalog } from './loadCatalog';
import { currentLanguage, isRtl, uiLocale } from './presentation';

type TranslationValue =
  | string
  | number
  /** Something that a person typed. It can't turn the direction of the text around it. */
  | { readonly kind: 'user'; readonly value: string }
  | { readonly kind: 'date'; readonly value: Date | string; readonly options?: Intl.DateTimeFormatOptions }
  | {
      readonly kind: 'money';
      readonly minor: number | bigint;
      readonly currency: string;
      readonly minorDigits?: number | undefined;
    };

/** The values of a text's placeholders, by name. A number named `count` also chooses the plural form. */
export type TranslationParams = Readonly<Record<string, TranslationValue>>;

interface FilledText {
  readonly key: string;
  readonly params: TranslationParams;
}

const PLACEHOLDER = /\{([a-z][a-z0-9_]*)\}/gi;
const added = new Map<string, Map<string, Message>>();
/** What the sentences of `textWithValues` were made of. */
const filled = new Map<string, FilledText>();

/** What to show for an English source text, in the current language or a named one. Never fails for a missing text. */
export function tr(key: string, language = currentLanguage(), params?: TranslationParams): string {
  const found = lookUp(key, language, params);
  const rekeyed = found === key && language !== 'en' ? (filled.get(key) ?? messageWithValues(key)) : undefined;
  if (rekeyed) return fill(lookUp(rekeyed.key, language, rekeyed.params), language, rekeyed.params);
  return params ? fill(found, language, params) : found;
}

/** Marks an English source text that is looked up later, so that the check of the catalogues finds it. */
export function text<const Source extends string>(source: Source): Source {
  return source;
}

/** An English sentence with its values, for an error that has some to tell. `tr` still shows it in every language. */
export function textWithValues(source: string, params: TranslationParams): string {
  const sentence = fill(source, 'en', params);
  filled.set(sentence, { key: source, params });
  return sentence;
}

/** The source text of a sentence with values. Any other text is its own. */
export function sourceText(sentence: string): string {
  return filled.get(sentence)?.key ?? sentence;
}

/** Adds messages by language. They fill gaps of the catalogues and never replace their texts. */
export function addMessages(bundle: Readonly<Record<string, Readonly<Record<string, Message>>>>): void {
  for (const [language, messages] of Object.entries(bundle)) {
    added.set(language, new Map([...(added.get(language) ?? []), ...Object.entries(messages)]));
  }
}

export function hasTranslation(key: string, language: string): boolean {
  return language === 'en' || message(key, language) !== undefined;
}

/** The catalogue itself, for whoever needs more than one text of it. @public */
export const translationCatalog = loadCatalog;

function lookUp(key: string, language: string, params?: TranslationParams): string {
  const found = message(key, language) ?? message(key, 'en') ?? key;
  if (typeof found === 'string') return found;
  const count = params?.count;
  const category = typeof count === 'number' && Number.isFinite(count) ? pluralRules(language).select(count) : 'other';
  return found[category] ?? found.other;
}

function message(key: string, language: string): Message | undefined {
  return loadCatalog(language).get(key) ?? added.get(language)?.get(key);
}

/** Some errors carry their values in the sentence. Their translations have placeholders in place of them. */
function messageWithValues(key: string): FilledText | undefined {
  const field = /^Invalid transaction field: (.+)\.$/.exec(key)?.[1];
  if (field) return { key: text('Invalid transaction field: {field}.'), params: { field: `\u2066${field}\u2069` } };
  const [, currency, digits] = /^([A-Z]{3}) supports (\d+) decimal places\.$/.exec(key) ?? [];
  if (!currency) return undefined;
  return { key: text('{currency} supports {digits} decimal places.'), params: { currency, digits: Number(digits) } };
}

/** Such as "Wallet: Home". Languages differ in how they set the colon. */
export function labelled(label: string, value: string): string {
  return tr('{label}: {value}', undefined, { label, value });
}

/** Texts in a row, such as "3 entries, 1 limit". Missing ones are left out. */
export function listed(...texts: readonly (string | undefined)[]): string {
  const found = texts.filter(Boolean);
  // The marks keep "EUR" from leading a row from the left, and the number after it from standing before it.
  const marked = isRtl() && found.length > 1 ? found.map((text) => `\u200f${text}`) : found;
  return marked.join(comma(currentLanguage()));
}

/** Keeps what a person typed, or a number, from turning the direction of the text around it. */
export function isolated(value: string): string {
  return `\u2068${value}\u2069`;
}

/** Keeps the lines of a sentence from parting the sign of an amount and its currency, as in "−€5". */
export function withBoundSign(amount: string): string {
  return amount.replace(/[+\u2212](?=\p{Sc})|\p{Sc}(?=[+\u2212])/gu, '$&\u2060');
}

function fill(message: string, language: string, params: TranslationParams): string {
  return message.replace(PLACEHOLDER, (placeholder, name: string) =>
    Object.hasOwn(params, name) ? withBoundSign(valueText(params[name] as TranslationValue, language)) : placeholder,
  );
}

function valueText(value: TranslationValue, language: string): string {
  if (typeof value === 'string') return value;
  if (typeof value === 'number') return formatUiNumber(value, language);
  switch (value.kind) {
    case 'user':
      return isolated(value.value);
    case 'date':
      return formatUiDate(value.value, value.options, language);
    case 'money':
      return formatMinorMoney(value.minor, value.currency, uiLocale(language), false, value.minorDigits);
  }
}
