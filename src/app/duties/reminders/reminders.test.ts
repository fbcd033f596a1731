import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { testRule, testWallet } from '../../../ledger/testing/records';
import type { RecurringRule } from '../../../ledger/types';
import { setAppPresence } from '../../../platform/testing/appState';
import { tapNotification, testNotifications } from '../../../platform/testing/notifications';
import { DEADLINE_PREFIX, RATE_REVIEW_PREFIX } from '../../../reminders/plannedReminder';
import { loadDeadlineReminderVault } from '../../../vault/deviceItems';
import { vaultRepository } from '../../../vault/repository';
import { updateBackupReminder } from '../../commands/backupReminder';
import { deleteWallet } from '../../commands/deleteWallet';
import { rekeyVault } from '../../commands/encryptionKey';
import { commitWalletState } from '../../commits';
import { lock } from '../../gate/locking';
import { unlock } from '../../gate/unlocking';
import { DEADLINES, RATE_REVIEWS } from '../../reminderKinds';
import type { Root } from '../../root';
import { openedVault, PASSPHRASE, saveLunch, startedRoot } from '../../testing/testRoot';
import { changeReminders, retryReminders } from './changeReminders';
import { followReminders } from './followReminders';
import { followReminderTaps } from './followReminderTaps';

const NEXT = 'eleven brass lanterns above the pier';
const scheduled = () => [...testNotifications.scheduled.keys()];
const ofDeadlines = () => scheduled().filter((identifier) => identifier.startsWith(DEADLINE_PREFIX));
const backups = () => [...testNotifications.scheduled.values()].filter(({ data }) => data.route === 'backup');

let stop = () => {};
beforeEach(async () => {
  const phone = {
    allowed: true,
    answer: true,
    scheduled: new Map(),
    delivered: [],
    onCall: undefined,
    last: undefined,
  };
  Object.assign(testNotifications, phone);
  await vaultRepository.delete();
});
afterEach(() => {
  stop();
  vi.useRealTimers();
});

const NEXT_YEAR = new Date().getFullYear() + 1;
const TRIAL_ENDS = `${NEXT_YEAR}-06-30` as const;

/** Begins a trial that ends next year, in another wallet than the one that is open. */
const addTrial = (root: Root, dates: Partial<RecurringRule> = { trialEndsOn: TRIAL_ENDS }) =>
  commitWalletState(root, (wallet) => {
    const recurringEntries = [testRule(dates)];
    return { wallet, wallets: [wallet, testWallet({ walletName: 'Travel' }, { recurringEntries })] };
  });

/** An open vault with such a trial and a weekly reminder to save a backup. */
async function remindingVault(): Promise<Root> {
  const { root } = await openedVault();
  stop = followReminders(root);
  await addTrial(root);
  await changeReminders(root, DEADLINES, true);
  await changeReminders(root, RATE_REVIEWS, true);
  await updateBackupReminder(root, 'weekly');
  await expect.poll(scheduled).toHaveLength(2);
  return root;
}

test('a new encryption key leaves all reminders on', async () => {
  const root = await remindingVault();
  const { phrase, confirm } = await rekeyVault(root, PASSPHRASE, NEXT);
  await confirm([2, 6, 10].map((index) => phrase.split(' ')[index] ?? ''));
  expect([ofDeadlines().length, backups().length]).toEqual([1, 1]); // also for who doesn't unlock for weeks
  stop();
  const restarted = await startedRoot();
  await unlock(restarted, NEXT, false);
  stop = followReminders(restarted);
  await expect.poll(() => restarted.rateReminders.get()).toMatchObject({ enabled: true, update: undefined });
  await expect.poll(() => restarted.deadlineReminders.get()).toMatchObject({ enabled: true, scheduled: 1 });
  expect(restarted.state.get().deviceSettings?.backupReminder).toBe('weekly');
  expect([ofDeadlines().length, backups().length]).toEqual([1, 1]);
});

test.each([
  ['once', 0],
  ['always', 2],
] as const)('a phone that refuses %s to remove the reminders keeps no data, and nobody out', async (refuses, left) => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const root = await remindingVault();
  testNotifications.onCall = (call) => {
    if (call !== 'cancelAll') return;
    if (refuses === 'once') testNotifications.onCall = undefined;
    throw new Error('refused');
  };
  await deleteWallet(root, PASSPHRASE);
  expect(root.state.get()).toMatchObject({ startup: { phase: 'ready' }, vault: { mode: 'missing' } });
  expect(root.deadlineReminders.get().enabled).toBe(false); // or the same vault, restored, would seem to have them on
  expect([scheduled().length, await loadDeadlineReminderVault()]).toEqual([left, undefined]);
  stop();
  const { root: next } = await openedVault();
  stop = followReminders(next);
  await expect.poll(scheduled).toEqual([]);
});

test.each([undefined, 'refused'])(
  'reminders of a vault that has vanished go at the next start (%s)',
  async (refusal) => {
    const root = await remindingVault();
    await lock(root);
    await vaultRepository.delete();
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    testNotifications.onCall = () => refusal && Promise.reject(new Error(refusal));
    expect((await startedRoot()).state.get()).toMatchObject({
      startup: { phase: 'ready' },
      vault: { mode: 'missing' },
    });
    expect(scheduled()).toHaveLength(refusal ? 2 : 0);
  },
);

test('nobody waits for a save while somebody thinks about the permission', async () => {
  const { root } = await openedVault();
  stop = followReminders(root);
  const { promise: answer, resolve } = Promise.withResolvers<void>();
  testNotifications.onCall = (call) => call === 'ask' && answer;
  const changes = [updateBackupReminder(root, 'monthly'), changeReminders(root, DEADLINES, true)];
  await saveLunch(root);
  await expect.poll(() => root.rateReminders.get().update).toBeUndefined();
  resolve();
  await Promise.all(changes);
  expect([backups().length, root.deadlineReminders.get().enabled]).toEqual([1, true]);
});

test('a refused permission changes nothing, and a retry asks again', async () => {
  const { root } = await openedVault();
  stop = followReminders(root);
  testNotifications.answer = false;
  await changeReminders(root, DEADLINES, true);
  await expect(updateBackupReminder(root, 'monthly')).rejects.toThrow('Notification permission is required');
  leaveAndReturn(); // from the prompt, which must not hide what went wrong
  await expect
    .poll(() => root.deadlineReminders.get())
    .toMatchObject({ enabled: false, failedChange: true, update: undefined });
  expect(root.state.get().deviceSettings?.backupReminder).toBe('off');
  testNotifications.answer = true;
  await retryReminders(root, DEADLINES);
  expect(root.deadlineReminders.get()).toMatchObject({ enabled: true, failedChange: undefined, changing: false });
});

test.each(['while it is stored', 'while it is scheduled'])(
  'who leaves right after a save is reminded of it (%s)',
  async (moment) => {
    const { root } = await openedVault();
    stop = followReminders(root);
    await changeReminders(root, DEADLINES, true);
    await expect.poll(() => root.deadlineReminders.get().update).toBeUndefined();
    const leave = () => {
      void lock(root);
      stop(); // with the pages of the vault
    };
    const { save } = vaultRepository;
    if (moment === 'while it is scheduled') testNotifications.onCall = (call) => call === 'schedule' && leave();
    else vi.spyOn(vaultRepository, 'save').mockImplementationOnce((...vault) => save(...vault).finally(leave));
    await addTrial(root, { cancelBy: TRIAL_ENDS }).catch(() => undefined);
    await expect.poll(ofDeadlines).toHaveLength(1);
    await expect
      .poll(() => root.deadlineReminders.get())
      .toMatchObject({ enabled: false, scheduled: 0, update: undefined });
  },
);

const leaveAndReturn = () => {
  setAppPresence('background');
  setAppPresence('active');
};

test('who comes back when it is too late for a reminder finds the deadline on the page', async () => {
  const root = await remindingVault();
  vi.setSystemTime(new Date(NEXT_YEAR, 5, 29, 12));
  leaveAndReturn();
  await expect
    .poll(() => root.deadlineReminders.get())
    .toMatchObject({ needsReview: [TRIAL_ENDS], scheduled: 0, update: undefined });
});

test('the reminder to save a backup is back as soon as notifications are allowed again', async () => {
  const root = await remindingVault();
  const returnWith = (allowed: boolean) => {
    testNotifications.allowed = allowed;
    leaveAndReturn();
  };
  returnWith(false);
  await expect.poll(backups).toEqual([]);
  await expect.poll(() => root.state.get().notice).toContain('Backup reminders cannot be delivered');
  returnWith(true);
  await expect.poll(backups).toHaveLength(1);
});

test('25 new entries without a backup are told once, also when the vault is locked in that moment', async () => {
  const { root } = await openedVault();
  await updateBackupReminder(root, '25-transactions');
  const countEntries = (transactionReminderSequence: number, transactionsAtLastBackup: number) =>
    commitWalletState(root, ({ settings, ...records }) => ({
      wallet: { ...records, settings: { ...settings, transactionReminderSequence, transactionsAtLastBackup } },
    }));
  stop = followReminders(root);
  for (const [entries, inBackup] of [
    [24, 0],
    [40, 16],
  ] as const) {
    await countEntries(entries, inBackup);
    await root.appWrites.idle();
    expect(testNotifications.delivered).toEqual([]);
  }
  testNotifications.onCall = (call) => call === 'schedule' && void lock(root);
  await countEntries(41, 16);
  await expect.poll(() => root.state.get().deviceSettings?.transactionsAtLastReminder).toBe(41);
  stop();
  await unlock(root, PASSPHRASE, false);
  stop = followReminders(root);
  await root.appWrites.idle();
  expect(testNotifications.delivered).toHaveLength(1);
});

test('a tapped reminder waits until the vault is open, and is forgotten with the vault', async () => {
  const root = await remindingVault();
  await lock(root);
  const stopTaps = followReminderTaps(root);
  const requests = () =>
    [root.rateReminders, root.deadlineReminders].map((store) => store.get().openRequested !== undefined);
  tapNotification(`${RATE_REVIEW_PREFIX}2027-03-08`, 'rates', 'a button on it');
  tapNotification('phone-1', 'backup');
  expect(requests()).toEqual([false, false]);
  tapNotification(`${RATE_REVIEW_PREFIX}2027-03-08`, 'rates');
  expect(requests()).toEqual([true, false]);
  expect(testNotifications.last).toBeUndefined();
  await unlock(root, PASSPHRASE, false);
  expect(requests()).toEqual([true, false]);
  await lock(root);
  tapNotification(`${DEADLINE_PREFIX}2027-03-09`, 'recurring');
  expect(requests()).toEqual([true, true]);
  await unlock(root, PASSPHRASE, false);
  expect(requests()).toEqual([false, true]); // whose page the other one would cover
  tapNotification(`${RATE_REVIEW_PREFIX}2027-03-15`, 'rates');
  expect(requests()).toEqual([true, false]);
  await deleteWallet(root, PASSPHRASE);
  expect(requests()).toEqual([false, false]);
  stopTaps();
});
