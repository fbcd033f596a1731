import type { Wallet } from '../ledger/types';
import { text } from '../localization/translate';
import type { Store } from '../platform/store';
import {
  requestDeadlineReminderPermission,
  requestRateReviewPermission,
  syncDeadlineReminders,
  syncRateReviews,
} from '../reminders/datedReminders';
import type { DeadlineRecord } from '../reminders/planDeadlineReminders';
import type { RateReviewRecord } from '../reminders/planRateReviews';
import {
  loadDeadlineReminderVault,
  loadRateReviewVault,
  saveDeadlineReminderVault,
  saveRateReviewVault,
} from '../vault/deviceItems';
import type { Reminders } from './reminderStore';
import type { Root } from './root';

/** What one kind of dated reminders does differently. */
export interface ReminderKind<DatedRecord = unknown> {
  readonly storeOf: (root: Root) => Store<Reminders>;
  /** The vault for which this device has them turned on. */
  readonly loadVault: () => Promise<string | undefined>;
  readonly saveVault: (vaultId: string | undefined) => Promise<void>;
  /** The dates that they depend on, and nothing else. */
  readonly recordsOf: (wallet: Wallet) => readonly DatedRecord[];
  readonly requestPermission: () => Promise<void>;
  /** Gets what `recordsOf` has given. */
  sync(
    records: readonly DatedRecord[],
    enabled: boolean,
    language: string,
    assertCurrent: () => void,
  ): Promise<Pick<Reminders, 'scheduled' | 'deferred' | 'needsReview'>>;
  readonly unreadable: string;
  readonly notUpdated: string;
  readonly notChanged: string;
}

export const RATE_REVIEWS: ReminderKind<RateReviewRecord> = {
  storeOf: (root) => root.rateReminders,
  loadVault: loadRateReviewVault,
  saveVault: saveRateReviewVault,
  recordsOf: ({ settings }) =>
    (settings.ratePolicies ?? []).map(({ startsOn, endsOn, lastReviewedOn, reviewEveryDays }) => ({
      startsOn,
      ...(endsOn && { endsOn }),
      lastReviewedOn,
      reviewEveryDays,
    })),
  requestPermission: requestRateReviewPermission,
  sync: async (...request) => ({ ...(await syncRateReviews(...request)), needsReview: [] }),
  unreadable: text('Could not read rate-review permission. Retry.'),
  notUpdated: text('Could not update rate reminders. Check notification permission and retry.'),
  notChanged: text('Could not change rate reminders. Check notification permission and retry.'),
};

const DEADLINES_NOT_UPDATED = text(
  'Could not update deadline reminders. Check notification permission in device Settings, then retry.',
);

export const DEADLINES: ReminderKind<DeadlineRecord> = {
  storeOf: (root) => root.deadlineReminders,
  loadVault: loadDeadlineReminderVault,
  saveVault: saveDeadlineReminderVault,
  recordsOf: ({ recurringEntries }) =>
    recurringEntries.flatMap(({ trialEndsOn, cancelBy }) =>
      trialEndsOn || cancelBy ? [{ ...(trialEndsOn && { trialEndsOn }), ...(cancelBy && { cancelBy }) }] : [],
    ),
  requestPermission: requestDeadlineReminderPermission,
  async sync(...request) {
    const { scheduledDays, deferredDays, needsReview } = await syncDeadlineReminders(...request);
    return { scheduled: scheduledDays, deferred: deferredDays, needsReview };
  },
  unreadable: DEADLINES_NOT_UPDATED,
  notUpdated: DEADLINES_NOT_UPDATED,
  notChanged: text(
    'Could not change deadline reminders. Check notification permission in device Settings, then retry.',
  ),
};

/**
 * All of them. What the start loads cannot load these, so `followReminderTaps` and `finishLocalDeletion` name each kind
 * themselves.
 */
export const DATED_REMINDERS: readonly ReminderKind[] = [DEADLINES, RATE_REVIEWS];
