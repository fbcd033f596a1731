import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { cloudFetch } from './cloudFetch';

const MINUTE = 60_000;
const never = new Promise<never>(() => undefined);

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** What became of the work after so long. */
async function outcome(work: Promise<unknown>, afterMs: number): Promise<string> {
  let state = 'under way';
  work.then(
    () => (state = 'done'),
    (error: Error) => (state = error.name),
  );
  await vi.advanceTimersByTimeAsync(afterMs);
  return state;
}

test('a request that stands still for a minute has failed, and a large upload gets the time of a slow line', async () => {
  vi.stubGlobal('fetch', () => never);
  const photo = { method: 'POST', body: new Uint8Array(100 * 1024 * 1024) };
  expect(await outcome(cloudFetch('/rates'), MINUTE - 1)).toBe('under way');
  expect(await outcome(cloudFetch('/rates'), MINUTE)).toBe('TimeoutError');
  expect(await outcome(cloudFetch('/backup', photo), 50 * MINUTE)).toBe('under way');
  expect(await outcome(cloudFetch('/backup', photo), 60 * MINUTE)).toBe('TimeoutError');
});

test('a slow answer may take as long as it likes, as long as it goes on', async () => {
  let parts = 0;
  const slowly = async (controller: ReadableStreamDefaultController) => {
    parts += 1;
    await new Promise((resolve) => setTimeout(resolve, parts < 10 ? MINUTE - 1 : 2 * MINUTE));
    controller.enqueue(new Uint8Array(10));
  };
  vi.stubGlobal('fetch', async () => new Response(new ReadableStream({ pull: slowly }, { highWaterMark: 0 })));
  const reader = (await cloudFetch('/backup')).body?.getReader();
  for (let part = 1; part < 10; part += 1) expect(await outcome(reader?.read() ?? never, MINUTE)).toBe('done');
  expect(await outcome(reader?.read() ?? never, MINUTE)).toBe('TimeoutError');
});

test.each([
  [403, 64 * 1024],
  [200, 100_000],
])('of an answer with status %i, %i bytes are read', async (status, length) => {
  vi.stubGlobal('fetch', async () => new Response(new Uint8Array(100_000), { status }));
  const { body, ok } = await cloudFetch('/backup');
  expect(ok).toBe(status === 200);
  expect(await new Response(body).bytes()).toHaveLength(length);
});
