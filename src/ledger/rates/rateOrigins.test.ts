import { expect, test } from 'vitest';
import { TEST_TIME, testEntry, testWallet } from '../testing/records';
import type { RateOrigin, ReferenceQuote } from '../types';
import {
  admitRateMeaning,
  assertCanonicalWallet,
  cachedRateUse,
  makeRateOrigin,
  validRateOrigin,
  validRateUse,
} from './rateOrigins';
import { MONTHLY_RATE_PROVIDER, providerForPair, RATE_PROVIDER, validReferenceQuote } from './referenceQuotes';

const quote: ReferenceQuote = {
  version: 2,
  provider: RATE_PROVIDER,
  from: 'USD',
  to: 'EUR',
  requestedDate: '2025-03-10',
  effectiveDate: '2025-03-10',
  retrievedAt: '2025-03-10T15:00:00.000Z',
  rate: 0.8,
  rateText: '0.8',
  calculation: 'eur-cross-decimal12-v2',
  fromPerEuro: '1.25',
  toPerEuro: '1',
};
const firstVersion = {
  ...quote,
  version: 1,
  calculation: 'eur-cross-12-significant-v1',
  fromPerEuro: 1.25,
  toPerEuro: 1,
} as const;
const monthly = { ...quote, provider: MONTHLY_RATE_PROVIDER, effectiveDate: '2025-03-01' } as const;
const manual: RateOrigin = makeRateOrigin('USD', 'EUR', '0.9', 'manual', undefined, TEST_TIME);
const foreign = { originalCurrency: 'USD', exchangeRate: 0.9, rateText: '0.9', exchangeRateSource: 'manual' } as const;

test.each<[boolean, string, object]>([
  [true, 'a daily rate', quote],
  [true, 'a monthly rate for the 10th, of the 1st', monthly],
  [false, 'a monthly rate of another day', { ...monthly, effectiveDate: '2025-03-02' }],
  [false, 'a rate that does not follow from the euro rates', { ...quote, rate: 0.81, rateText: '0.81' }],
  [false, 'a euro that is not worth one', { ...quote, toPerEuro: '2', rate: 1.6, rateText: '1.6' }],
  [false, 'a rate from before the euro', { ...quote, effectiveDate: '1999-01-03' }],
  [true, 'a rate that is dated tomorrow, east of us', { ...quote, retrievedAt: '2025-03-09T23:30:00.000Z' }],
  [false, 'a rate from the future', { ...quote, retrievedAt: '2025-03-08T23:30:00.000Z' }],
  [false, 'an unreadable time', { ...quote, retrievedAt: '2025-03-10Tea' }],
  [false, 'a currency without daily rates', { ...quote, from: 'SAR' }],
  [false, 'a list', [quote]],
  [true, 'a quote of the first version', firstVersion],
  [false, 'a quote of the first version with a text for a number', { ...firstVersion, fromPerEuro: '1.25' }],
])('a reference quote is valid: %s for %s', (valid, _, value) => {
  expect(validReferenceQuote(value)).toBe(valid);
});

test('estimates are offered for known pairs only', () => {
  expect(providerForPair('USD', 'JPY')).toBe(RATE_PROVIDER);
  expect(providerForPair('USD', 'SAR')).toBe(MONTHLY_RATE_PROVIDER);
  for (const [from, to] of [
    ['SAR', 'SAR'],
    ['USD', 'MUR'],
  ] as const) {
    expect(() => providerForPair(from, to)).toThrow('Automatic estimates are not available for this pair.');
  }
});

test('an origin tells what kind of rate it is', () => {
  expect(manual.kind).toBe('manual');
  expect(makeRateOrigin('USD', 'EUR', 0.9, 'online').kind).toBe('legacy');
  const reference = makeRateOrigin('USD', 'EUR', '0.80', 'online', quote, TEST_TIME);
  expect(Object.keys(reference)).toEqual(['version', 'kind', 'rateText', 'from', 'to', 'confirmedAt', 'quote']);
  expect(() => makeRateOrigin('USD', 'EUR', '0.81', 'online', quote)).toThrow('Review the rate and its source again.');
  expect(() => makeRateOrigin('USD', 'JPY', '145.22222222222222', 'manual')).toThrow('This rate is outside');
});

test.each<[string, object]>([
  ['a rate with a trailing zero', { ...manual, rateText: '0.90' }],
  ['proof of a typed rate', { ...manual, quote }],
  ['a reference without proof', { ...manual, kind: 'reference' }],
  ['30 February', { ...manual, confirmedAt: '2025-02-30T10:00:00.000Z' }],
  ['an unknown currency', { ...manual, from: 'XYZ' }],
])('an origin is refused for %s', (_, origin) => {
  expect(validRateOrigin(origin)).toBe(false);
});

test.each<[boolean, object]>([
  [true, {}],
  [true, { policyId: 'p', policyRevision: 1 }],
  [false, { retrieval: 'guessed' }],
  [false, { overridePolicy: null }],
  [false, { policyId: 'p'.repeat(513), policyRevision: 1 }],
  [false, { policyId: 'p', policyRevision: 0 }],
])('a use of a rate is valid: %s with %j', (valid, fields) => {
  expect(validRateUse({ origin: manual, retrieval: 'entered', ...fields }, 'USD', 'EUR', 0.9)).toBe(valid);
});

test('the last rate of a pair is offered again for that pair', () => {
  expect(cachedRateUse({ rate: 0.9, timestamp: TEST_TIME }, 'USD', 'EUR')).toMatchObject({
    origin: { kind: 'legacy', rateText: '0.9', confirmedAt: TEST_TIME },
    retrieval: 'last-used',
  });
  expect(cachedRateUse({ rate: 0.9, origin: manual, timestamp: TEST_TIME }, 'GBP', 'EUR')).toBeUndefined();
});

test('a record learns where its rate came from, once', () => {
  const { rateText: _, ...entry } = testEntry(foreign);
  const admitted = admitRateMeaning(entry);
  expect(admitted).toMatchObject({
    rateText: '0.9',
    rateUse: { origin: { kind: 'manual' }, retrieval: 'saved-entry' },
  });
  expect(admitRateMeaning(admitted)).toBe(admitted);
  expect(admitRateMeaning(testEntry({ rateUse: { origin: manual, retrieval: 'entered' } }))).not.toHaveProperty(
    'rateUse',
  );
});

test.each<[string, object]>([
  ['The saved amount needs its original decimal settings.', { baseMinorDigits: undefined }],
  ['The saved rate does not match its exact value.', { rateText: '0.91' }],
  ['Review the rate and its source again.', { rateUse: { origin: manual, retrieval: 'entered' }, rateQuote: quote }],
])('%s', (message, fields) => {
  expect(() => admitRateMeaning(testEntry({ ...foreign, ...fields }))).toThrow(message);
});

test('a written wallet says everything about its amounts', () => {
  const { rateText: _, ...older } = testEntry();
  const of = (entry: typeof older) => testWallet({}, { transactions: [entry] });
  expect(() => assertCanonicalWallet(of(older))).toThrow('This backup needs the complete amount settings.');
  expect(() => assertCanonicalWallet(of(testEntry(foreign)))).toThrow('This backup needs the complete rate history.');
  assertCanonicalWallet(of(testEntry()));
});
