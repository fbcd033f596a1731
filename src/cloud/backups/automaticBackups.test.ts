/*
 * Plays the automatic backups on fake timers and a simulated app presence, with an `isDue` and a
 * `run` that work on the variables below. A test sets what is due and how a run ends, lets time
 * pass, then reads `runs` and `state`. The flight is shared by all tests, so each has to let its
 * runs settle: one left open would keep `flight.busy` true, and later looks would return at once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { CloudProvider } from '../../ledger/cloudTypes';
import { createStore } from '../../platform/store';
import { setAppPresence } from '../../platform/testing/appState';
import { CloudRequestError } from '../storage/cloudErrors';
import { type AutomaticBackupState, NO_AUTOMATIC_BACKUP, startAutomaticBackups } from './automaticBackups';
import { createBackupFlight } from './backupFlight';

let due: CloudProvider[];
let outcomes: Partial<Record<CloudProvider, () => Promise<void>>>;
let runs: CloudProvider[];
let stop: () => void;
const flight = createBackupFlight();
const state = createStore<AutomaticBackupState>(NO_AUTOMATIC_BACKUP);

beforeEach(() => {
  vi.useFakeTimers();
  setAppPresence('active');
  [due, outcomes, runs] = [['google'], {}, []];
  state.set(NO_AUTOMATIC_BACKUP);
  stop = startAutomaticBackups({
    flight,
    state,
    isDue: async (provider) => due.includes(provider),
    async run(provider) {
      runs.push(provider);
      await outcomes[provider]?.();
    },
  });
});

afterEach(() => {
  stop();
  vi.useRealTimers();
});

/**
 * By default long enough for a scheduled look: 4000 ms of timer, then at most 4000 ms until an
 * idle callback is forced.
 */
const pass = (ms = 8000) => vi.advanceTimersByTimeAsync(ms);
const failing = (message: string) => async () => {
  throw new Error(message);
};

test('looks shortly after the vault is opened, after a return, and at once when the app is left', async () => {
  await pass(3999);
  expect(runs).toHaveLength(0);
  await pass(5000);
  expect(runs).toHaveLength(1);
  setAppPresence('background');
  await pass(0);
  expect(runs).toHaveLength(2);
  setAppPresence('active');
  await pass(0);
  expect(runs).toHaveLength(2);
  await pass();
  expect(runs).toHaveLength(3);
  stop();
  setAppPresence('background');
  await pass();
  expect(runs).toHaveLength(3);
});

test('a failure of one provider is shown, and does not keep the other from its backup', async () => {
  due = ['google', 'icloud'];
  outcomes.icloud = failing('iCloud is full.');
  await pass();
  // The order is that of the loop in the code, not of `due`, so the failure comes first and Google
  // still gets its turn.
  expect(runs).toEqual(['icloud', 'google']);
  expect(state.get()).toEqual({ busy: false, error: 'iCloud is full.' });
  // A look that finds nothing due still ends by writing its empty error, which clears the old one.
  due = [];
  setAppPresence('background');
  await pass(0);
  expect(state.get().error).toBe('');
});

test('nobody is told of a missing connection', async () => {
  outcomes.google = async () => {
    throw new CloudRequestError('network', 'Cloud connection was interrupted.');
  };
  await pass();
  expect([runs, state.get()]).toEqual([['google'], NO_AUTOMATIC_BACKUP]);
});

test('stays out of the way of a backup that the person has started', async () => {
  let finish = () => {};
  const own = flight.run(() => new Promise<void>((resolve) => (finish = resolve)));
  await pass();
  finish();
  await own;
  // The skipped look is not made up for, as only a return, a restored connection or leaving the
  // app brings another.
  await pass();
  expect(runs).toEqual([]);
});

test('a backup that runs when the vault is locked ends without a word', async () => {
  let fail = (_: Error) => {};
  outcomes.google = () => new Promise<void>((_, reject) => (fail = reject));
  await pass();
  expect(state.get().busy).toBe(true);
  stop();
  expect(state.get().busy).toBe(false);
  // The run settles only after the stop; its failure is caught, but an aborted signal keeps it out
  // of `state`.
  fail(new Error('The backup was cancelled.'));
  await pass(0);
  expect(state.get().error).toBe('');
  expect(flight.busy).toBe(false);
});
