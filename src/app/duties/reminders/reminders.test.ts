import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { testRule } from '../../../ledger/testing/records';
import { setAppPresence } from '../../../platform/testing/appState';
import { tapNotification, testNotifications } from '../../../platform/testing/notifications';
import { DEADLINE_PREFIX, RATE_REVIEW_PREFIX } from '../../../reminders/plannedReminder';
import { loadDeadlineReminderVault, loadPendingVaultDeletion, loadVaultHeader } from '../../../vault/deviceItems';
import { vaultRepository } from '../../../vault/repository';
import { updateBackupReminder } from '../../commands/backupReminder';
import { deleteWallet } from '../../commands/deleteWallet';
import { rekeyVault } from '../../commands/encryptionKey';
import { commitWalletState } from '../../commits';
import { boot } from '../../gate/boot';
import { lock } from '../../gate/locking';
import { unlock } from '../../gate/unlocking';
import { createRoot, type Root } from '../../root';
import { openedVault, PASSPHRASE, saveLunch, startedRoot } from '../../testing/testRoot';
import { followReminders } from './followReminders';
import { followReminderTaps } from './followReminderTaps';
import { DEADLINES, RATE_REVIEWS } from './reminderKinds';
import { changeReminders, retryReminders } from './updateReminders';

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
afterEach(() => stop());

/** An open vault with a trial that ends next year and a weekly reminder to save a backup. */
async function remindingVault(): Promise<Root> {
  const { root } = await openedVault();
  stop = followReminders(root);
  const trialEndsOn = `${new Date().getFullYear() + 1}-06-30` as const;
  await commitWalletState(root, (wallet) => ({ wallet: { ...wallet, recurringEntries: [testRule({ trialEndsOn })] } }));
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
  stop();
  const restarted = await startedRoot();
  await unlock(restarted, NEXT, false);
  stop = followReminders(restarted);
  await expect.poll(() => restarted.rateReminders.get()).toMatchObject({ enabled: true, update: undefined });
  await expect.poll(() => restarted.deadlineReminders.get()).toMatchObject({ enabled: true, scheduled: 1 });
  expect(restarted.state.get().deviceSettings?.backupReminder).toBe('weekly');
  expect([ofDeadlines().length, backups().length]).toEqual([1, 1]);
});

test('a phone that refuses to remove the reminders keeps no data, and is asked again', async () => {
  const root = await remindingVault();
  let refusals = 1;
  testNotifications.onCall = (call) => {
    if (call === 'cancelAll' && refusals-- > 0) throw new Error('refused');
  };
  await deleteWallet(root, PASSPHRASE);
  expect([scheduled(), await loadVaultHeader(), await loadDeadlineReminderVault()]).toEqual([[], undefined, undefined]);
  expect(root.deadlineReminders.get().enabled).toBe(false); // or the same vault, restored, would seem to have them on

  const second = await remindingVault();
  refusals = 2;
  await expect(deleteWallet(second, PASSPHRASE)).rejects.toThrow('refused');
  expect([await vaultRepository.exists(), await loadPendingVaultDeletion()]).toEqual([false, true]);
  await boot(createRoot());
  expect([scheduled(), await loadPendingVaultDeletion()]).toEqual([[], false]);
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
  setAppPresence('background');
  setAppPresence('active'); // the return from the prompt must not hide what went wrong
  await expect
    .poll(() => root.deadlineReminders.get())
    .toMatchObject({ enabled: false, failedChange: true, update: undefined });
  expect(root.state.get().deviceSettings?.backupReminder).toBe('off');
  testNotifications.answer = true;
  await retryReminders(root, DEADLINES);
  expect(root.deadlineReminders.get()).toMatchObject({ enabled: true, failedChange: undefined, changing: false });
});

test('the reminder to save a backup is back as soon as notifications are allowed again', async () => {
  const root = await remindingVault();
  const returnWith = (allowed: boolean) => {
    testNotifications.allowed = allowed;
    setAppPresence('background');
    setAppPresence('active');
  };
  returnWith(false);
  await expect.poll(backups).toEqual([]);
  await expect.poll(() => root.state.get().notice).toContain('Backup reminders cannot be delivered');
  returnWith(true);
  await expect.poll(backups).toHaveLength(1);
});

test('25 new entries are told once, also when the vault is locked in that moment', async () => {
  const { root } = await openedVault();
  await updateBackupReminder(root, '25-transactions');
  const addEntries = (transactionReminderSequence: number) =>
    commitWalletState(root, (wallet) => ({
      wallet: { ...wallet, settings: { ...wallet.settings, transactionReminderSequence } },
    }));
  await addEntries(24);
  stop = followReminders(root);
  await root.appWrites.idle();
  expect(testNotifications.delivered).toEqual([]);
  testNotifications.onCall = (call) => call === 'schedule' && void lock(root);
  await addEntries(25);
  await expect.poll(() => root.state.get().deviceSettings?.transactionsAtLastReminder).toBe(25);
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
  const requests = () => [root.rateReminders.get().openRequested, root.deadlineReminders.get().openRequested];
  tapNotification(`${RATE_REVIEW_PREFIX}2027-03-08`, 'rates', 'a button on it');
  tapNotification('phone-1', 'backup');
  expect(requests()).toEqual([false, false]);
  tapNotification(`${RATE_REVIEW_PREFIX}2027-03-08`, 'rates');
  expect(requests()).toEqual([true, false]);
  expect(testNotifications.last).toBeUndefined();
  await unlock(root, PASSPHRASE, false);
  expect(requests()).toEqual([true, false]);
  await deleteWallet(root, PASSPHRASE);
  expect(requests()).toEqual([false, false]);
  stopTaps();
});
