import { afterEach, expect, test, vi } from 'vitest';
import { createPacer } from './pacer';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('work in small steps gives the interface a turn about every 12 ms', async () => {
  vi.useFakeTimers({ toFake: ['performance'] });
  const turns = vi.spyOn(globalThis, 'setTimeout');
  const pace = createPacer();
  for (let step = 0; step < 60; step += 1) {
    vi.advanceTimersByTime(1);
    await pace();
  }
  expect(turns).toHaveBeenCalledTimes(5);
});
