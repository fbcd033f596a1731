import { cloudCancelled } from './cloudErrors';

/** The result, unless the signal aborts first: then it fails at once, and the work behind it may go on for others. */
export async function waitWithSignal<T>(
  result: Promise<T>,
  signal?: AbortSignal,
  cancelled: () => Error = cloudCancelled,
): Promise<T> {
  if (!signal) return result;
  let cancel = () => {};
  const aborted = new Promise<never>((_, fail) => {
    cancel = () => fail(cancelled());
  });
  if (signal.aborted) cancel();
  signal.addEventListener('abort', cancel);
  try {
    return await Promise.race([aborted, result]);
  } finally {
    signal.removeEventListener('abort', cancel);
  }
}
