import { beforeEach, expect, test, vi } from 'vitest';
import { testNotifications } from '../platform/testing/notifications';
import {
  backupReminderStatus,
  cleanupUnownedBackupReminders,
  configureBackupReminder,
  notifyTransactionBackupDue,
  reconcileBackupReminder,
  removeAllBackupReminders,
} from './backupReminders';
import { syncDeadlineReminders, syncRateReviews, testDeadlineReminder } from './datedReminders';
import { DEADLINE_PREFIX, RATE_REVIEW_PREFIX } from './plannedReminder';

const DAY_MS = 86_400_000;
const NOW = new Date(2027, 2, 1, 12).getTime();
const DEADLINES = [{ trialEndsOn: '2027-03-05' }, { cancelBy: '2027-03-09' }] as const;
const RATE = {
  startsOn: '2027-03-01',
  endsOn: '2027-03-10',
  lastReviewedOn: '2027-03-01',
  reviewEveryDays: 7,
} as const;
const FIRST = `${DEADLINE_PREFIX}2027-03-04`;
const SECOND = `${DEADLINE_PREFIX}2027-03-08`;

/** What was asked of the phone since the last look, without questions. */
let calls: string[] = [];
const changes = () => calls.splice(0).filter((call) => !/^(allowed|list)/.test(call));
const scheduled = () => [...testNotifications.scheduled.keys()];
/** The phone fails with these calls, each once. */
const refuse = (...refused: string[]) => {
  testNotifications.onCall = (name, identifier = '') => {
    calls.push(`${name} ${identifier}`.trim());
    const index = refused.indexOf(name);
    if (index < 0) return;
    refused.splice(index, 1);
    throw new Error(`no ${name}`);
  };
};

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: NOW });
  Object.assign(testNotifications, { allowed: true, answer: true, scheduled: new Map(), delivered: [] });
  calls = [];
  refuse();
});

test('the phone keeps the reminders of the latest dates, in the latest language, and nothing about what they are for', async () => {
  expect(await syncDeadlineReminders(DEADLINES, true, 'en')).toEqual({
    scheduledDays: 2,
    deferredDays: 0,
    needsReview: [],
  });
  await syncRateReviews([RATE], true, 'en', () => {});
  expect(scheduled()).toEqual([FIRST, SECOND, `${RATE_REVIEW_PREFIX}2027-03-08`]);
  expect(testNotifications.scheduled.get(FIRST)).toMatchObject({
    title: 'Review your subscription deadlines',
    data: { route: 'recurring', language: 'en' },
    when: { at: new Date(2027, 2, 4, 9).getTime() },
  });
  changes();
  await syncDeadlineReminders(DEADLINES, true, 'en');
  expect(changes()).toEqual([]);
  await syncDeadlineReminders(DEADLINES.slice(1), true, 'fr');
  expect(changes()).toEqual([`cancel ${FIRST}`, `schedule ${SECOND}`]);
  testNotifications.allowed = false;
  await expect(syncDeadlineReminders(DEADLINES, true, 'fr')).rejects.toThrow('need notification permission');
  expect(changes()).toEqual([]);
  await syncDeadlineReminders(DEADLINES, false, 'fr');
  expect(scheduled()).toEqual([`${RATE_REVIEW_PREFIX}2027-03-08`]);
});

test('the first update after a start schedules again what the phone lists, and may have forgotten to deliver', async () => {
  await syncDeadlineReminders(DEADLINES, true, 'en');
  vi.resetModules();
  const [restarted, phone] = await Promise.all([
    import('./datedReminders'),
    import('../platform/testing/notifications'),
  ]);
  const asked: string[] = [];
  const onCall = (name: string) => asked.push(name);
  Object.assign(phone.testNotifications, { scheduled: testNotifications.scheduled, onCall });
  await restarted.syncDeadlineReminders(DEADLINES, true, 'en');
  await restarted.syncDeadlineReminders(DEADLINES, true, 'en');
  expect(asked.filter((name) => name === 'schedule' || name === 'cancel')).toEqual(['schedule', 'schedule']);
});

/** Says that the vault was locked, from the moment on in which the phone is asked to schedule. */
const lockWhileScheduling = () => {
  if (calls.some((call) => call.startsWith('schedule'))) throw new Error('locked');
};

test('a lock in the middle takes back what was just scheduled', async () => {
  await expect(syncDeadlineReminders(DEADLINES, true, 'en', lockWhileScheduling)).rejects.toThrow('locked');
  calls = [];
  await expect(testDeadlineReminder('en', lockWhileScheduling)).rejects.toThrow('locked');
  expect(scheduled()).toEqual([]);
});

test('a lock in the middle of an update loses no reminder that was there', async () => {
  await syncDeadlineReminders(DEADLINES, true, 'en');
  changes();
  await expect(syncDeadlineReminders(DEADLINES, true, 'fr', lockWhileScheduling)).rejects.toThrow('locked');
  expect(scheduled()).toEqual([FIRST, SECOND]);
});

test('what the phone refuses once is made up for by the next update', async () => {
  refuse('schedule');
  await expect(syncDeadlineReminders(DEADLINES, true, 'en')).rejects.toThrow('Some deadline reminders could not');
  expect(scheduled()).toEqual([SECOND]);
  refuse('cancel');
  await expect(syncDeadlineReminders(DEADLINES.slice(0, 1), true, 'en')).rejects.toThrow('Could not remove old');
  await syncDeadlineReminders(DEADLINES.slice(0, 1), true, 'en');
  expect(scheduled()).toEqual([FIRST]);
});

test('a weekly reminder takes the place of a monthly one, and says when it comes next', async () => {
  const stored: unknown[] = [];
  const commit = async (identifier?: string) => void stored.push(identifier, ...scheduled());
  const monthly = await configureBackupReminder('monthly', undefined, undefined, undefined, 'en');
  const weekly = await configureBackupReminder('weekly', monthly, undefined, commit, 'en');
  expect(stored).toEqual([weekly, monthly, weekly]);
  expect(scheduled()).toEqual([weekly]);
  expect(testNotifications.scheduled.get(weekly ?? '')).toMatchObject({ when: { everySeconds: 604_800 } });
  vi.setSystemTime(NOW + 17 * DAY_MS);
  expect(await backupReminderStatus(weekly)).toEqual({ permission: true, scheduled: true, nextAt: NOW + 21 * DAY_MS });
  expect(await configureBackupReminder('off', weekly, undefined, commit, 'en')).toBeUndefined();
  expect(await backupReminderStatus(weekly)).toEqual({ permission: true, scheduled: false });
});

const full = async () => {
  throw new Error('full');
};

test.each<[string, readonly string[], (() => Promise<void>) | undefined, string, readonly string[]]>([
  ['storing the choice', [], full, 'full', ['old']],
  ['storing it, and taking the new one back', ['cancel'], full, 'The reminder change was not saved', ['old', 'new']],
  ['removing the old one', ['cancel'], async () => {}, 'Your reminder choice was saved, but', ['old', 'new']],
  ['removing the old one, without a commit', ['cancel'], undefined, 'no cancel', ['old']],
  ['removing both', ['cancel', 'cancel'], undefined, 'Could not finish changing reminders', ['old', 'new']],
])('a change of the backup reminder that fails at %s', async (_name, refused, commit, message, left) => {
  const old = await configureBackupReminder('monthly', undefined, undefined, undefined, 'en');
  refuse(...refused);
  await expect(configureBackupReminder('weekly', old, undefined, commit, 'en')).rejects.toThrow(message);
  expect(scheduled().map((identifier) => (identifier === old ? 'old' : 'new'))).toEqual(left);
});

test('the stored choice is put right after the phone has changed', async () => {
  let current: string | undefined;
  const commit = async (identifier?: string) => {
    current = identifier;
  };
  const reconcile = (choice: 'weekly' | '25-transactions', language = 'en') =>
    reconcileBackupReminder(choice, current, () => {}, commit, language);
  expect(await reconcile('weekly')).toBe(true);
  const first = current;
  expect(await reconcile('weekly')).toBe(true);
  expect(scheduled()).toEqual([first]);
  await reconcile('weekly', 'fr');
  expect(scheduled()).toEqual([current]);
  expect(current).not.toBe(first);

  testNotifications.allowed = false;
  expect(await reconcile('25-transactions')).toBe(false);
  expect(await notifyTransactionBackupDue(() => {})).toBe(false);
  expect(await reconcile('weekly')).toBe(false);
  expect([current, scheduled().length]).toEqual([undefined, 1]);
  await syncDeadlineReminders([], false, 'en');
  await cleanupUnownedBackupReminders([]);
  expect(scheduled()).toEqual([]);
});

test('a clean-up spares what it does not own, and a deletion spares nothing', async () => {
  const owned = await configureBackupReminder('weekly', undefined);
  await configureBackupReminder('monthly', undefined);
  await syncDeadlineReminders(DEADLINES, true, 'en');
  await notifyTransactionBackupDue(() => {});
  await cleanupUnownedBackupReminders([owned ?? '']);
  expect(scheduled()).toEqual([owned, FIRST, SECOND]);
  await removeAllBackupReminders();
  expect([scheduled(), testNotifications.delivered]).toEqual([[], []]);
});

test('a phone that does not answer is given up after five seconds, and left alone for a minute', async () => {
  vi.useFakeTimers({ now: NOW });
  testNotifications.onCall = (name) => {
    calls.push(name);
    return new Promise(() => undefined);
  };
  const removal = removeAllBackupReminders().catch((error: Error) => error.message);
  await vi.advanceTimersByTimeAsync(4900);
  expect(await Promise.race([removal, 'waiting'])).toBe('waiting');
  await vi.advanceTimersByTimeAsync(200);
  expect(await removal).toContain('does not answer');
  await expect(removeAllBackupReminders()).rejects.toThrow('does not answer');
  expect(calls).toEqual(['cancelAll']);
  refuse();
  await vi.advanceTimersByTimeAsync(60_000);
  await removeAllBackupReminders();
});
