import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { UnlockedBackup } from '../../backup/readBackup';
import { withLockHeld } from '../../platform/lockHold';
import { setAppPresence } from '../../platform/testing/appState';
import { defaultDeviceSettings } from '../../vault/deviceSettings';
import { lock } from '../gate/locking';
import { setPreparedImport } from '../gate/preparedImport';
import { createRoot, type Root } from '../root';
import type { UnlockedVault } from '../rootState';
import { followPresence, noteActivity } from './followPresence';

let root: Root;
let stopWatching: () => void;

beforeEach(() => {
  vi.useFakeTimers();
  root = createRoot();
  root.state.set({ vault: { mode: 'unlocked' } as UnlockedVault });
  stopWatching = followPresence(root);
});

afterEach(async () => {
  setAppPresence('active');
  stopWatching();
  await vi.runOnlyPendingTimersAsync(); // the end of every hold
  vi.useRealTimers();
});

const isOpen = () => root.state.get().vault.mode === 'unlocked';
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

/** A picker that the person answers after so many seconds, or never. */
const openPicker = (seconds = Number.POSITIVE_INFINITY) =>
  void withLockHeld(() => new Promise<void>((resolve) => seconds < 1e6 && setTimeout(resolve, seconds * 1000)));

test.each([0, 60] as const)('a picker does not lock the vault behind it (period %i)', async (autoLockSeconds) => {
  root.state.set({ deviceSettings: defaultDeviceSettings('', autoLockSeconds) });
  openPicker(100);
  setAppPresence('background');
  await pass(100);
  setAppPresence('active');
  await pass(10);
  expect(isOpen()).toBe(true);
  setAppPresence('background');
  await pass(60);
  setAppPresence('active');
  expect(isOpen()).toBe(false);
});

test('a picker that is never answered protects the vault for two minutes', async () => {
  openPicker();
  setAppPresence('background');
  await pass(119);
  expect(isOpen()).toBe(true);
  await pass(1);
  expect(isOpen()).toBe(false);
});

test('who comes back too late finds the vault locked, even if the timers of the app had stopped', () => {
  openPicker();
  setAppPresence('background');
  vi.setSystemTime(Date.now() + 120_000);
  setAppPresence('active');
  expect(isOpen()).toBe(false);
});

test('a clock that is set back locks the vault, and one that is only corrected does not', async () => {
  root.state.set({ deviceSettings: defaultDeviceSettings('', 60) });
  vi.setSystemTime(Date.now() - 50);
  await pass(50);
  expect(isOpen()).toBe(true);
  vi.setSystemTime(Date.now() - 3_600_000);
  await pass(5);
  expect(isOpen()).toBe(false);
});

test('the key that wakes a computer finds the vault locked, though no timer has run yet', () => {
  root.state.set({ deviceSettings: defaultDeviceSettings('', 60) });
  vi.setSystemTime(Date.now() + 60_000);
  noteActivity(root);
  expect(isOpen()).toBe(false);
});

test('the gate may offer biometric unlock after an automatic lock, not after one by hand', async () => {
  setAppPresence('background');
  expect(root.state.get()).toMatchObject({ vault: { mode: 'locked' }, biometricOfferAllowed: true });
  await root.closingDatabase;
  void lock(root);
  expect(root.state.get().biometricOfferAllowed).toBe(false);
});

test('a backup that took its owner long to find stays in view until nobody touches it', async () => {
  root.state.set({ vault: { mode: 'missing' }, deviceSettings: defaultDeviceSettings('', 60) });
  await pass(100);
  setPreparedImport(root, { dataKey: new Uint8Array(32) } as unknown as UnlockedBackup);
  await pass(55);
  expect(root.state.get().preparedImport).toBeDefined();
  await pass(10);
  expect(root.state.get().preparedImport).toBeUndefined();
});
