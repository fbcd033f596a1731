/** Reminders on a day: of the deadlines of subscriptions, and of saved exchange rates that are due for a review. */
import { preloadCatalog } from '../localization/loadCatalog';
import { currentLanguage } from '../localization/presentation';
import { text, tr } from '../localization/translate';
import {
  askForNotifications,
  cancelNotification,
  notificationsAllowed,
  scheduledNotifications,
  scheduleNotification,
  setNotificationChannel,
} from '../platform/notifications';
import { answered } from './answered';
import { notificationWrites } from './notificationWrites';
import { type DeadlinePlan, type DeadlineRecord, planDeadlineReminders } from './planDeadlineReminders';
import { DEADLINE_PREFIX, type PlannedReminder, RATE_REVIEW_PREFIX } from './plannedReminder';
import { planRateReviews, type RateReviewPlan, type RateReviewRecord } from './planRateReviews';
import { reconcileDeadlineReminders, withdrawUnlessCurrent } from './reconcileDeadlineReminders';

interface NoticeKind {
  readonly prefix: string;
  /** What a tap on it leads to. */
  readonly route: string;
  readonly channelId: string;
  readonly channelName: string;
  readonly title: string;
  readonly body: string;
}

const DEADLINE_NOTICE: NoticeKind = {
  prefix: DEADLINE_PREFIX,
  route: 'recurring',
  channelId: 'private-subscription-deadlines',
  channelName: text('Private subscription deadlines'),
  title: text('Review your subscription deadlines'),
  body: text(
    'Open Quonda to check upcoming trial or cancellation dates. Cancel services with their providers separately.',
  ),
};

const RATE_NOTICE: NoticeKind = {
  prefix: RATE_REVIEW_PREFIX,
  route: 'rates',
  channelId: 'private-rate-reviews',
  channelName: text('Exchange-rate reviews'),
  title: text('Review your exchange rates'),
  body: text('Open Quonda to check your saved rates. Nothing is downloaded or changed by this reminder.'),
};

/**
 * What this run of the app has scheduled. Android forgets to deliver the others after somebody has stopped the app by
 * force, and lists them all the same.
 */
const scheduledHere = new Set<string>();

export interface DeadlineSyncResult extends Omit<DeadlinePlan, 'reminders'> {
  readonly scheduledDays: number;
}

export interface RateReviewSyncResult extends Omit<RateReviewPlan, 'reminders'> {
  readonly scheduled: number;
}

/** Brings the reminders of deadlines in line with the records, or removes them all. */
export async function syncDeadlineReminders(
  records: readonly DeadlineRecord[],
  enabled: boolean,
  language: string,
  assertCurrent = () => {},
): Promise<DeadlineSyncResult> {
  const refusal = 'Deadline reminders need notification permission. Check device Settings and retry.';
  const plan = () => planDeadlineReminders(enabled ? records : []);
  const { reminders, ...rest } = await sync(DEADLINE_NOTICE, plan, enabled && refusal, language, assertCurrent);
  return { scheduledDays: reminders.length, ...rest };
}

/** Brings the reminders of saved rates in line with the records, or removes them all. */
export async function syncRateReviews(
  records: readonly RateReviewRecord[],
  enabled: boolean,
  language: string,
  assertCurrent: () => void,
): Promise<RateReviewSyncResult> {
  const refusal = 'Rate reviews need notification permission. Check device Settings and retry.';
  const plan = () => planRateReviews(enabled ? records : []);
  const { reminders, deferred } = await sync(RATE_NOTICE, plan, enabled && refusal, language, assertCurrent);
  return { scheduled: reminders.length, deferred };
}

/** `refusal` is what to say without permission. Removing needs none. */
function sync<Plan extends { readonly reminders: readonly PlannedReminder[] }>(
  kind: NoticeKind,
  makePlan: () => Plan,
  refusal: string | false,
  language: string,
  assertCurrent: () => void,
): Promise<Plan> {
  return notificationWrites.enqueue(async () => {
    assertCurrent();
    if (refusal && !(await answered(notificationsAllowed))) throw new Error(refusal);
    await preloadCatalog(language);
    const plan = makePlan();
    const scheduler = {
      list: () => standingReminders(language),
      cancel,
      schedule: (reminder: PlannedReminder) => schedule(kind, reminder, language),
    };
    await reconcileDeadlineReminders(plan.reminders, scheduler, assertCurrent, kind.prefix);
    return plan;
  });
}

/** One in another language, or of an earlier run of the app, counts as one for another time. */
async function standingReminders(language: string): Promise<readonly PlannedReminder[]> {
  const scheduled = await answered(scheduledNotifications);
  return scheduled.map(({ identifier, data }) => {
    const stays = data.language === language && scheduledHere.has(identifier);
    return { identifier, fireAt: stays ? Number(data.fireAt) : Number.NaN };
  });
}

const cancel = (identifier: string) => answered(() => cancelNotification(identifier));

async function schedule(kind: NoticeKind, { identifier, fireAt }: PlannedReminder, language: string): Promise<void> {
  const { route, channelId, title, body } = kind;
  const request = {
    identifier,
    channelId,
    title: tr(title, language),
    body: tr(body, language),
    data: { route, language, fireAt },
    when: { at: fireAt },
  };
  await answered(() => scheduleNotification(request));
  scheduledHere.add(identifier);
}

/** Shows a person in five seconds what such a reminder looks like. */
export function testDeadlineReminder(language: string, assertCurrent = () => {}): Promise<void> {
  return notificationWrites.enqueue(async () => {
    assertCurrent();
    if (!(await answered(notificationsAllowed))) throw new Error('Notification permission is required.');
    await preloadCatalog(language);
    assertCurrent();
    const identifier = `${DEADLINE_PREFIX}test`;
    await schedule(DEADLINE_NOTICE, { identifier, fireAt: Date.now() + 5000 }, language);
    await withdrawUnlessCurrent(identifier, { cancel }, assertCurrent);
  });
}

export function requestDeadlineReminderPermission(): Promise<void> {
  return requestPermission(DEADLINE_NOTICE, 'Allow notifications in device Settings to enable deadline reminders.');
}

export function requestRateReviewPermission(): Promise<void> {
  return requestPermission(RATE_NOTICE, 'Allow notifications in device Settings to enable rate reviews.');
}

/** Not in the queue, on which saves may wait while a person thinks about the prompt. */
async function requestPermission({ channelId, channelName }: NoticeKind, refusal: string): Promise<void> {
  // Before there is a channel, Android does not ask.
  await answered(() => setNotificationChannel({ id: channelId, name: tr(channelName, currentLanguage()) }));
  if (!(await askForNotifications())) throw new Error(refusal);
}
