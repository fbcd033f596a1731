/*
 * Checks both ends of a lookup without a network: the address that is asked for, and the estimate
 * made from an answer. Answers are built from small items with sound defaults, so a case names
 * just what is special about it. The sentence of a refusal tells a wrong pair, a wrong date, a
 * missing rate and an invalid answer apart.
 */
import { describe, expect, test } from 'vitest';
import type { DateKey } from '../../ledger/types';
import { referenceRequestUrl } from './referenceRequest';
import { parseReferenceResponse } from './referenceResponse';

const NOW = new Date('2026-03-20T12:00:00');
const WRONG_DATE = 'Choose today or an earlier date for a reference rate.';
const WRONG_PAIR = 'Automatic estimates are not available for this pair. Enter the rate you used.';
const INVALID = 'The rate source returned an invalid estimate. Enter your own rate.';
const MISSING = 'A matching dated estimate is unavailable. Enter your own rate.';

interface Answer {
  readonly quote: string;
  readonly rate: unknown;
  readonly date?: string;
  readonly key?: string;
  readonly excluded?: boolean;
}

/**
 * The fields of `source` come last and so replace the default key and date.
 */
const item = ({ quote, ...source }: Answer) => ({
  base: 'EUR',
  quote,
  providers: [{ key: 'ECB', date: '2026-03-13', ...source }],
});
const request = (from: string, to: string, date: DateKey = '2026-03-13') => ({ from, to, date });
const USD = item({ quote: 'USD', rate: '1.0850' });
const JPY = item({ quote: 'JPY', rate: '162.5' });

// The euro is left out, being the base, and the others are sorted, so USD in AED asks for
// `AED,USD`. The second date is the day of NOW itself, which is still allowed.
test.each([
  ['USD', 'EUR', '2026-03-13', 'base=EUR&quotes=USD&date=2026-03-13&providers=ECB&expand=providers'],
  ['USD', 'AED', '2026-03-20', 'base=EUR&quotes=AED,USD&date=2026-03-20&providers=INFOREURO&expand=providers'],
  ['LBP', 'EUR', '1999-01-01', 'base=EUR&quotes=LBP&date=1999-01-01&providers=INFOREURO&expand=providers'],
] as const)('for %s in %s on %s the service is asked for no more than the rate', (from, to, date, query) => {
  expect(referenceRequestUrl(request(from, to, date), NOW).split('/v2/rates?')[1]).toBe(query);
});

// The pair is checked before the date. 21 March is the day after NOW, 3 January 1999 and 31
// December 1998 come before the first rates of their providers, and 30 February isn't in the
// calendar.
test.each([
  ['EUR', 'EUR', '2026-03-13', WRONG_PAIR],
  ['NOK', 'EUR', '2026-03-13', WRONG_PAIR],
  ['USD', 'EUR', '2026-03-21', WRONG_DATE],
  ['USD', 'EUR', '1999-01-03', WRONG_DATE],
  ['AED', 'EUR', '1998-12-31', WRONG_DATE],
  ['USD', 'EUR', '2026-02-30', WRONG_DATE],
] as const)('nobody is asked for %s in %s on %s', (from, to, date, message) => {
  expect(() => referenceRequestUrl(request(from, to, date), NOW)).toThrow(message);
});

describe('the answer of the service', () => {
  // Both currencies are quoted per euro, so the rate is `toPerEuro / fromPerEuro`: 1 / 1.1, 1.085
  // / 1 and 162.5 / 1.085, here with at most 12 significant digits. The order of the items doesn't
  // matter, and 1.0850 loses its zero.
  test.each([
    [request('USD', 'EUR'), [item({ quote: 'USD', rate: '1.1' })], '0.909090909091', '1.1', '1'],
    [request('EUR', 'USD'), [USD], '1.085', '1', '1.085'],
    [request('USD', 'JPY'), [JPY, USD], '149.769585253', '1.085', '162.5'],
  ])('gives %o a rate that can be checked again', (asked, body, rateText, fromPerEuro, toPerEuro) => {
    expect(parseReferenceResponse(body, asked, NOW)).toMatchObject({ rateText, fromPerEuro, toPerEuro });
  });

  test('for a Saturday is the rate of Friday, with both dates', () => {
    expect(parseReferenceResponse([USD], request('USD', 'EUR', '2026-03-14'), NOW)).toMatchObject({
      requestedDate: '2026-03-14',
      effectiveDate: '2026-03-13',
      retrievedAt: NOW.toISOString(),
    });
  });

  // USD in JPY needs one rate for each, of the same day. Where one is lacking or the days differ,
  // the estimate is missing; an item too many or of the wrong kind makes the answer invalid.
  test.each([
    ['no list', { rates: [USD] }, INVALID],
    ['an empty list', [], MISSING],
    ['one currency of two', [USD], MISSING],
    ['rates of two days', [USD, item({ quote: 'JPY', rate: '162.5', date: '2026-03-12' })], MISSING],
    ['a currency twice', [USD, JPY, USD], INVALID],
    ['a currency that nobody asked for', [USD, JPY, item({ quote: 'GBP', rate: '0.8' })], INVALID],
    ['two providers', [{ ...USD, providers: [...USD.providers, ...USD.providers] }, JPY], INVALID],
    ['another provider', [item({ quote: 'USD', rate: '1', key: 'FED' }), JPY], INVALID],
    ['an excluded rate', [item({ quote: 'USD', rate: '1', excluded: true }), JPY], INVALID],
    ['a rate of the day after', [item({ quote: 'USD', rate: '1', date: '2026-03-14' }), JPY], INVALID],
    ['a rate of zero', [item({ quote: 'USD', rate: '0' }), JPY], 'Enter a rate greater than zero.'],
    ['a rate in a list', [item({ quote: 'USD', rate: ['1'] }), JPY], INVALID],
    ['nothing in its place', [null, JPY], INVALID],
  ])('is refused with %s', (_, body, message) => {
    expect(() => parseReferenceResponse(body, request('USD', 'JPY'), NOW)).toThrow(message);
  });

  test('of the monthly provider counts for its own month only', () => {
    // The request is for 17 March: a rate dated 1 March is of that month and gives 1 / 4.015,
    // while one of 1 February is refused.
    const parse = (date: string) => {
      const body = [item({ quote: 'AED', rate: '4.015', key: 'INFOREURO', date })];
      return parseReferenceResponse(body, request('AED', 'EUR', '2025-03-17'), NOW);
    };
    expect(parse('2025-03-01')).toMatchObject({ rateText: '0.249066002491', effectiveDate: '2025-03-01' });
    expect(() => parse('2025-02-01')).toThrow(INVALID);
  });
});
