import type { PluralCategory } from '../catalogs/messageCatalog';
import { ownValue } from '../platform/ownValue';
import { gregorianLocale, withAskedDigits } from './askedFormats';
import type { TranslatedLanguage } from './languages';

export const FORMATTER_CACHE_LIMIT = 64;

export interface PluralSelector {
  select(count: number): PluralCategory;
}

/** Keeps the values that were used last. Building one of the platform's formatters costs a hundred uses. */
export class BoundedCache<Value extends object> {
  /** The least recently used value stands first. */
  readonly values = new Map<string, Value>();

  get size(): number {
    return this.values.size;
  }

  get(key: string, make: () => Value): Value {
    const held = this.values.get(key);
    const value = held ?? make();
    if (held) this.values.delete(key);
    else if (this.values.size >= FORMATTER_CACHE_LIMIT) this.values.delete(this.values.keys().next().value as string);
    this.values.set(key, value);
    return value;
  }
}

const numbers = new BoundedCache<Intl.NumberFormat>();
const dates = new BoundedCache<Intl.DateTimeFormat>();
const plurals = new BoundedCache<PluralSelector>();
const names = new BoundedCache<Intl.DisplayNames>();

/** Fails with a RangeError for a locale or options that the platform doesn't accept. */
export function numberFormatter(locale: string, options: Intl.NumberFormatOptions = {}): Intl.NumberFormat {
  return numbers.get(formatterKey(locale, options), () =>
    withAskedDigits(new Intl.NumberFormat(locale, options), locale),
  );
}

/** Whether a stored value is a tag that the platform can format for. */
export function isLocale(value: unknown, longest: number): value is string {
  if (typeof value !== 'string' || value.length > longest) return false;
  try {
    return Boolean(numberFormatter(value));
  } catch {
    return false;
  }
}

/** Fails with a RangeError for a locale or options that the platform doesn't accept. */
export function dateFormatter(locale: string, options: Intl.DateTimeFormatOptions = {}): Intl.DateTimeFormat {
  // A formatter stays in the time zone that it was built in, and people travel with the app open.
  const zone = options.timeZone ?? new Date().getTimezoneOffset();
  return dates.get(`${formatterKey(locale, options)}${zone}`, () => {
    // Clocks alone follow the region, and know no calendar.
    const { dateStyle, weekday, year, month, day, hour, timeStyle } = options;
    const isClock = (hour || timeStyle) && !(dateStyle || weekday || year || month || day);
    const written = isClock ? locale : gregorianLocale(locale);
    return withAskedDigits(new Intl.DateTimeFormat(written, options), locale);
  });
}

export function pluralRules(locale: string): PluralSelector {
  return plurals.get(locale, () => (Intl.PluralRules ? new Intl.PluralRules(locale) : cardinalRules(locale)));
}

/** Names of currencies or regions. Fails where the platform has none. */
export function displayNames(locale: string, type: 'currency' | 'region'): Intl.DisplayNames {
  return names.get(`${type}:${locale}`, () => new Intl.DisplayNames([locale], { type }));
}

export function formatterCacheSizes(): { numbers: number; dates: number; plurals: number } {
  return { numbers: numbers.size, dates: dates.size, plurals: plurals.size };
}

/** The plural rules of the languages we have texts in, for engines that bring none. */
export function cardinalRules(locale: string): PluralSelector {
  const language = locale.toLowerCase().split('-', 1)[0] as string;
  // Portugal counts 0 as the Spanish do, Brazil as the French.
  const category = ownValue(CARDINALS, /^pt-pt(-|$)/i.test(locale) ? 'es' : language);
  if (!category) throw new RangeError(`Unsupported count language: ${locale}`);
  return { select: (count) => (Number.isFinite(count) ? category(Math.abs(count)) : 'other') };
}

type WithoutRegion<Code> = Code extends `${infer Language}-${string}` ? Language : Code;
const CARDINALS: Record<WithoutRegion<TranslatedLanguage>, (n: number) => PluralCategory> = {
  ar: arabicCategory,
  en: (n) => (n === 1 ? 'one' : 'other'),
  fr: (n) => (n < 2 ? 'one' : millionsOrOther(n)),
  pt: (n) => (n < 2 ? 'one' : millionsOrOther(n)),
  es: (n) => (n === 1 ? 'one' : millionsOrOther(n)),
};

function arabicCategory(n: number): PluralCategory {
  if (n === 0) return 'zero';
  if (n === 1) return 'one';
  if (n === 2) return 'two';
  const ending = n % 100; // a fraction stays in it and fails both tests
  if (!Number.isInteger(n) || ending < 3) return 'other';
  return ending <= 10 ? 'few' : 'many';
}

function millionsOrOther(n: number): PluralCategory {
  return n !== 0 && n % 1_000_000 === 0 ? 'many' : 'other';
}

/** Options in another order are the same options. */
function formatterKey<Options extends object>(locale: string, options: Options): string {
  const names = Object.keys(options).sort() as (keyof Options)[];
  return `${locale}:${JSON.stringify(names.map((name) => [name, options[name]]))}`;
}
