import { REGION_CODES } from './regionCodes';
import { FIRST_DAYS } from './regionFirstDays';

type RegionalOrder = 'dmy' | 'mdy' | 'ymd' | 'ydm';

/** Each region offered for formatting, with its locale tag. */
export const REGION_OPTIONS: readonly (readonly [code: string, locale: string])[] = REGION_CODES.map((code) => [
  code,
  regionLocale(code),
]);

/** The United States and those who write dates as they do. */
const MONTH_FIRST = 'AS GU MH MP PH UM US VI'.split(' ');
const YEAR_FIRST = 'AF AX BT CA CF CN GH GL HU IR JP KP KR LK LS LT MG MN NA NE NP SE TW ZW'.split(' ');

const REGION_DATE_ORDERS: ReadonlyMap<string, RegionalOrder> = new Map(
  REGION_CODES.map((code) => [code, dateOrder(code)]),
);

/** From 1, Monday, to 7, Sunday. A region without an entry starts on Monday. */
const REGION_FIRST_DAYS: ReadonlyMap<string, number> = new Map(
  Object.entries(FIRST_DAYS).flatMap(([day, codes]) => codes.split(' ').map((code) => [code, Number(day)] as const)),
);

/** Language, extended subtags, script, region, as a locale tag orders them. */
const REGION = /^[a-z]{2,8}(?:-[a-z]{3}){0,3}(?:-[a-z]{4})?-([a-z]{2}|\d{3})(?:-|$)/i;

export function regionCode(tag: string): string | undefined {
  return REGION.exec(tag)?.[1]?.toUpperCase();
}

export function regionalDateOrder(locale: string): RegionalOrder | undefined {
  return REGION_DATE_ORDERS.get(regionCode(locale) ?? '');
}

export function regionalFirstDay(locale: string): number {
  return REGION_FIRST_DAYS.get(regionCode(locale) ?? '') ?? 1;
}

function regionLocale(code: string): string {
  if (code === 'BR') return 'pt-BR';
  return code === 'CH' ? 'fr-CH' : `en-${code}`;
}

function dateOrder(code: string): RegionalOrder {
  if (code === 'KG') return 'ydm';
  if (MONTH_FIRST.includes(code)) return 'mdy';
  return YEAR_FIRST.includes(code) ? 'ymd' : 'dmy';
}
