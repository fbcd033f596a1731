import { deliversNotifications } from '../../../platform/notifications';
import type { DeadlineReminderState, RateReminderState } from '../../../reminders/reminderSwitch';
import { useStore } from '../../../ui/display/useStore';
import { changeReminders, retryReminders, testReminder } from '../../duties/reminders/changeReminders';
import { DEADLINES, RATE_REVIEWS, type ReminderKind } from '../../reminderKinds';
import type { Reminders } from '../../reminderStore';
import type { Root } from '../../root';
import { useOpenVault } from '../useOpenVault';
import { useAfterWriting } from './useAfterWriting';

/** Somebody has tapped a reminder to review saved exchange rates: the settings show them. */
export function useRatesRequested(): object | undefined {
  const { root } = useOpenVault();
  return useAfterWriting(useStore(root.rateReminders, ({ openRequested }) => openRequested));
}

/** What the switch for reviews of saved exchange rates shows and does. */
export function useRateReviews(): RateReminderState {
  const { root } = useOpenVault();
  const reminders = useStore(root.rateReminders);
  const { scheduled, deferred, openRequested } = reminders;
  return {
    ...switchOf(root, RATE_REVIEWS, reminders),
    scheduled,
    deferred,
    openRequested: openRequested !== undefined,
    onDismiss: () => root.rateReminders.set({ openRequested: undefined }),
  };
}

/** The same for deadlines of subscriptions. */
export function useDeadlineReminders(): DeadlineReminderState {
  const { root } = useOpenVault();
  const reminders = useStore(root.deadlineReminders);
  const { scheduled, deferred, needsReview } = reminders;
  return {
    ...switchOf(root, DEADLINES, reminders),
    scheduledDays: scheduled,
    deferredDays: deferred,
    needsReview,
    onTest: () => testReminder(root),
  };
}

function switchOf<DatedRecord>(root: Root, kind: ReminderKind<DatedRecord>, reminders: Reminders) {
  const { enabled, update, updateError, changing, failedChange } = reminders;
  return {
    available: deliversNotifications,
    enabled,
    busy: changing || update !== undefined,
    error: failedChange === undefined ? updateError : kind.notChanged,
    onChange: (on: boolean) => changeReminders(root, kind, on),
    onRetry: () => void retryReminders(root, kind),
  };
}
