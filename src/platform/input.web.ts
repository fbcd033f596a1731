const SIGNS_OF_LIFE = ['pointerdown', 'keydown', 'wheel'] as const;

/** Calls the listener whenever somebody uses the page: with a pointer, by keyboard or by scrolling. */
export function watchInput(listener: () => void): () => void {
  const options = { capture: true, passive: true };
  for (const sign of SIGNS_OF_LIFE) globalThis.addEventListener(sign, listener, options);
  return () => {
    for (const sign of SIGNS_OF_LIFE) globalThis.removeEventListener(sign, listener, options);
  };
}

/** A browser tells no more than whether fingers are what its device is mainly used with. */
export function hasKeypad(): boolean {
  return globalThis.matchMedia?.('(pointer: coarse)').matches ?? false;
}
