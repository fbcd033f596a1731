/**
 * What a locale asks for behind "-u-", and iPhones are said to pass over: they write the digits of the region, and count
 * the years of its calendar. There it is put right; other platforms do as they are asked, and nothing changes. Nobody
 * has seen it on an iPhone yet.
 */

type Formatter = Intl.NumberFormat | Intl.DateTimeFormat;

const LATIN = '0123456789.,';
const ARABIC = '٠١٢٣٤٥٦٧٨٩٫٬';

/** Gives a formatter the digits that its locale names. */
export function withAskedDigits<Kind extends Formatter>(formatter: Kind, locale: string): Kind {
  const asked = /-nu-(arab|latn)\b/.exec(locale)?.[1];
  if (!asked) return formatter;
  const sample = formatter.format(0);
  if (asked === 'latn') return /[٠-٩]/.test(sample) ? rewriting(formatter, toLatin) : formatter;
  if (!/\d/.test(sample)) return formatter;
  if (formatter instanceof Intl.DateTimeFormat) return rewriting(formatter, toArabic);
  const decimal = new Intl.NumberFormat(locale).format(1.1)[1];
  // A full stop among Arabic digits would read as one more zero.
  const withMarks = (text: string) => text.replace(/(?<=\d)\D(?=\d)/g, (mark) => (mark === decimal ? '٫' : '٬'));
  return rewriting(formatter, (text) => toArabic(withMarks(text)));
}

/** The locale to write dates with: without its region where that one's own calendar would come through. */
export function gregorianLocale(locale: string): string {
  let known = gregorianLocales.get(locale);
  if (known === undefined) {
    const year = new Intl.DateTimeFormat(locale, { year: 'numeric', timeZone: 'UTC' }).format(Date.UTC(2026, 6));
    known = toLatin(year).includes('2026') ? locale : locale.replace(/-([A-Z]{2}|\d{3})(?=-)/, '');
    gregorianLocales.set(locale, known);
  }
  return known;
}

const gregorianLocales = new Map<string, string>();

function rewriting<Kind extends Formatter>(formatter: Kind, rewrite: (text: string) => string): Kind {
  const write = formatter.format as (value: unknown) => string;
  return Object.defineProperty(formatter, 'format', { value: (value: unknown) => rewrite(write(value)) });
}

function toLatin(text: string): string {
  return text.replace(/[٠-٩٫٬]/g, (character) => LATIN[ARABIC.indexOf(character)] as string);
}

function toArabic(text: string): string {
  return text.replace(/\d/g, (digit) => ARABIC[Number(digit)] as string);
}
