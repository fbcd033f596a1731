import { afterEach, expect, test, vi } from 'vitest';
import { requestCloudBytes, requestCloudText } from './requestCloud';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

function answerWith(body: BodyInit | null, init?: ResponseInit) {
  const fetch = vi.fn(async (_url: string, _request: RequestInit) => new Response(body, init));
  vi.stubGlobal('fetch', fetch);
  return fetch;
}

test('the token goes along, unless the caller has an authorization of its own, and no answer is kept', async () => {
  const fetch = answerWith('answer');
  expect(await requestCloudText('/files', 'token', 100)).toBe('answer');
  await requestCloudText('/token', '', 100, { method: 'POST', headers: { Authorization: '' } });
  expect(fetch.mock.calls.map(([, { headers, cache }]) => [headers, cache])).toEqual([
    [{ Authorization: 'Bearer token' }, 'no-store'],
    [{ Authorization: '' }, 'no-store'],
  ]);
});

test.each<[number, string, object]>([
  [401, '', { kind: 'authorization' }],
  [403, '{"reason": "storageQuotaExceeded"}', { name: 'StorageFullError', place: 'google' }],
  [403, '{"reason": "quotaExceeded"}', { name: 'StorageFullError', place: 'google' }],
  [403, '{"reason": "dailyquotaExceeded"}', { kind: 'provider', message: expect.stringContaining('denied') }],
  [403, '{"reason": "rateLimitExceeded"}', { message: expect.stringContaining('limiting'), isPassing: true }],
  [403, '{"reason": "userRateLimitExceeded"}', { message: expect.stringContaining('limiting'), isPassing: true }],
  [429, '', { kind: 'provider', message: expect.stringContaining('limiting'), isPassing: true }],
  [400, '', { kind: 'provider', message: expect.stringContaining('could not carry this out'), isPassing: false }],
  [503, '', { kind: 'provider', message: expect.stringContaining('could not carry this out'), isPassing: true }],
  [404, '', { kind: 'missing', message: expect.stringContaining('could not carry this out') }],
  [200, 'x'.repeat(101), { kind: 'size' }],
  [200, '', { kind: 'size' }],
])('status %i with "%.40s" fails as %o', async (status, body, error) => {
  answerWith(body, { status, headers: status === 200 && !body ? { 'Content-Length': '101' } : {} });
  await expect(requestCloudBytes('/files', 'token', 100)).rejects.toMatchObject(error);
});

test('a refusal that the caller reads itself, an answer of the greatest length and none at all come back', async () => {
  answerWith('{"error": 1}', { status: 400 });
  expect(await requestCloudText('/token', '', 100, {}, {}, [400])).toBe('{"error": 1}');
  answerWith('x'.repeat(100));
  expect(await requestCloudBytes('/files', 'token', 100)).toHaveLength(100);
  answerWith(null, { status: 204 });
  expect(await requestCloudBytes('/files', 'token', 100)).toHaveLength(0);
});

test('text that is none and a connection that breaks are told apart', async () => {
  answerWith(new Uint8Array([0xff]));
  await expect(requestCloudText('/files', 'token', 100)).rejects.toMatchObject({ kind: 'provider' });
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')));
  await expect(requestCloudText('/files', 'token', 100)).rejects.toMatchObject({ kind: 'network' });
});

test('a cancelled request fails at once, even if the connection takes no notice', async () => {
  const cancelBody = vi.fn();
  const stream = new ReadableStream({ pull: () => new Promise(() => undefined), cancel: cancelBody });
  const fetch = answerWith(stream);
  const cancellation = new AbortController();
  const request = requestCloudBytes('/files', 'token', 100, {}, { signal: cancellation.signal });
  await vi.waitFor(() => expect(fetch).toHaveBeenCalledOnce());
  await new Promise((resolve) => setTimeout(resolve));
  cancellation.abort();
  await expect(request).rejects.toMatchObject({ kind: 'cancelled' });
  await vi.waitFor(() => expect(cancelBody).toHaveBeenCalledOnce());
  const options = { signal: cancellation.signal };
  await expect(requestCloudBytes('/files', 'token', 100, {}, options)).rejects.toMatchObject({ kind: 'cancelled' });
  expect(fetch).toHaveBeenCalledOnce();
});

test('an answer that never comes ends after the given time, and the connection with it', async () => {
  vi.useFakeTimers();
  const fetch = vi.fn((_url: string, _request: RequestInit) => new Promise(() => undefined));
  vi.stubGlobal('fetch', fetch);
  const failure = expect(requestCloudBytes('/files', 'token', 100, {}, { timeoutMs: 5000 })).rejects.toMatchObject({
    kind: 'timeout',
  });
  await vi.advanceTimersByTimeAsync(5000);
  await failure;
  expect(fetch.mock.calls[0]?.[1].signal?.aborted).toBe(true);
});
