import type { LanguageCode } from './languages';

/** The version of the record that pins a wallet's decimal places. */
export const CURRENCY_PRECISION_VERSION = 1;

/** Every currency that a record may hold. */
export const ISO_4217_FIAT_CURRENCIES: readonly string[] = (
  'AED AFN ALL AMD AOA ARS AUD AWG AZN BAM BBD BDT BGN BHD BIF BMD BND BOB BRL BSD BTN BWP BYN BZD CAD CDF CHF CLP ' +
  'CNY COP CRC CUP CVE CZK DJF DKK DOP DZD EGP ERN ETB EUR FJD FKP GBP GEL GHS GIP GMD GNF GTQ GYD HKD HNL HTG HUF ' +
  'IDR ILS INR IQD IRR ISK JMD JOD JPY KES KGS KHR KMF KPW KRW KWD KYD KZT LAK LBP LKR LRD LSL LYD MAD MDL MGA MKD ' +
  'MMK MNT MOP MRU MUR MVR MWK MXN MYR MZN NAD NGN NIO NOK NPR NZD OMR PAB PEN PGK PHP PKR PLN PYG QAR RON RSD RUB ' +
  'RWF SAR SBD SCR SDG SEK SGD SHP SLE SOS SRD SSP STN SVC SYP SZL THB TJS TMT TND TOP TRY TTD TWD TZS UAH UGX USD ' +
  'UYU UZS VED VES VND VUV WST XAF XCD XCG XOF XPF YER ZAR ZMW ZWG'
).split(' ');

/** The currencies that new wallets and entries can have. */
export const ENABLED_FIAT_CURRENCIES: readonly string[] =
  'USD EUR GBP LBP CAD AUD CHF HKD SGD AED SAR QAR KWD BHD OMR INR PKR JPY KRW CNY BRL'.split(' ');

/** What the currency picker offers, in its order. @alias */
export const FEATURED_FIAT_CURRENCIES = ENABLED_FIAT_CURRENCIES;

const WITHOUT_DECIMALS = 'BIF CLP DJF GNF ISK JPY KMF KRW PYG RWF UGX VND VUV XAF XOF XPF'.split(' ');
const WITH_THREE_DECIMALS = 'BHD IQD JOD KWD LYD OMR TND'.split(' ');

/** The standard decimal places. They are ours: the platforms differ over several currencies. */
export const CURRENCY_MINOR_DIGITS: ReadonlyMap<string, number> = new Map(
  ISO_4217_FIAT_CURRENCIES.map((code) => [code, standardDigits(code)]),
);

function standardDigits(code: string): number {
  if (WITHOUT_DECIMALS.includes(code)) return 0;
  return WITH_THREE_DECIMALS.includes(code) ? 3 : 2;
}

/** Symbols that read the same in every language. */
export const FIXED_CURRENCY_SYMBOLS: ReadonlyMap<string, string> = new Map([
  ['USD', '$'],
  ['EUR', '€'],
  ['GBP', '£'],
  ['LBP', 'LL'],
  ['CAD', 'C$'],
  ['AUD', 'A$'],
  ['EGP', 'E£'],
  ['SAR', 'SR'],
  ['QAR', 'QR'],
  ['KWD', 'KD'],
  ['AED', 'د.إ'],
  ['TRY', '₺'],
  ['CNY', 'CN¥'],
  ['JPY', '¥'],
  ['KRW', '₩'],
  ['INR', '₹'],
  ['PKR', 'Rs'],
]);

/** Arabic comes before the fixed symbols where the language is Arabic. */
export const ARABIC_CURRENCY_SYMBOLS: ReadonlyMap<string, string> = new Map([
  ['LBP', 'ل.ل'],
  ['EGP', 'ج.م'],
  ['SAR', 'ر.س'],
  ['QAR', 'ر.ق'],
  ['KWD', 'د.ك'],
  ['AED', 'د.إ'],
]);

type CurrencyNames = Readonly<Record<LanguageCode, string>>;

/** Names for engines that know none. */
export const FALLBACK_CURRENCY_NAMES: ReadonlyMap<string, CurrencyNames> = new Map([
  ['BRL', { en: 'Brazilian real', fr: 'Réal brésilien', ar: 'ريال برازيلي' }],
  ['CHF', { en: 'Swiss franc', fr: 'Franc suisse', ar: 'فرنك سويسري' }],
  ['HKD', { en: 'Hong Kong dollar', fr: 'Dollar de Hong Kong', ar: 'دولار هونغ كونغ' }],
  ['SGD', { en: 'Singapore dollar', fr: 'Dollar de Singapour', ar: 'دولار سنغافوري' }],
  ['BHD', { en: 'Bahraini dinar', fr: 'Dinar bahreïni', ar: 'دينار بحريني' }],
  ['OMR', { en: 'Omani rial', fr: 'Rial omanais', ar: 'ريال عُماني' }],
  ['USD', { en: 'US dollar', fr: 'Dollar américain', ar: 'دولار أمريكي' }],
  ['EUR', { en: 'Euro', fr: 'Euro', ar: 'يورو' }],
  ['GBP', { en: 'British pound', fr: 'Livre sterling', ar: 'جنيه إسترليني' }],
  ['LBP', { en: 'Lebanese pound', fr: 'Livre libanaise', ar: 'ليرة لبنانية' }],
  ['CAD', { en: 'Canadian dollar', fr: 'Dollar canadien', ar: 'دولار كندي' }],
  ['AUD', { en: 'Australian dollar', fr: 'Dollar australien', ar: 'دولار أسترالي' }],
  ['EGP', { en: 'Egyptian pound', fr: 'Livre égyptienne', ar: 'جنيه مصري' }],
  ['SAR', { en: 'Saudi riyal', fr: 'Riyal saoudien', ar: 'ريال سعودي' }],
  ['QAR', { en: 'Qatari riyal', fr: 'Riyal qatari', ar: 'ريال قطري' }],
  ['KWD', { en: 'Kuwaiti dinar', fr: 'Dinar koweïtien', ar: 'دينار كويتي' }],
  ['AED', { en: 'UAE dirham', fr: 'Dirham des EAU', ar: 'درهم إماراتي' }],
  ['TRY', { en: 'Turkish lira', fr: 'Livre turque', ar: 'ليرة تركية' }],
  ['CNY', { en: 'Chinese yuan', fr: 'Yuan chinois', ar: 'يوان صيني' }],
  ['JPY', { en: 'Japanese yen', fr: 'Yen japonais', ar: 'ين ياباني' }],
  ['KRW', { en: 'South Korean won', fr: 'Won sud-coréen', ar: 'وون كوري جنوبي' }],
  ['INR', { en: 'Indian rupee', fr: 'Roupie indienne', ar: 'روبية هندية' }],
  ['PKR', { en: 'Pakistani rupee', fr: 'Roupie pakistanaise', ar: 'روبية باكستانية' }],
]);
