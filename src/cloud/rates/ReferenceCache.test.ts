/*
 * Runs the cache against a file kept in memory, so that a test can plant a text, break the disk
 * and read back what was written. Estimates go in through `put` or straight into the text, and
 * come out through `get`, which reads that text again before it looks for a match. The real
 * response parser makes them, since the cache refuses what doesn't pass its checks. File and cache
 * start empty for each test.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import type { DateKey, ReferenceQuote } from '../../ledger/types';
import { MAX_RATE_CACHE_CHARACTERS, ReferenceCache } from './ReferenceCache';
import { parseReferenceResponse } from './referenceResponse';

/** A file, or one that can't be used. */
const file = {
  text: undefined as string | undefined,
  broken: false,
  // Being async, it rejects instead of throwing at the call, and only a rejection reaches the
  // cache's `catch`.
  async read() {
    if (this.broken) throw new Error('The disk is gone.');
    return this.text;
  },
  async write(text: string) {
    if (this.broken) throw new Error('The disk is gone.');
    this.text = text;
  },
  async clear() {
    if (this.broken) throw new Error('The disk is gone.');
    this.text = undefined;
  },
};
let cache: ReferenceCache;
beforeEach(() => {
  Object.assign(file, { text: undefined, broken: false });
  cache = new ReferenceCache(file);
});

const request = (date: DateKey) => ({ from: 'USD', to: 'EUR', date });

function quote(date: DateKey, retrievedAt: Date, rate = '1.1'): ReferenceQuote {
  const source = { key: 'ECB', date, rate };
  return parseReferenceResponse([{ base: 'EUR', quote: 'USD', providers: [source] }], request(date), retrievedAt);
}

const stored = () => JSON.parse(file.text ?? '{"quotes":[]}').quotes.map((kept: ReferenceQuote) => kept.requestedDate);

// An estimate retrieved 7 days or more after its date lasts until it is 366 days old: from 18
// March 2026, 18 March 2027 is 365 days and counts, the 19th is 366 and doesn't. One retrieved
// sooner ends with its day, so ten minutes across midnight are enough. An hour back exceeds the
// tolerance of one minute.
test.each([
  ['within its day', '2026-03-10', '2026-03-10T12:00', '2026-03-10T23:59', true],
  ['after midnight, when a better one may be out', '2026-03-10', '2026-03-10T23:50', '2026-03-11T00:00', false],
  ['a year later, although it was asked for on its day', '2026-03-10', '2026-03-10T12:00', '2027-03-10T12:00', false],
  ['long after it was asked for a week later', '2026-03-10', '2026-03-18T12:00', '2027-03-18T12:00', true],
  ['a year and a day after it was asked for', '2026-03-10', '2026-03-18T12:00', '2027-03-19T12:00', false],
  ['when the clock was set back by an hour', '2026-03-10', '2026-03-18T12:00', '2026-03-18T11:00', false],
] as const)('an estimate counts %s: %s, retrieved %s, wanted %s: %s', async (_, date, retrieved, wanted, counts) => {
  await cache.put(quote(date, new Date(retrieved)), new Date(retrieved));
  const found = await cache.get(request(date), new Date(wanted));
  expect(found?.requestedDate).toBe(counts ? date : undefined);
});

describe('on 20 March', () => {
  const now = new Date('2026-03-20T12:00');
  const asked = request('2026-03-01');

  test('a new estimate takes the place of the old one, in front', async () => {
    await cache.put(quote('2026-03-01', now), now);
    await cache.put(quote('2026-03-02', now), now);
    await cache.put(quote('2026-03-01', now, '1.2'), now);
    expect(stored()).toEqual(['2026-03-01', '2026-03-02']);
    // A second cache has no memory of the first, so the new rate must come from the file.
    await expect(new ReferenceCache(file).get(asked, now)).resolves.toMatchObject({ fromPerEuro: '1.2' });
  });

  test('the 257th estimate drives out the first', async () => {
    const days = Array.from({ length: 256 }, (_, day) =>
      new Date(Date.UTC(2025, 0, 1 + day)).toISOString().slice(0, 10),
    );
    // 256 days from 1 January 2025 end on 13 September, so the list is full and doesn't hold the
    // date that is added.
    file.text = JSON.stringify({ version: 1, quotes: days.map((day) => quote(day as DateKey, now)) });
    await cache.put(quote('2026-03-01', now), now);
    expect(stored()).toEqual(['2026-03-01', ...days.slice(0, -1)]);
  });

  const whole = (quotes: readonly object[], version = 1) => JSON.stringify({ version, quotes });
  // Padding with spaces leaves valid JSON, so that text is refused for its length alone.
  test.each([
    ['text that is cut off', whole([quote('2026-03-01', now)]).slice(0, -1)],
    ['another version', whole([quote('2026-03-01', now)], 2)],
    ['too many estimates', whole(Array.from({ length: 257 }, () => quote('2026-03-01', now)))],
    ['too long a text', whole([quote('2026-03-01', now)]).padEnd(MAX_RATE_CACHE_CHARACTERS + 1)],
  ])('a file with %s is removed', async (_, text) => {
    file.text = text;
    await expect(cache.get(asked, now)).resolves.toBeUndefined();
    expect(file.text).toBeUndefined();
  });

  test('a file loses what is no estimate, and keeps the rest', async () => {
    // The text no longer agrees with the 1.1 dollars per euro beside it.
    const changed = { ...quote('2026-03-01', now), rateText: '2' };
    file.text = whole([null as never, changed, quote('2026-03-02', now)]);
    await expect(cache.get(asked, now)).resolves.toBeUndefined();
    // One of three is left, and a list that got shorter is written back during the lookup.
    expect(stored()).toEqual(['2026-03-02']);
  });

  test('memory stands in for a file that the system took, until the next estimate writes it anew', async () => {
    await cache.put(quote('2026-03-01', now), now);
    file.text = undefined;
    await expect(cache.get(asked, now)).resolves.toBeDefined();
    await cache.put(quote('2026-03-02', now), now);
    expect(stored()).toEqual(['2026-03-02', '2026-03-01']);
  });

  test('nothing comes back after it was cleared, even when the file could not be', async () => {
    await cache.put(quote('2026-03-01', now), now);
    // Not awaited, so the lookup is queued while the clearing may still be under way.
    const clearing = cache.clear();
    await expect(cache.get(asked, now)).resolves.toBeUndefined();
    await clearing;
    await cache.put(quote('2026-03-02', now), now);
    expect(stored()).toEqual(['2026-03-02']);

    file.broken = true;
    // Memory is emptied before the file is tried, so the failure is reported and the lookup, which
    // can't read either, finds nothing.
    await expect(cache.clear()).rejects.toThrow('The disk is gone.');
    await expect(cache.get(request('2026-03-02'), now)).resolves.toBeUndefined();
  });

  test('an estimate that was tampered with is not kept', async () => {
    const changed = { ...quote('2026-03-01', now), rate: 2 };
    await expect(cache.put(changed, now)).rejects.toThrow('The rate source returned an invalid estimate.');
  });
});
