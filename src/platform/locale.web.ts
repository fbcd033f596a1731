/** The language tag of the browser's first language, "en-US" where it names none. */
export function deviceLocale(): string {
  return globalThis.navigator?.language || 'en-US';
}

/** Browsers know no currency, but the language tag mostly names or implies a region. */
export function deviceCurrency(): string | undefined {
  const region = new Intl.Locale(deviceLocale()).maximize().region ?? '';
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
