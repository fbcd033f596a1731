import { createPacer } from '../platform/pacer';

/** How long the interface may have to wait for its turn. */
const SLICE_MS = 8;

/** For long counts: each pause lets input and drawing go first, and ends the count once nobody waits for it any more. */
export function pausesWhileWanted(signal: AbortSignal | undefined, cancelled: string): () => Promise<void> {
  const pace = createPacer(SLICE_MS);
  return async () => {
    await pace();
    if (signal?.aborted) throw new Error(cancelled);
  };
}
