/*
 * Tests how long an open system window holds the lock, under fake timers and a simulated app
 * presence. `openPicker` starts a hold, and the tests end it by an answer, by a return to the app
 * or by the limit. The holds live in the module, not in a test, so each test must leave none
 * behind.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { lockHeld, onLockHoldReleased, personReturned, withLockHeld } from './lockHold';
import { setAppPresence } from './testing/appState';

const released = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  onLockHoldReleased(released);
});

// Returning to the app and running the timers ends leftover holds. Only then is `released`
// cleared, because ending them calls it.
afterEach(async () => {
  setAppPresence('active');
  await vi.runAllTimersAsync();
  released.mockClear();
  vi.useRealTimers();
});

/** A picker that answers when the test says so. */
function openPicker() {
  let choose: (file: string) => void = () => undefined;
  const answer = new Promise<string>((resolve) => {
    choose = resolve;
  });
  return { chosen: withLockHeld(() => answer), choose };
}

/**
 * Lets pending promise callbacks run without moving the clock.
 */
const settled = () => vi.advanceTimersByTimeAsync(0);

test('the lock is held until the window has answered and the app is back in front', async () => {
  const picker = openPicker();
  setAppPresence('background');
  picker.choose('receipt.jpg');
  expect(await picker.chosen).toBe('receipt.jpg');
  await settled();
  expect(lockHeld()).toBe(true);

  // The return resolves a promise, and the hold is let go in a later callback, so it still stands
  // right after this line.
  setAppPresence('active');
  expect(lockHeld(), 'for whoever else watches the return').toBe(true);
  await settled();
  expect([lockHeld(), released.mock.calls.length]).toEqual([false, 1]);
});

test('a window that fails inside the app lets go at once, and tells its caller', async () => {
  await expect(withLockHeld(() => Promise.reject(new Error('no permission')))).rejects.toThrow('no permission');
  await settled();
  expect(lockHeld()).toBe(false);
});

test('of two windows the last one lets go', async () => {
  const [first, second] = [openPicker(), openPicker()];
  first.choose('a');
  await settled();
  expect([lockHeld(), released.mock.calls.length]).toEqual([true, 0]);
  second.choose('b');
  await settled();
  expect([lockHeld(), released.mock.calls.length]).toEqual([false, 1]);
});

test('a person who does not come back is waited for no longer than the limit', async () => {
  // Never answered, so only the hold's own timer can end it, at 120000 ms.
  openPicker();
  setAppPresence('background');
  await vi.advanceTimersByTimeAsync(119_999);
  expect(lockHeld()).toBe(true);
  await vi.advanceTimersByTimeAsync(1);
  expect([lockHeld(), released.mock.calls.length]).toEqual([false, 1]);
});

test('the limit holds on a phone whose timers rest while the app is away', () => {
  openPicker();
  // Moves the clock without firing timers: the hold is still listed, but 120000 ms is no longer
  // below its limit.
  vi.setSystemTime(Date.now() + 120_000);
  expect(lockHeld()).toBe(false);
});

test('a return counts only after the person has left', async () => {
  const back = vi.fn();
  void personReturned().then(back);
  await vi.advanceTimersByTimeAsync(1000);
  setAppPresence('background');
  await settled();
  expect(back).not.toHaveBeenCalled();
  setAppPresence('active');
  await settled();
  expect(back).toHaveBeenCalledOnce();
});
