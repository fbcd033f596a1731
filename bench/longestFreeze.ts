import { giveTurn } from '../src/platform/pacer';

/** The longest time in which nothing else has its turn, in ms. */
export async function longestFreeze(work: () => Promise<unknown>): Promise<number> {
  let [longest, last] = [0, performance.now()];
  await eachTurnOf(work, () => {
    const now = performance.now();
    longest = Math.max(longest, now - last);
    last = now;
  });
  return longest;
}

export async function eachTurnOf(work: () => Promise<unknown>, look: () => void): Promise<void> {
  let running = true;
  const done = work().finally(() => {
    running = false;
  });
  while (running) {
    await giveTurn();
    look();
  }
  await done;
}
