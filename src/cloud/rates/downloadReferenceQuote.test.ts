/*
 * Downloads estimates over HTTP from a server that answers as the test tells it, and checks the
 * sentence that a failed lookup ends with. Size, time and cancelling are tried apart, and the
 * count of requests shows that a failure isn't tried again. The last test replaces the server by a
 * stream, for a body whose cancelling never settles.
 */
import type { RequestListener } from 'node:http';
import { expect, test } from 'vitest';
import { startRatesServer } from '../testing/startRatesServer';
import { downloadReferenceQuote, MAX_RATE_RESPONSE_BYTES } from './downloadReferenceQuote';

const LUNCH = { from: 'USD', to: 'EUR', date: '2026-03-13' } as const;
const ANSWER = JSON.stringify([
  { base: 'EUR', quote: 'USD', providers: [{ key: 'ECB', date: '2026-03-13', rate: 1.1 }] },
]);
const NOT_LOADED = 'A reference rate could not be loaded. Keep your rate or enter one manually.';
const INVALID = 'The rate source returned an invalid estimate. Enter your own rate.';
const MISSING = 'A matching dated estimate is unavailable. Enter your own rate.';
const LATE = 'The rate source did not respond in time. Your saved entries have not changed.';
const CANCELLED = 'Rate lookup cancelled.';

/** An answer in parts announces no length. */
const inParts: (body: string | Buffer) => RequestListener = (body) => (_, response) => {
  response.write(body.slice(0, 100));
  setTimeout(() => response.end(body.slice(100)), 10);
};

test('an estimate may arrive in parts', async () => {
  // Spaces after the JSON fill it to exactly 32,768 bytes, the most that is accepted.
  const server = await startRatesServer(inParts(ANSWER.padEnd(MAX_RATE_RESPONSE_BYTES)));
  const now = new Date('2026-03-13T12:00:00Z');
  const quote = await downloadReferenceQuote(LUNCH, { fetcher: server.fetch, now });
  expect(quote).toMatchObject({ rateText: '0.909090909091', retrievedAt: now.toISOString() });
});

// An answer sent in one go announces its length and is refused by the header; one in parts is
// refused while its bytes are counted. The parser's own complaints don't come through: a wrong
// currency reads the same as broken JSON or a byte that UTF-8 doesn't allow.
test.each<[string, string, RequestListener]>([
  ['an error', NOT_LOADED, (_, response) => response.writeHead(503).end(ANSWER)],
  ['a redirect', NOT_LOADED, (_, response) => response.writeHead(302, { Location: '/elsewhere' }).end()],
  ['a broken connection', NOT_LOADED, (_, response) => response.write('[', () => response.destroy())],
  ['too long an answer', INVALID, (_, response) => response.end(ANSWER.padEnd(MAX_RATE_RESPONSE_BYTES + 1))],
  ['too long an answer in parts', INVALID, inParts(ANSWER.padEnd(MAX_RATE_RESPONSE_BYTES + 1))],
  ['half an answer', MISSING, inParts(ANSWER.slice(0, -1))],
  ['no text', MISSING, inParts(Buffer.from([0x5b, 0xff, 0x5d]))],
  ['other rates', MISSING, inParts(ANSWER.replace('USD', 'GBP'))],
])('%s ends the lookup with a sentence', async (_, message, answer) => {
  const server = await startRatesServer(answer);
  await expect(downloadReferenceQuote(LUNCH, { fetcher: server.fetch })).rejects.toThrow(message);
  expect(server.requests()).toBe(1);
});

test('a lookup ends when nobody answers, and when nobody wants it any more', async () => {
  // Settles when the server sees the connection close, which shows that a late lookup doesn't
  // leave it open.
  const closed = Promise.withResolvers<void>();
  const server = await startRatesServer((_, response) => {
    response.write('['); // and no more
    response.on('close', closed.resolve);
  });
  await expect(downloadReferenceQuote(LUNCH, { fetcher: server.fetch, timeoutMs: 1000 })).rejects.toThrow(LATE);
  await closed.promise;

  const wanted = new AbortController();
  const lookup = downloadReferenceQuote(LUNCH, { fetcher: server.fetch, signal: wanted.signal });
  const cancelled = expect(lookup).rejects.toThrow(CANCELLED);
  // Without the wait, the lookup could be cancelled before its request arrived.
  await expect.poll(server.requests).toBe(2);
  wanted.abort();
  await cancelled;
  // A signal that is aborted already ends the lookup ahead of the fetch, so the count stays at 2.
  await expect(downloadReferenceQuote(LUNCH, { fetcher: server.fetch, signal: wanted.signal })).rejects.toThrow(
    CANCELLED,
  );
  expect(server.requests()).toBe(2);
});

test('a stream that never ends its cancelling holds nothing up', async () => {
  const body = new ReadableStream<Uint8Array<ArrayBuffer>>({
    // The first piece just fits, and the second makes 65,536 bytes.
    pull: (controller) => controller.enqueue(new Uint8Array(MAX_RATE_RESPONSE_BYTES)),
    cancel: () => new Promise(() => undefined),
  });
  const fetcher = async () => new Response(body);
  await expect(downloadReferenceQuote(LUNCH, { fetcher })).rejects.toThrow(INVALID);
});
