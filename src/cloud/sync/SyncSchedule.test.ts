import { beforeEach, expect, test, vi } from 'vitest';
import { StorageFullError } from '../../platform/storageFull';
import { createStore } from '../../platform/store';
import { setAppPresence } from '../../platform/testing/appState';
import { CloudRequestError } from '../storage/cloudErrors';
import type { SyncPath } from './Choices';
import { SyncOvertakenError } from './SyncOvertakenError';
import { NOT_SYNCED, SyncSchedule, syncWaitsFor } from './SyncSchedule';
import type { SyncResult } from './synchronize';
import { reviewChanged, type SyncAnswer, type SyncReview } from './syncReview';

const UNCHANGED: SyncResult = { kind: 'unchanged', checkpoint: 'one' };
const REVIEW: SyncReview = { basis: '', heads: [], conflicts: [] };

beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

/** A schedule whose cycles end as they are told to, and how many there were after some seconds. */
function startSchedule(outcome: () => SyncResult | Error = () => UNCHANGED) {
  const vault = { token: 'first', automatic: true, cycles: 0 };
  const state = createStore(NOT_SYNCED);
  const schedule = new SyncSchedule({
    state,
    isAutomatic: () => vault.automatic,
    changeToken: () => vault.token,
    async execute() {
      vault.cycles += 1;
      const result = outcome();
      if (result instanceof Error) throw result;
      return result;
    },
  });
  return {
    vault,
    state,
    schedule,
    change(token: string) {
      vault.token = token;
      schedule.look();
    },
    async cyclesAfter(seconds: number) {
      await vi.advanceTimersByTimeAsync(seconds * 1000);
      return vault.cycles;
    },
  };
}

test('a cycle follows the last of several changes, and then comes every minute', async () => {
  const { change, cyclesAfter, schedule } = startSchedule();
  expect(await cyclesAfter(2)).toBe(0);
  change('second');
  expect(await cyclesAfter(2)).toBe(0);
  expect(await cyclesAfter(1)).toBe(1);
  expect(await cyclesAfter(54)).toBe(1);
  expect(await cyclesAfter(1)).toBe(2);
  expect(await cyclesAfter(60)).toBe(3);
  schedule.end();
  expect(await cyclesAfter(600)).toBe(3);
});

test.each([
  [
    'without a connection it goes on',
    new CloudRequestError('network', 'No connection.'),
    2,
    { offline: true, error: '' },
  ],
  ['overtaken by a change it goes on', new SyncOvertakenError('Sync again.'), 20, { error: 'Sync again.' }],
  ['after another failure it rests', new Error('Reconnect.'), 1, { error: 'Reconnect.', full: false }],
  ['with a full storage it rests', new StorageFullError('google'), 1, { full: true }],
])('%s', async (_case, failure, cycles, shown) => {
  const { state, cyclesAfter } = startSchedule(() => failure);
  const after = await cyclesAfter(63);
  if (cycles === 1) expect(after).toBe(1);
  else expect(after).toBeGreaterThan(1);
  expect(state.get()).toMatchObject(shown);
  expect(syncWaitsFor(state.get())).toBe(cycles === 1 ? 'paused' : undefined);
});

test('a cloud that is out of order is asked three times before its owner hears of it, unless they ask themselves', async () => {
  const outOfOrder = new CloudRequestError('provider', 'Try again later.', { isPassing: true });
  const outcomes: (SyncResult | Error)[] = [outOfOrder, outOfOrder, UNCHANGED, outOfOrder, outOfOrder, outOfOrder];
  const { state, schedule, cyclesAfter } = startSchedule(() => outcomes.shift() ?? outOfOrder);
  expect(await cyclesAfter(3 + 5 * 60 - 10)).toBe(5);
  expect(state.get()).toMatchObject({ error: '', busy: false });
  expect(await cyclesAfter(600)).toBe(6);
  expect(state.get().error).toBe('Try again later.');
  setAppPresence('background');
  setAppPresence('active');
  expect(state.get().error).toBe('');
  await schedule.now();
  expect(state.get().error).toBe('Try again later.');
});

test('a full storage is tried again after a change, and when the person comes back', async () => {
  const { change, cyclesAfter } = startSchedule(() => new StorageFullError('google'));
  expect(await cyclesAfter(100)).toBe(1);
  change('second');
  expect(await cyclesAfter(100)).toBe(2);
  setAppPresence('background');
  expect(await cyclesAfter(100)).toBe(2);
  setAppPresence('active');
  expect(await cyclesAfter(100)).toBe(3);
});

test('nothing happens by itself while differences wait for their owner, and an answer goes with its review', async () => {
  let outcome: SyncResult = { kind: 'review', review: REVIEW };
  const { state, schedule, change, cyclesAfter } = startSchedule(() => outcome);
  expect(await cyclesAfter(3)).toBe(1);
  change('second');
  expect(await cyclesAfter(100)).toBe(1);
  outcome = UNCHANGED;
  await schedule.now(new Map());
  expect(state.get()).toMatchObject({ review: undefined, busy: false });
});

test('answers hold in a review that has changed meanwhile, wherever the question is still the same', async () => {
  const question = (path: SyncPath) => ({ path, fingerprint: path, alternatives: [] });
  const review = (...paths: SyncPath[]) =>
    ({ kind: 'review', review: { ...REVIEW, conflicts: paths.map(question) } }) as const;
  const outcomes: (SyncResult | Error)[] = [review('profile'), reviewChanged(), review('profile', 'wallet/one')];
  const { state, schedule, vault } = startSchedule(() => outcomes.shift() ?? UNCHANGED);
  await schedule.now();
  const answered: SyncAnswer['choices'] = new Map([['profile', { fingerprint: 'profile', side: 'local' }]]);
  await schedule.now(answered);
  expect(state.get()).toMatchObject({ review: { conflicts: [{}, {}] }, answered, busy: false });
  expect(state.get().error).toContain('confirm them again');

  outcomes.push(reviewChanged(), review('profile'));
  await schedule.now(answered); // nothing is left to ask, so the answers go along at once
  expect(state.get()).toMatchObject({ review: undefined, answered: new Map(), error: '', busy: false });
  expect(vault.cycles).toBe(6);

  outcomes.push(review('profile'), reviewChanged(), review('profile'), reviewChanged(), review('profile'));
  await schedule.now();
  await schedule.now(answered);
  expect(state.get()).toMatchObject({ answered, busy: false });
});
