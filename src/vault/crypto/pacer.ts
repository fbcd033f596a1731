/**
 * Lets a long loop give the interface a turn: `await pace()` returns at once until `budgetMs` of work have passed,
 * then lets waiting events run first. Each operation makes its own pacer.
 */
export function createPacer(budgetMs = 12): () => Promise<void> {
  let lastTurn = performance.now();
  return async () => {
    if (performance.now() - lastTurn < budgetMs) return;
    await new Promise((resolve) => setTimeout(resolve, 0));
    lastTurn = performance.now();
  };
}
