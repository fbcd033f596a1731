import { digitsInPlace } from './digitsInPlace';
import { amountFigures, localDigits, MINUS } from './formatMoney';
import { dateFormatter, numberFormatter } from './formatters';
import { comma } from './languages';
import {
  currentFormats,
  currentLanguage,
  type FormattingPreferences,
  type HourStyle,
  presentationLocale,
  uiLocale,
} from './presentation';
import { regionalDateOrder } from './regions';

type DateOptions = Intl.DateTimeFormatOptions;

const MEDIUM_DATE: DateOptions = { dateStyle: 'medium' };
const DATE_KEY = /^\d{4}-\d{2}-\d{2}$/;
const DIGITS = /[0-9\u0660-\u0669]/g;

/** A day, a moment, or a date with its time. The preferences replace the current formats, for a preview. */
export function formatUiDate(
  value: Date | string | number,
  options: DateOptions = MEDIUM_DATE,
  language = currentLanguage(),
  preferences?: FormattingPreferences,
): string {
  const formats = preferences ?? currentFormats();
  const locale = presentationLocale(formats.locale, language, formats.numberStyle);
  const isDay = typeof value === 'string' && DATE_KEY.test(value);
  // Noon in UTC, shown in UTC: the same calendar day wherever the device is.
  const moment = new Date(isDay ? `${value}T12:00:00Z` : value);
  const request = isDay ? { ...options, timeZone: 'UTC' } : options;
  const isFullDate = request.dateStyle || (request.year && request.month && request.day);
  const order = formats.dateOrder === 'regional' ? regionalDateOrder(formats.locale) : formats.dateOrder;
  const text =
    order && isFullDate
      ? orderedDate(moment, locale, request, order) + timeSuffix(moment, locale, request, formats.hourStyle)
      : dateFormatter(locale, request).format(moment);
  return digitsInPlace(text, locale);
}

/** A count or another number that is no money. In place of the options, the language can stand alone. */
export function formatUiNumber(
  value: number,
  options: Intl.NumberFormatOptions | string = {},
  language = currentLanguage(),
): string {
  if (typeof options === 'string') return formatUiNumber(value, {}, options);
  const locale = uiLocale(language);
  return digitsInPlace(numberFormatter(locale, options).format(value).replace('-', MINUS), locale);
}

/**
 * A plain decimal text, such as an exchange rate, written like the amounts beside it. Nothing is rounded or grouped, and
 * nothing unseen is added: it also fills fields.
 */
export function formatUiDecimal(text: string, language = currentLanguage()): string {
  if (!/^[+-]?\d+(\.\d+)?$/.test(text)) throw new Error('Enter a valid decimal number.');
  const { digits, decimal } = amountFigures(uiLocale(language));
  return localDigits(text.replace('.', decimal), digits);
}

/** A time of day, such as "09:00". */
export function formatUiTime(hour: number, minute = 0, language = currentLanguage()): string {
  const options: DateOptions = { hour: '2-digit', minute: '2-digit', ...hourCycle(currentFormats().hourStyle) };
  const locale = uiLocale(language);
  return digitsInPlace(dateFormatter(locale, options).format(new Date(2026, 0, 1, hour, minute)), locale);
}

function orderedDate(moment: Date, locale: string, request: DateOptions, order: string): string {
  const { timeZone, dateStyle } = request;
  const field = (letter: string) => {
    if (letter === 'd') return fieldText(moment, locale, 'day', request.day ?? 'numeric', timeZone);
    if (letter !== 'm') return fieldText(moment, locale, 'year', request.year ?? 'numeric', timeZone);
    return fieldText(moment, locale, 'month', request.month ?? (dateStyle === 'short' ? '2-digit' : 'short'), timeZone);
  };
  const date = [...order].map(field).join(dateStyle === 'short' ? '/' : ' ');
  const weekday = request.weekday ?? (dateStyle === 'full' ? 'long' : undefined);
  return weekday ? dateFormatter(locale, { weekday, timeZone }).format(moment) + comma(locale) + date : date;
}

function timeSuffix(moment: Date, locale: string, { timeStyle, timeZone }: DateOptions, hourStyle: HourStyle): string {
  if (!timeStyle) return '';
  return comma(locale) + dateFormatter(locale, { timeStyle, timeZone, ...hourCycle(hourStyle) }).format(moment);
}

function hourCycle(hourStyle: HourStyle): DateOptions {
  return hourStyle === 'auto' ? {} : { hourCycle: hourStyle };
}

type CalendarField = 'year' | 'month' | 'day';

const keptFields = new Map<string, string>();

/** One field alone. Lists write the same few over and over, so those of calendar days, which are in UTC, are kept. */
function fieldText(moment: Date, locale: string, field: CalendarField, style: string, timeZone?: string): string {
  if (timeZone !== 'UTC') return formattedField(moment, locale, field, style, timeZone);
  const key = `${locale}|${field}|${style}|${fieldNumber(moment, field)}`;
  let text = keptFields.get(key);
  if (text === undefined) {
    text = formattedField(moment, locale, field, style, timeZone);
    keptFields.set(key, text);
  }
  return text;
}

function fieldNumber(moment: Date, field: CalendarField): number {
  if (field === 'day') return moment.getUTCDate();
  return field === 'month' ? moment.getUTCMonth() : moment.getUTCFullYear();
}

function formattedField(moment: Date, locale: string, field: CalendarField, style: string, timeZone?: string): string {
  const text = dateFormatter(locale, { [field]: style, timeZone }).format(moment);
  // Alone, "2-digit" is a wish that some platforms don't grant.
  const isUnpadded = style === '2-digit' && text.match(DIGITS)?.length === 1;
  return isUnpadded ? text.replace(DIGITS, (digit) => localDigits('0', amountFigures(locale).digits) + digit) : text;
}
