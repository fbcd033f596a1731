import { createPacer } from '../../platform/pacer';

/** Enough for the browser to work on several at once, little enough to start within one turn. */
const BATCH_SIZE = 500;

/** Does asynchronous work on many items, a batch at a time, and gives the interface its turns meanwhile. */
export async function inBatches<Item, Result>(
  items: readonly Item[],
  work: (batch: readonly Item[]) => Promise<readonly Result[]>,
): Promise<Result[]> {
  const pace = createPacer();
  const results: Result[] = [];
  for (let start = 0; start < items.length; start += BATCH_SIZE) {
    results.push(...(await work(items.slice(start, start + BATCH_SIZE))));
    await pace();
  }
  return results;
}
