/**
 * `Intl` as the script engine of iPhones has it. It passes over what a locale asks for behind "-u-" and over
 * `signDisplay`, refuses fewer decimals than a currency has unless the least is named too, counts years as the region
 * does, knows no parts of a number, and has neither plural rules nor names.
 */
const platform = Intl;
const CALENDARS: Readonly<Record<string, string>> = { AF: 'persian', IR: 'persian', TH: 'buddhist' };

const plain = (locale?: string | string[]) => [locale ?? []].flat().map((tag) => tag.replace(/-u-.*$/, ''));

class NumberFormat extends platform.NumberFormat {
  constructor(locale?: string | string[], options: Intl.NumberFormatOptions = {}) {
    super(plain(locale), { ...options, signDisplay: 'auto' });
    const { style, currency, minimumFractionDigits, maximumFractionDigits = 20 } = options;
    const usual = new platform.NumberFormat('en', { style, currency }).resolvedOptions().minimumFractionDigits ?? 0;
    if (maximumFractionDigits < (minimumFractionDigits ?? usual)) {
      throw new RangeError('maximumFractionDigits value is out of range.');
    }
  }

  override formatToParts(): Intl.NumberFormatPart[] {
    return [];
  }
}

class DateTimeFormat extends platform.DateTimeFormat {
  constructor(locale?: string | string[], options?: Intl.DateTimeFormatOptions) {
    const [tag = 'en'] = plain(locale);
    super(tag, { calendar: CALENDARS[tag.slice(-2)], ...options });
  }
}

globalThis.Intl = Object.create(platform, {
  NumberFormat: { value: NumberFormat },
  DateTimeFormat: { value: DateTimeFormat },
  PluralRules: { value: undefined },
  DisplayNames: { value: undefined },
});
