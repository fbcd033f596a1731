/** What reminds somebody to save an encrypted backup: a notification that repeats, or one after 25 new entries. */
import type { BackupReminder } from '../ledger/types';
import { preloadCatalog } from '../localization/loadCatalog';
import { currentLanguage } from '../localization/presentation';
import { tr } from '../localization/translate';
import {
  askForNotifications,
  cancelAllNotifications,
  cancelNotification,
  dismissNotifications,
  notificationsAllowed,
  scheduledNotifications,
  scheduleNotification,
  setNotificationChannel,
} from '../platform/notifications';
import { answered } from './answered';
import { notificationWrites } from './notificationWrites';
import { commitReminderSchedule, replaceReminderSchedule } from './reminderSwaps';

const CHANNEL = 'encrypted-backup-reminders';
const DAY_SECONDS = 86_400;
const INTERVAL_DAYS: Partial<Record<BackupReminder, number>> = { weekly: 7, monthly: 30 };

/** Stores which reminder is in force, or that there is none. Must not wait for another change of notifications. */
type Commit = (identifier: string | undefined) => Promise<void>;

export interface BackupReminderStatus {
  /** Notifications are allowed. */
  readonly permission: boolean;
  readonly scheduled: boolean;
  /** The next delivery, in ms since the epoch. */
  readonly nextAt?: number;
}

const cancel = (identifier: string) => answered(() => cancelNotification(identifier));

/** Asks the person, who may take long: nothing else waits for it. Every choice but "off" needs it first. */
export async function requestBackupReminderPermission(language = currentLanguage()): Promise<void> {
  await preloadCatalog(language);
  const name = tr('Encrypted backup reminders', language);
  await answered(() => setNotificationChannel({ id: CHANNEL, name, vibration: [0, 180] }));
  assertAllowed(await askForNotifications());
}

function assertAllowed(allowed: boolean): void {
  if (!allowed) throw new Error('Notification permission is required for scheduled backup reminders.');
}

/** Applies a new choice. Gives the reminder that repeats from now on, if there is one. */
export function configureBackupReminder(
  choice: BackupReminder,
  previous: string | undefined,
  assertCurrent = () => {},
  commit?: Commit,
  language = currentLanguage(),
): Promise<string | undefined> {
  return notificationWrites.enqueue(async () => {
    assertCurrent();
    const create = () => createBackupReminder(choice, language);
    if (!commit) return replaceReminderSchedule(previous, create, cancel);
    return commitReminderSchedule(previous, create, cancel, commit);
  });
}

async function createBackupReminder(choice: BackupReminder, language: string): Promise<string | undefined> {
  if (choice === 'off') return undefined;
  assertAllowed(await answered(notificationsAllowed));
  return scheduleBackupReminder(choice, language);
}

async function scheduleBackupReminder(choice: BackupReminder, language: string): Promise<string | undefined> {
  const intervalDays = INTERVAL_DAYS[choice];
  if (!intervalDays) return undefined;
  await preloadCatalog(language);
  const everySeconds = intervalDays * DAY_SECONDS;
  const firstFireAt = Date.now() + everySeconds * 1000;
  const request = {
    channelId: CHANNEL,
    title: tr('Back up your private wallet', language),
    body: tr(
      'Open Quonda and save a fresh encrypted backup. Wallet contents are never included in this notification.',
      language,
    ),
    data: { route: 'backup', scheduledBackup: true, language, firstFireAt, intervalDays },
    when: { everySeconds },
  };
  return answered(() => scheduleNotification(request));
}

/**
 * Brings the repeating reminder in line with the stored choice and the language. Answers false when there should be
 * reminders and notifications are not allowed.
 */
export function reconcileBackupReminder(
  choice: BackupReminder,
  current: string | undefined,
  assertCurrent: () => void,
  commit: Commit,
  language = currentLanguage(),
): Promise<boolean> {
  return notificationWrites.enqueue(async () => {
    assertCurrent();
    const scheduled = await answered(scheduledNotifications);
    const existing = scheduled.find(({ identifier, data }) => identifier === current && data.scheduledBackup === true);
    const allowed = choice === 'off' || (await answered(notificationsAllowed));
    assertCurrent();
    if (!allowed || !INTERVAL_DAYS[choice]) {
      await commit(undefined);
      if (existing && allowed) await cancel(existing.identifier); // else the next clean-up removes it
      return allowed;
    }
    if (existing?.data.language === language) return true;
    await commitReminderSchedule(
      existing?.identifier,
      () => scheduleBackupReminder(choice, language),
      cancel,
      async (identifier) => {
        assertCurrent();
        await commit(identifier);
      },
    );
    return true;
  });
}

/** Removes every repeating reminder that no setting knows of. */
export function cleanupUnownedBackupReminders(owned: readonly string[], assertCurrent = () => {}): Promise<void> {
  return notificationWrites.enqueue(async () => {
    assertCurrent();
    const scheduled = await answered(scheduledNotifications);
    for (const { identifier, data, repeats } of scheduled) {
      assertCurrent();
      const reminds = data.route === 'backup' && (data.scheduledBackup === true || repeats);
      if (reminds && !owned.includes(identifier)) await cancel(identifier);
    }
  });
}

/** Tells that 25 entries have come since the last backup. Answers whether the person can have seen it. */
export function notifyTransactionBackupDue(assertCurrent: () => void, language = currentLanguage()): Promise<boolean> {
  return notificationWrites.enqueue(async () => {
    assertCurrent();
    if (!(await answered(notificationsAllowed))) return false;
    await preloadCatalog(language);
    const request = {
      channelId: CHANNEL,
      title: tr('25 new transactions recorded', language),
      body: tr('Your encrypted wallet is due for a new backup.', language),
      data: { route: 'backup' },
    };
    await answered(() => scheduleNotification(request));
    return true;
  });
}

/** Removes every notification of the app, of all kinds, also those that were delivered. */
export function removeAllBackupReminders(): Promise<void> {
  return notificationWrites.enqueue(async () => {
    await answered(cancelAllNotifications);
    await answered(dismissNotifications);
  });
}

export async function backupReminderStatus(identifier: string | undefined): Promise<BackupReminderStatus> {
  const [permission, scheduled] = await Promise.all([answered(notificationsAllowed), answered(scheduledNotifications)]);
  const reminder = scheduled.find((each) => each.identifier === identifier);
  return { permission, scheduled: reminder !== undefined, ...nextDelivery(reminder?.data) };
}

function nextDelivery(data: { readonly firstFireAt?: unknown; readonly intervalDays?: unknown } = {}) {
  const first = Number(data.firstFireAt);
  const intervalMs = Number(data.intervalDays) * DAY_SECONDS * 1000;
  if (!Number.isFinite(first) || !(intervalMs > 0)) return {};
  return { nextAt: first + Math.max(0, Math.ceil((Date.now() - first) / intervalMs)) * intervalMs };
}
