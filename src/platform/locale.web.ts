/**
 * The language tag of the browser's first language, "en-US" where it names none. Firefox often leaves the region out, and
 * English texts would then get American dates and clocks in Germany: it is the one that most who speak the language have.
 */
export function deviceLocale(): string {
  try {
    const locale = new Intl.Locale(globalThis.navigator.language);
    return new Intl.Locale(locale, { region: locale.maximize().region }).toString();
  } catch {
    return 'en-US';
  }
}

/** The decimal mark that keypads offer. Browsers don't tell the device's region, so it is that of the language tag. */
export function keypadMark(): string {
  const parts = new Intl.NumberFormat(deviceLocale()).formatToParts(1.1);
  return parts.find(({ type }) => type === 'decimal')?.value ?? '.';
}

/** Browsers know no currency, but the language tag names or implies a region. */
export function deviceCurrency(): string | undefined {
  const region = new Intl.Locale(deviceLocale()).region ?? '';
  return Object.entries(CURRENCY_REGIONS).find(([, regions]) => regions.split(' ').includes(region))?.[0];
}

const CURRENCY_REGIONS = {
  AED: 'AE',
  AUD: 'AU',
  BHD: 'BH',
  BRL: 'BR',
  CAD: 'CA',
  CHF: 'CH LI',
  CNY: 'CN',
  EUR: 'AD AT BE BG CY DE EE ES FI FR GR HR IE IT LT LU LV MC ME MT NL PT SI SK SM VA XK',
  GBP: 'GB',
  HKD: 'HK',
  INR: 'IN',
  JPY: 'JP',
  KRW: 'KR',
  KWD: 'KW',
  LBP: 'LB',
  OMR: 'OM',
  PKR: 'PK',
  QAR: 'QA',
  SAR: 'SA',
  SGD: 'SG',
  USD: 'US',
};
