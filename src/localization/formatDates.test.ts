import { afterEach, expect, test } from 'vitest';
import { formatUiDate, formatUiDecimal, formatUiNumber, formatUiTime } from './formatDates';
import { type DateOrder, type FormattingPreferences, type HourStyle, setNumberPresentation } from './presentation';

const zone = process.env.TZ;
afterEach(() => {
  process.env.TZ = zone;
  setNumberPresentation('');
});

const formats = (locale: string, dateOrder: DateOrder = 'regional', hourStyle: HourStyle = 'auto') =>
  ({ locale, regionMode: 'fixed', numberStyle: 'auto', hourStyle, dateOrder }) satisfies FormattingPreferences;

test.each([
  ['en', formats('en-CA', 'dmy'), { dateStyle: 'medium' }, '6 Sep 2026'],
  ['en', formats('en-US'), { dateStyle: 'medium' }, 'Sep 6 2026'],
  ['en', formats('en-US'), { dateStyle: 'short' }, '09/6/2026'],
  ['en', formats('en-GB'), { dateStyle: 'full' }, 'Sunday, 6 Sept 2026'],
  ['en', formats('ru-KG'), { dateStyle: 'long' }, '2026 6 Sep'],
  ['en', formats('en-GB'), { year: 'numeric', month: '2-digit', day: '2-digit' }, '06 09 2026'],
  ['en', formats('en-GB'), { month: 'long', year: 'numeric' }, 'September 2026'],
  ['en', formats('es-419'), { dateStyle: 'long' }, 'September 6, 2026'],
  ['fr', formats('en-GB'), { dateStyle: 'medium' }, '6 sept. 2026'],
  ['ar', formats('en-LB'), { dateStyle: 'short' }, '٦/٠٩/٢٠٢٦'],
  ['ar', formats('en-AE'), { dateStyle: 'short' }, '٦/٠٩/٢٠٢٦'],
  ['ar', formats('en-LB'), { dateStyle: 'full' }, 'الأحد، ٦ أيلول ٢٠٢٦'],
  ['en', formats('en-TH'), { dateStyle: 'short' }, '6/09/2026'],
  ['en', formats('en-TH'), { month: 'long', year: 'numeric' }, 'September 2026'],
  ['fr', formats('en-IR'), { month: 'short', day: 'numeric' }, '6 sept.'],
  ['fr', formats('en-IR'), { month: 'short', day: 'numeric', hour: '2-digit', hourCycle: 'h23' }, '6 sept., 12 h'],
] as const)('in %s with %j, %j gives %s', (language, preferences, options, text) => {
  expect(formatUiDate('2026-09-06', options, language, preferences)).toBe(text);
});

test('among English words, Arabic digits are held in place on both sides', () => {
  const preferences = { ...formats('en-US', 'mdy', 'h23'), numberStyle: 'arab' } as const;
  const options = { dateStyle: 'medium', timeStyle: 'short', timeZone: 'UTC' } as const;
  const date = formatUiDate('2026-03-20T14:30Z', options, 'en', preferences);
  expect(date.replaceAll('\u200e', '|')).toBe('Mar |٢٠| |٢٠٢٦|, |١٤:٣٠|');
  setNumberPresentation('en-US', 'arab');
  expect(formatUiNumber(-1234.5).replaceAll('\u200e', '|')).toBe('−|١٬٢٣٤٫٥|');
  expect(formatUiDecimal('1.085')).toBe('١٫٠٨٥'); // it fills fields
});

test('a calendar day is the same day in every time zone', () => {
  setNumberPresentation('en-GB');
  for (const place of ['Pacific/Kiritimati', 'Pacific/Pago_Pago', 'Europe/Paris']) {
    process.env.TZ = place;
    expect(formatUiDate('2026-03-29', { dateStyle: 'short', weekday: 'short' })).toBe('Sun, 29/03/2026');
    expect(formatUiDate('2026-03-29', { month: 'long', day: 'numeric' })).toBe('29 March');
  }
});

test('a moment shows its time by the chosen clock', () => {
  const moment = '2026-09-06T14:30:00Z';
  const options = { dateStyle: 'medium', timeStyle: 'short', timeZone: 'UTC' } as const;
  expect(formatUiDate(moment, options, 'en', formats('en-GB', 'regional', 'h23'))).toBe('6 Sept 2026, 14:30');
  expect(formatUiDate(moment, options, 'en', formats('en-GB', 'ymd', 'h12'))).toBe('2026 Sept 6, 02:30 pm');
  setNumberPresentation('en-GB', 'auto', 'h23');
  expect(formatUiTime(9)).toBe('09:00');
});

test('times are those of the place where the device is now', () => {
  const moment = '2026-01-05T12:00:00Z';
  for (const [place, time] of [
    ['Europe/Paris', '13:00'],
    ['Asia/Tokyo', '21:00'],
  ] as const) {
    process.env.TZ = place;
    setNumberPresentation('en-GB', 'auto', 'h23');
    expect([formatUiDate(moment, { timeStyle: 'short' }), formatUiTime(9)]).toEqual([time, '09:00']);
  }
});

test('what is no date is refused', () => {
  for (const value of ['2026-13-45', 'yesterday']) expect(() => formatUiDate(value)).toThrow(RangeError);
});

test('an exact decimal keeps every digit', () => {
  expect(formatUiDecimal('-0.50', 'ar')).toBe('-٠٫٥٠');
  expect(formatUiDecimal('12345678901234567890.123456789', 'fr')).toBe('12345678901234567890,123456789');
  for (const text of ['1.', '.5', '1,5', '1e5', ' 1', '٣']) {
    expect(() => formatUiDecimal(text), text).toThrow('Enter a valid decimal number.');
  }
});

test("a number follows the language's digits unless told otherwise", () => {
  expect(formatUiNumber(1234.5, 'ar')).toBe('١٬٢٣٤٫٥');
  expect(formatUiNumber(0.5, { style: 'percent' }, 'en')).toBe('50%');
  setNumberPresentation('', 'latn');
  expect(formatUiNumber(3, 'ar')).toBe('3');
});
