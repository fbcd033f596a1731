/**
 * Lets a long loop give the interface a turn: `await pace()` returns at once until `budgetMs` of work have passed,
 * then lets waiting events run first. Each operation makes its own pacer. What nobody waits for leaves the turns to
 * everything else, as 'background'.
 */
export function createPacer(budgetMs = 12, priority?: TaskPriority): () => Promise<void> {
  let lastTurn = performance.now();
  return async () => {
    if (performance.now() - lastTurn < budgetMs) return;
    await giveTurn(priority);
    lastTurn = performance.now();
  };
}

/** Lets waiting events run first. */
export function giveTurn(priority: TaskPriority = 'user-visible'): Promise<unknown> {
  // Browsers stretch every timer of a loop to 4 ms, and to a second in a hidden tab. Not all have the scheduler.
  if (globalThis.scheduler) return globalThis.scheduler.postTask(() => undefined, { priority });
  return new Promise((resolve) => setTimeout(resolve, 0));
}

/** A page that nobody sees is never drawn. */
const LONGEST_DRAWING_MS = 100;

/** Waits until what has just been published can be seen, with all that comes into it after its first frame. */
export function untilDrawn(): Promise<void> {
  return new Promise((resolve) => {
    setTimeout(resolve, LONGEST_DRAWING_MS);
    globalThis.requestAnimationFrame?.(() => requestAnimationFrame(() => setTimeout(resolve)));
  });
}

/** For work that nobody waits for yet: leaves pages that have just opened or changed their time to be drawn. */
export async function untilQuiet(): Promise<void> {
  await new Promise((resolve) => setTimeout(resolve, 2 * LONGEST_DRAWING_MS));
  const { requestIdleCallback } = globalThis; // not in all browsers
  if (requestIdleCallback) await new Promise((resolve) => requestIdleCallback(resolve, { timeout: 1000 }));
}
