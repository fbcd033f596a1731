declare global {
  /** Kept by the page itself, in ms. */
  var longest: { freeze: number; letter: number };
}

/** Has a page keep the longest waits: no freeze below 50 ms. It runs in the page, before the app does. */
export function noteLongestWaits(): void {
  globalThis.longest = { freeze: 50, letter: 0 };
  const watch = (type: string, note: (entry: PerformanceEntry) => void) =>
    new PerformanceObserver((list) => list.getEntries().forEach(note)).observe({
      type,
      durationThreshold: 16,
    } as object);
  watch('longtask', ({ duration }) => {
    longest.freeze = Math.max(longest.freeze, duration);
  });
  watch('event', ({ name, duration }) => {
    if (name.startsWith('key')) longest.letter = Math.max(longest.letter, duration);
  });
}
