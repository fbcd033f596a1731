/** Where a rate came from, how it was obtained, and whether a money record says so consistently. */
import { isSupportedFiatCurrency, validMinorDigits } from '../../localization/currencies';
import { ListMemory } from '../listMemory';
import { optionalRecordField, recordRevision, recordTimestamp } from '../recordFields';
import type {
  CachedRate,
  ExchangeRateSource,
  MoneyRecord,
  RateOrigin,
  RateRetrieval,
  RateUse,
  ReferenceQuote,
  Timestamp,
  Transaction,
  Wallet,
} from '../types';
import { canonicalRate, canonicalRateOf, isCanonicalRate, recordableRate } from './exactRates';
import { quoteMatchesMoney } from './referenceQuotes';

const RETRIEVALS: readonly unknown[] = [
  'entered',
  'network',
  'public-cache',
  'last-used',
  'saved-policy',
  'saved-entry',
] satisfies RateRetrieval[];

/** Records whose digits and rate are complete and agree. Records never change, so they stay so. */
const admitted = new WeakSet<MoneyRecord>();
const canonicalEntries = new ListMemory<Transaction, true>();

export function makeRateOrigin(
  from: string,
  to: string,
  rate: string | number,
  source: ExchangeRateSource,
  quote?: ReferenceQuote,
  confirmedAt: Timestamp = new Date().toISOString(),
): RateOrigin {
  const kind = quote ? 'reference' : source === 'online' || source === 'cached' ? 'legacy' : 'manual';
  // The order of the fields is part of the stored form.
  const origin: RateOrigin = {
    version: 1,
    kind,
    rateText: recordableRate(rate),
    from,
    to,
    confirmedAt,
    ...(quote && { quote }),
  };
  if (!validRateOrigin(origin)) throw new Error('Review the rate and its source again.');
  return origin;
}

/** An expectation that is left out is not compared. */
export function validRateOrigin(
  value: unknown,
  from?: string,
  to?: string,
  rate?: string | number,
): value is RateOrigin {
  if (typeof value !== 'object' || value === null) return false;
  const origin = value as RateOrigin;
  return (
    origin.version === 1 &&
    isSupportedFiatCurrency(origin.from) &&
    isSupportedFiatCurrency(origin.to) &&
    (!from || origin.from === from) &&
    (!to || origin.to === to) &&
    isCanonicalRate(origin.rateText) &&
    (!rate || origin.rateText === rate || origin.rateText === canonicalRateOf(rate)) &&
    recordTimestamp(origin.confirmedAt) &&
    validProof(origin)
  );
}

export function validRateUse(value: unknown, from?: string, to?: string, rate?: string | number): value is RateUse {
  if (typeof value !== 'object' || value === null) return false;
  const use = value as RateUse;
  return (
    validRateOrigin(use.origin, from, to, rate) &&
    RETRIEVALS.includes(use.retrieval) &&
    optionalRecordField(use.overridePolicy, validPolicyMark) &&
    (use.policyId === undefined || validPolicyMark({ id: use.policyId, revision: use.policyRevision }))
  );
}

/** The use of a pair's last rate, or nothing when it can no longer be trusted. */
export function cachedRateUse(cached: CachedRate | undefined, from: string, to: string): RateUse | undefined {
  if (!cached) return undefined;
  try {
    const origin = cached.origin ?? makeRateOrigin(from, to, cached.rate, 'cached', undefined, cached.timestamp);
    const rate = canonicalRate(cached.rateText ?? cached.rate);
    return validRateOrigin(origin, from, to, rate) ? { origin, retrieval: 'last-used' } : undefined;
  } catch {
    return undefined;
  }
}

/** The record itself, or a copy that says exactly which rate it used and where that came from. */
export function admitRateMeaning<T extends MoneyRecord>(record: T): T {
  if (admitted.has(record)) return record;
  const { originalCurrency, baseCurrency, rateUse: stored, rateQuote } = record;
  if (!validMinorDigits(record.baseMinorDigits) || !validMinorDigits(record.originalMinorDigits)) {
    throw new Error('The saved amount needs its original decimal settings.');
  }
  const rateText = canonicalRate(record.rateText ?? record.exchangeRate);
  if (Number(rateText) !== record.exchangeRate) throw new Error('The saved rate does not match its exact value.');
  const rateUse = originalCurrency === baseCurrency ? undefined : (stored ?? savedRateUse(record, rateText));
  if (
    (stored && !sameQuote(stored.origin?.quote, rateQuote)) ||
    (rateUse && !validRateUse(rateUse, originalCurrency, baseCurrency, rateText))
  ) {
    throw new Error('Review the rate and its source again.');
  }
  const result = rateText === record.rateText && rateUse === stored ? record : withRate(record, rateText, rateUse);
  admitted.add(result);
  return result;
}

/** Quotes are compared as they are stored, in the order of their fields. */
export function sameQuote(first: ReferenceQuote | undefined, second: ReferenceQuote | undefined): boolean {
  return first === second || JSON.stringify(first) === JSON.stringify(second);
}

/** Every money record of the wallet says its digits, its exact rate and, for a foreign amount, the rate's history. */
export function assertCanonicalWallet(wallet: Wallet): void {
  const entries = wallet.transactions;
  (canonicalEntries.recall(entries)?.added ?? entries).forEach(assertCanonicalRecord);
  canonicalEntries.keep(entries, true);
  for (const rule of wallet.recurringEntries) {
    assertCanonicalRecord(rule);
    rule.priceChanges?.forEach(assertCanonicalRecord);
  }
}

function assertCanonicalRecord(record: MoneyRecord): void {
  if (admitted.has(record)) return;
  if (
    record.rateText === undefined ||
    record.baseMinorDigits === undefined ||
    record.originalMinorDigits === undefined
  ) {
    throw new Error('This backup needs the complete amount settings.');
  }
  if (record.originalCurrency !== record.baseCurrency && !record.rateUse) {
    throw new Error('This backup needs the complete rate history.');
  }
  admitRateMeaning(record);
}

/** A rate kept from before origins existed: what the record itself knows about it. */
export function savedRateUse(record: MoneyRecord, rateText: string): RateUse {
  const { originalCurrency, baseCurrency, exchangeRateSource, rateQuote, exchangeRateTimestamp } = record;
  return {
    origin: makeRateOrigin(
      originalCurrency,
      baseCurrency,
      rateText,
      exchangeRateSource,
      rateQuote,
      exchangeRateTimestamp,
    ),
    retrieval: 'saved-entry',
  };
}

function withRate<T extends MoneyRecord>(record: T, rateText: string, rateUse: RateUse | undefined): T {
  if (rateUse) return { ...record, rateText, rateUse };
  const { rateUse: _, ...rest } = record;
  return { ...rest, rateText } as T;
}

function validProof({ kind, quote, from, to, rateText }: RateOrigin): boolean {
  if (kind !== 'reference') return (kind === 'manual' || kind === 'legacy') && quote === undefined;
  return quoteMatchesMoney(quote, from, to, Number(rateText)) && quote.rateText === rateText;
}

function validPolicyMark(value: unknown): boolean {
  if (typeof value !== 'object' || value === null) return false;
  const { id, revision } = value as { id?: unknown; revision?: unknown };
  return typeof id === 'string' && id.length >= 1 && id.length <= 512 && recordRevision(revision);
}
