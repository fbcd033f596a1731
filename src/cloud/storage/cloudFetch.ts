import { httpFetch } from '../../platform/http';

export interface CloudRequest extends RequestInit {
  readonly body?: string | Uint8Array<ArrayBuffer>;
}

/** What is read of an answer. */
export type CloudResponse = Pick<Response, 'ok' | 'status' | 'headers' | 'body'>;

/** How long a request may stand still, unless its caller says otherwise. */
const STANDSTILL_MS = 60_000;
/** Nobody tells how far an upload is, so it gets the time that a slow line needs: 256 kbit/s. */
const UPLOAD_BYTES_PER_MS = 32;
/** The reason for a refusal stands at its beginning. */
const MAX_REFUSAL_BYTES = 64 * 1024;

/**
 * Sends a request to an address outside. Fails with a "TimeoutError" once nothing moves any more; whoever asked then
 * cancels the request through its signal.
 */
export async function cloudFetch(
  url: string,
  request: CloudRequest = {},
  standstillMs = STANDSTILL_MS,
): Promise<CloudResponse> {
  const uploadMs = (request.body?.length ?? 0) / UPLOAD_BYTES_PER_MS;
  const { ok, status, headers, body } = await withinTime(httpFetch(url, request), standstillMs + uploadMs);
  const maxBytes = ok ? Number.POSITIVE_INFINITY : MAX_REFUSAL_BYTES;
  return { ok, status, headers, body: body && watchedBody(body, maxBytes, standstillMs) };
}

function watchedBody(
  body: ReadableStream<Uint8Array<ArrayBuffer>>,
  maxBytes: number,
  standstillMs: number,
): CloudResponse['body'] {
  const reader = body.getReader();
  let room = maxBytes;
  return new ReadableStream(
    {
      async pull(controller) {
        const { done, value } = await withinTime(reader.read(), standstillMs);
        if (done) return controller.close();
        controller.enqueue(value.subarray(0, room));
        room -= value.length;
        if (room > 0) return;
        controller.close();
        reader.cancel().catch(() => undefined); // not awaited: it may never settle
      },
      cancel: (reason) => reader.cancel(reason),
    },
    { highWaterMark: 0 }, // reads when asked, or a slow reader would look like a standstill
  );
}

async function withinTime<T>(work: Promise<T>, timeoutMs: number): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const standstill = new Promise<never>((_, fail) => {
    timer = setTimeout(() => fail(new DOMException('The request stands still', 'TimeoutError')), timeoutMs);
  });
  try {
    return await Promise.race([work, standstill]);
  } finally {
    clearTimeout(timer);
  }
}
