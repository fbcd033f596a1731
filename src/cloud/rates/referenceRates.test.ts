/*
 * Sends whole lookups through the app's own cache and store, with the global fetch replaced by
 * that of a test server that counts requests. The cache belongs to the module and outlives a test,
 * so the second test clears it before its lookup.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { dateKey } from '../../ledger/dates';
import { startRatesServer } from '../testing/startRatesServer';
import { clearReferenceCache, publicRateStore, referenceQuote } from './referenceRates';

/**
 * A lookup takes the time from the real clock, so the date has to be today's as well.
 */
const date = dateKey(new Date());
const LUNCH = { from: 'USD', to: 'EUR', date };
const wanted = () => new AbortController().signal;

async function standIn() {
  const source = { key: 'ECB', date, rate: 1.1 };
  const answer = JSON.stringify([{ base: 'EUR', quote: 'USD', providers: [source] }]);
  const server = await startRatesServer((_, response) => response.end(answer));
  vi.stubGlobal('fetch', server.fetch);
  return server;
}
afterEach(() => {
  vi.unstubAllGlobals();
});

test('an estimate is downloaded once, and again after it was cleared', async () => {
  const server = await standIn();
  await expect(referenceQuote(LUNCH, wanted())).resolves.toMatchObject({ cached: false });
  await expect(referenceQuote(LUNCH, wanted())).resolves.toMatchObject({ cached: true, quote: { from: 'USD' } });
  expect(server.requests()).toBe(1);
  await clearReferenceCache();
  await expect(publicRateStore.read()).resolves.toBeUndefined();
  await expect(referenceQuote(LUNCH, wanted())).resolves.toMatchObject({ cached: false });
  expect(server.requests()).toBe(2);
});

test('a lookup that nobody wants any more leaves no trace', async () => {
  const server = await standIn();
  await clearReferenceCache();
  const lookup = new AbortController();
  const quote = referenceQuote(LUNCH, lookup.signal);
  // The lookup is still waiting for the cache here, and the check after that wait stops it before
  // a request is made.
  lookup.abort();
  await expect(quote).rejects.toThrow('Rate lookup cancelled.');
  await expect(publicRateStore.read()).resolves.toBeUndefined();
  expect(server.requests()).toBe(0);
});
