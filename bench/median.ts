export function median(values: readonly number[] = []): number {
  return values.toSorted((a, b) => a - b)[values.length >> 1] ?? Number.NaN;
}

/** The middle duration of several runs, in ms. The first run warms up and does not count. */
export async function medianMs(run: () => unknown, times = 9): Promise<number> {
  await run();
  const durations: number[] = [];
  for (let count = 0; count < times; count++) {
    const start = performance.now();
    await run();
    durations.push(performance.now() - start);
  }
  return median(durations);
}
