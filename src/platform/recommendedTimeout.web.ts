/** A browser knows of no such wish. */
export async function recommendedTimeout(ms: number): Promise<number> {
  return ms;
}
