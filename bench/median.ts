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

/** The middle duration of each work, in ms. In turns, because a machine is not equally busy all the time. */
export async function mediansInTurns<const Works extends readonly (() => Promise<unknown>)[]>(
  works: Works,
  rounds = 9,
): Promise<{ [Index in keyof Works]: number }> {
  const durations = works.map((): number[] => []);
  for (let round = 0; round < rounds; round += 1) {
    for (const [index, work] of works.entries()) {
      const start = performance.now();
      await work();
      durations[index]?.push(performance.now() - start);
    }
  }
  return durations.map(median) as { [Index in keyof Works]: number };
}
