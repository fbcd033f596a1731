/*
 * Fetches one estimate from the rate service within a limit of time and size. The reading races
 * against a promise that fails when the caller cancels or the time is up, and the bytes are
 * decoded and parsed only after the reading has won. However the race ends, the timer and the
 * listener are removed and the exchange is aborted. Failures of the connection, the size and the
 * content become sentences for a person.
 */
import { parseDecimalJson } from '../../ledger/rates/exactRates';
import type { ReferenceQuote } from '../../ledger/types';
import type { cloudFetch } from '../storage/cloudFetch';
import { type ReferenceRequest, referenceRequestUrl } from './referenceRequest';
import { INVALID_ESTIMATE, NO_ESTIMATE, parseReferenceResponse } from './referenceResponse';

export const MAX_RATE_RESPONSE_BYTES = 32_768;

export const LOOKUP_CANCELLED = 'Rate lookup cancelled.';
const LATE = 'The rate source did not respond in time. Your saved entries have not changed.';

interface DownloadOptions {
  readonly fetcher: typeof cloudFetch;
  readonly signal?: AbortSignal | undefined;
  readonly timeoutMs?: number;
  readonly now?: Date;
}

/** Asks the public service for an estimate. It learns the two currencies and the date, and nothing of the wallet. */
export async function downloadReferenceQuote(
  request: ReferenceRequest,
  { fetcher, signal, timeoutMs = 10_000, now = new Date() }: DownloadOptions,
): Promise<ReferenceQuote> {
  // Comes first because it throws for a wrong pair or date, when there is nothing to clean up yet.
  const url = referenceRequestUrl(request, now);
  // An aborted signal doesn't fire its event again, so the listener below would wait in vain.
  if (signal?.aborted) throw new Error(LOOKUP_CANCELLED);
  const exchange = new AbortController();
  let stop: (message: string) => void = () => undefined;
  // The executor runs at once, so `stop` is set before the listener or the timer can call it.
  const stopped = new Promise<never>((_, fail) => {
    stop = (message) => fail(new Error(message));
  });
  const cancel = () => stop(LOOKUP_CANCELLED);
  signal?.addEventListener('abort', cancel);
  const timer = setTimeout(() => stop(LATE), timeoutMs);
  try {
    // The loser may still fail later, but the race has handled that, so it doesn't surface as an
    // unhandled rejection.
    const answer = await Promise.race([stopped, readAnswer(fetcher, url, exchange.signal)]);
    return quoteIn(answer, request, now);
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', cancel);
    exchange.abort(); // ends a connection that is still open
  }
}

async function readAnswer(
  fetcher: DownloadOptions['fetcher'],
  url: string,
  signal: AbortSignal,
): Promise<readonly Uint8Array[]> {
  const { ok, headers, body } = await fetcher(url, {
    method: 'GET',
    headers: { Accept: 'application/json' },
    credentials: 'omit',
    redirect: 'error',
    referrerPolicy: 'no-referrer',
    cache: 'no-store', // a kept answer would outlive "Clear downloaded estimates"
    signal,
  }).catch(notLoaded);
  if (!ok) notLoaded();
  // Without the header the number is 0, and `readChunks` finds out the size.
  if (!body || Number(headers.get('content-length')) > MAX_RATE_RESPONSE_BYTES) throw new Error(INVALID_ESTIMATE);
  const reader = body.getReader();
  signal.addEventListener('abort', () => {
    reader.cancel().catch(() => undefined); // not awaited: it may never settle
  });
  return readChunks(reader);
}

async function readChunks(reader: ReadableStreamDefaultReader<Uint8Array>): Promise<readonly Uint8Array[]> {
  const chunks: Uint8Array[] = [];
  let length = 0;
  while (true) {
    const { done, value } = await reader.read().catch(notLoaded);
    if (done) return chunks;
    length += value.length;
    // Checked before the piece is kept, so no more than the limit is collected.
    if (length > MAX_RATE_RESPONSE_BYTES) throw new Error(INVALID_ESTIMATE);
    chunks.push(value);
  }
}

/** What the client says of a failed connection is no sentence for a person. */
function notLoaded(): never {
  throw new Error('A reference rate could not be loaded. Keep your rate or enter one manually.');
}

function quoteIn(answer: readonly Uint8Array[], request: ReferenceRequest, now: Date): ReferenceQuote {
  const decoder = new TextDecoder('utf-8', { fatal: true });
  try {
    // A character of several bytes may be split between pieces: `stream` holds its beginning back
    // for the next one, and the last call throws if it was never completed.
    const json = answer.map((chunk) => decoder.decode(chunk, { stream: true })).join('') + decoder.decode();
    return parseReferenceResponse(parseDecimalJson(json), request, now);
  } catch {
    throw new Error(NO_ESTIMATE);
  }
}
