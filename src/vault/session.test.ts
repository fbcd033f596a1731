import { expect, test } from 'vitest';
import { VaultSession, withSignal } from './session';

const locked = 'The wallet was locked. Unlock it and try again.';

test('a lock makes every earlier capture stale for good and cancels its work', () => {
  const session = new VaultSession();
  const before = session.capture();
  session.invalidate();
  const between = session.capture();
  expect(between.signal.aborted).toBe(false);
  expect(() => between.assertCurrent()).not.toThrow();
  session.invalidate();
  for (const capture of [before, between]) {
    expect(capture.isCurrent()).toBe(false);
    expect(capture.signal.aborted).toBe(true);
    expect(() => capture.assertCurrent()).toThrow(locked);
  }
});

test('work that listens to the signal already sees the session as ended', () => {
  const session = new VaultSession();
  const capture = session.capture();
  const seen: boolean[] = [];
  capture.signal.addEventListener('abort', () => seen.push(capture.isCurrent(), session.capture().signal.aborted));
  session.invalidate();
  expect(seen).toEqual([false, false]);
});

test('a signal of the caller cancels too, and a lock speaks first', () => {
  const session = new VaultSession();
  const capture = session.capture();
  expect(withSignal(capture)).toBe(capture);

  const cancel = new AbortController();
  const joined = withSignal(capture, cancel.signal);
  expect(joined.isCurrent()).toBe(true);
  cancel.abort();
  for (const cancelled of [joined, withSignal(capture, cancel.signal)]) {
    expect(cancelled.signal.aborted).toBe(true);
    expect(cancelled.isCurrent()).toBe(false);
    expect(() => cancelled.assertCurrent()).toThrow('The backup was cancelled.');
  }
  expect(capture.isCurrent()).toBe(true);
  session.invalidate();
  expect(() => joined.assertCurrent()).toThrow(locked);
});
