/** What one command holds of the unlock it began under. It stays stale once the vault has been locked. */
export interface SessionCapture {
  /** For network requests and other work that can be cancelled. */
  readonly signal: AbortSignal;
  isCurrent(): boolean;
  /** Call it after every wait, before anything is stored or shown. */
  assertCurrent(): void;
}

/** One unlock after another. Invalidating ends the current one and cancels the work begun under it. */
export class VaultSession {
  private generation = 0;
  private cancellation = new AbortController();

  invalidate(): void {
    this.generation += 1;
    const ended = this.cancellation;
    this.cancellation = new AbortController();
    ended.abort();
  }

  capture(): SessionCapture {
    const captured = this.generation;
    const isCurrent = () => this.generation === captured;
    return {
      signal: this.cancellation.signal,
      isCurrent,
      assertCurrent() {
        if (!isCurrent()) throw new Error('The wallet was locked. Unlock it and try again.');
      },
    };
  }
}

/** The capture, also cancelled by a signal of the caller's own, such as a backup's cancel button. */
export function withSignal(capture: SessionCapture, signal?: AbortSignal): SessionCapture {
  if (!signal) return capture;
  const either = new AbortController();
  for (const source of [capture.signal, signal]) {
    if (source.aborted) either.abort();
    else source.addEventListener('abort', () => either.abort(), { once: true });
  }
  return {
    signal: either.signal,
    isCurrent: () => capture.isCurrent() && !signal.aborted,
    assertCurrent() {
      capture.assertCurrent();
      if (signal.aborted) throw new Error('The backup was cancelled.');
    },
  };
}
