import { dateKey } from '../../ledger/dates';
import { providerForPair, validReferenceQuote } from '../../ledger/rates/referenceQuotes';
import { isRecord } from '../../ledger/recordFields';
import type { ReferenceQuote } from '../../ledger/types';
import type { CacheFile } from '../../platform/cacheFileContract';
import { WriteCoordinator } from '../../vault/writeQueue';
import type { ReferenceRequest } from './referenceRequest';
import { INVALID_ESTIMATE } from './referenceResponse';

export const MAX_CACHED_QUOTES = 256;
export const MAX_RATE_CACHE_CHARACTERS = 262_144;

const DAY_MS = 86_400_000;
const MAX_AGE_MS = 366 * DAY_MS;
/** A clock may have been set back a little. */
const CLOCK_TOLERANCE_MS = 60_000;
/** For so long a better rate may still be published for a day. */
const SETTLED_MS = 7 * DAY_MS;

/** Estimates that were downloaded, newest first. The file is the truth, and memory stands in while it can't be read. */
export class ReferenceCache {
  private quotes: readonly ReferenceQuote[] = [];
  private readonly queue = new WriteCoordinator();

  constructor(private readonly store: CacheFile) {}

  /** Nothing, too, for an estimate that may have been replaced since. */
  get(request: ReferenceRequest, now = new Date()): Promise<ReferenceQuote | undefined> {
    return this.queue.enqueue(async () => {
      await this.load(now);
      const quote = this.quotes.find((known) => answers(known, request));
      return quote && !isStale(quote, now) ? quote : undefined;
    });
  }

  async put(quote: ReferenceQuote, now = new Date()): Promise<void> {
    if (!isCurrent(quote)) throw new Error(INVALID_ESTIMATE);
    const request = { from: quote.from, to: quote.to, date: quote.requestedDate };
    await this.queue.enqueue(async () => {
      await this.load(now);
      const others = this.quotes.filter((known) => !answers(known, request));
      this.quotes = [quote, ...others].slice(0, MAX_CACHED_QUOTES);
      await this.save();
    });
  }

  /** Empties memory, too, which the next estimate would otherwise write back. */
  clear(): Promise<void> {
    return this.queue.enqueue(async () => {
      this.quotes = [];
      await this.store.clear();
    });
  }

  private async load(now: Date): Promise<void> {
    const text = await this.store.read().catch(() => undefined);
    if (!text) return;
    const stored = storedQuotes(text);
    this.quotes = stored?.filter(isCurrent).filter((quote) => isFresh(quote, now)) ?? [];
    if (!stored) await this.store.clear().catch(() => undefined);
    else if (this.quotes.length < stored.length) await this.save();
  }

  /** What can't be written is downloaded again one day. */
  private async save(): Promise<void> {
    const text = JSON.stringify({ version: 1, quotes: this.quotes });
    if (text.length <= MAX_RATE_CACHE_CHARACTERS) await this.store.write(text).catch(() => undefined);
  }
}

/** The list in a file that is whole. Its items are not checked. */
function storedQuotes(text: string): readonly unknown[] | undefined {
  if (text.length > MAX_RATE_CACHE_CHARACTERS) return undefined;
  try {
    const file: unknown = JSON.parse(text);
    if (!isRecord(file) || file.version !== 1 || !Array.isArray(file.quotes)) return undefined;
    return file.quotes.length <= MAX_CACHED_QUOTES ? file.quotes : undefined;
  } catch {
    return undefined;
  }
}

/** Valid, and from the provider that the pair has today. */
function isCurrent(quote: unknown): quote is ReferenceQuote {
  return validReferenceQuote(quote) && quote.provider === providerForPair(quote.from, quote.to);
}

function isFresh({ retrievedAt }: ReferenceQuote, now: Date): boolean {
  const age = now.getTime() - Date.parse(retrievedAt);
  return age >= -CLOCK_TOLERANCE_MS && age < MAX_AGE_MS;
}

function answers(quote: ReferenceQuote, { from, to, date }: ReferenceRequest): boolean {
  return quote.from === from && quote.to === to && quote.requestedDate === date;
}

/** A rate that was asked for on its day, or soon after, may be the one of a day before. It is good for that day only. */
function isStale({ requestedDate, retrievedAt }: ReferenceQuote, now: Date): boolean {
  const retrieved = new Date(retrievedAt);
  if (retrieved.getTime() - Date.parse(requestedDate) >= SETTLED_MS) return false;
  return now.getTime() - retrieved.getTime() >= DAY_MS || dateKey(retrieved) !== dateKey(now);
}
