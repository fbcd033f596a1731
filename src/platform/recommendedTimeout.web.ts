/** A browser knows of no such wish. Whoever uses the keyboard has a long way to a passing notice. */
export async function recommendedTimeout(ms: number): Promise<number> {
  return document.querySelector(':focus-visible') ? Math.max(ms, 60_000) : ms;
}
