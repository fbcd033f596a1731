import { text } from '../../localization/translate';
import { joinedBytes } from '../../platform/joinedBytes';
import { StorageFullError } from '../../platform/storageFull';
import { CloudRequestError, cloudFileTooLarge, DeniedAccountError } from './cloudErrors';
import { type CloudRequest, type CloudResponse, cloudFetch } from './cloudFetch';
import { GOOGLE_DENIED, RECONNECT_GOOGLE } from './googleMessages';
import type { CloudRequestOptions } from './storageTypes';
import { waitWithSignal } from './waitWithSignal';

const CANCELLED = text(
  'Cloud operation cancelled. An upload may already exist; check backup versions before retrying.',
);
export const INTERRUPTED = text(
  'Cloud connection was interrupted. Check your connection and retry. Before uploading again, check backup versions: the upload may already exist.',
);
const TIMED_OUT = text('Google Drive did not respond in time. Check backup versions before retrying an upload.');
export const UNREADABLE = text('The cloud response could not be read safely. Try again.');
const LIMITED = text('Google Drive is limiting requests. Try again later.');
const REFUSED = text('Google Drive could not carry this out. Try again later.');

const FULL = /storageQuotaExceeded|"quotaExceeded"/;
/** Google says so with 403 as well as with 429. */
const TOO_MANY = /"(rateLimitExceeded|userRateLimitExceeded)"/;

/**
 * Sends a request with the token and gives the answer's body, at most `maxBytes` long. `accepted` are statuses of
 * refusals whose bodies the caller reads itself. A cancelled request fails at once, whatever the connection does.
 */
export async function requestCloudBytes(
  url: string,
  accessToken: string,
  maxBytes: number,
  request: CloudRequest = {},
  { signal, timeoutMs }: CloudRequestOptions = {},
  accepted: readonly number[] = [],
): Promise<Uint8Array> {
  const cancelled = () => new CloudRequestError('cancelled', CANCELLED);
  if (signal?.aborted) throw cancelled();
  const own = new AbortController(); // whatever becomes of the request, its connection ends with it
  const headers = { Authorization: `Bearer ${accessToken}`, ...request.headers };
  const sent = { ...request, headers, signal: own.signal, cache: 'no-store' } as const; // a token lies on no disk
  const send = async () => {
    const response = await reached(cloudFetch(url, sent, timeoutMs));
    await assertAnswered(response, accepted, own.signal);
    return bodyBytes(response, maxBytes, own.signal);
  };
  try {
    return await waitWithSignal(send(), signal, cancelled);
  } finally {
    own.abort();
  }
}

export async function requestCloudText(...request: Parameters<typeof requestCloudBytes>): Promise<string> {
  const bytes = await requestCloudBytes(...request);
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes);
  } catch {
    throw new CloudRequestError('provider', UNREADABLE);
  }
}

async function assertAnswered(response: CloudResponse, accepted: readonly number[], signal: AbortSignal) {
  const { ok, status } = response;
  if (status === 401) throw new CloudRequestError('authorization', RECONNECT_GOOGLE);
  const reason = status === 403 ? await refusalText(response, signal) : '';
  if (FULL.test(reason)) throw new StorageFullError('google');
  if (status === 429 || TOO_MANY.test(reason)) throw new CloudRequestError('provider', LIMITED, { isPassing: true });
  if (status === 403) throw new DeniedAccountError('provider', GOOGLE_DENIED);
  if (!ok && !accepted.includes(status)) {
    const kind = status === 404 ? 'missing' : 'provider';
    throw new CloudRequestError(kind, REFUSED, { isPassing: status >= 500 });
  }
}

/** `cloudFetch` gives no more of it than its beginning. */
async function refusalText(response: CloudResponse, signal: AbortSignal): Promise<string> {
  const bytes = await bodyBytes(response, Number.POSITIVE_INFINITY, signal).catch(() => new Uint8Array());
  return new TextDecoder().decode(bytes);
}

async function bodyBytes({ status, headers, body }: CloudResponse, maxBytes: number, signal: AbortSignal) {
  if (Number(headers.get('content-length')) > maxBytes) throw cloudFileTooLarge();
  if (status === 204) return new Uint8Array();
  if (!body) throw new CloudRequestError('provider', UNREADABLE);
  const reader = body.getReader();
  signal.addEventListener('abort', () => reader.cancel().catch(() => undefined));
  const parts: Uint8Array[] = [];
  for (let room = maxBytes; ; ) {
    const { done, value } = await reached(reader.read());
    if (done) return joinedBytes(parts);
    room -= value.length;
    if (room < 0) throw cloudFileTooLarge();
    parts.push(value);
  }
}

/** Whatever a connection fails with, as the failure that the person can act on. */
async function reached<T>(work: Promise<T>): Promise<T> {
  try {
    return await work;
  } catch (cause) {
    const timedOut = (cause as Error | undefined)?.name === 'TimeoutError';
    throw new CloudRequestError(timedOut ? 'timeout' : 'network', timedOut ? TIMED_OUT : INTERRUPTED, { cause });
  }
}
