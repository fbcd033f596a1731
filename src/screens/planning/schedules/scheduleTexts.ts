import { asksToConfirm } from '../../../ledger/recurring/catchUp';
import { scheduleEnded } from '../../../ledger/recurring/commitments';
import { recurringMode } from '../../../ledger/recurring/scheduleEdits';
import type { DateKey, RecurringRule, Wallet } from '../../../ledger/types';
import { formatDate } from '../../../localization/formattingStore';
import { listed, tr } from '../../../localization/translate';
import { recurringFrequencyLabel } from '../../../ui/inputs/recurringFrequencyLabel';

/** How often it repeats, and when the next time is. */
export function scheduleLines(rule: RecurringRule): string {
  const { frequency, interval, nextDate, endDate } = rule;
  const due =
    endDate && scheduleEnded(rule)
      ? tr('Ended {date}', undefined, { date: formatDate(endDate) })
      : tr('Next {date}', undefined, { date: formatDate(nextDate) });
  return `${recurringFrequencyLabel(frequency, interval)}\n${due}`;
}

/** What else there is to know about a schedule, a line each. */
export function scheduleNotes(wallet: Wallet, rule: RecurringRule, today: DateKey): readonly string[] {
  const { active, trialEndsOn, cancelBy, endDate } = rule;
  const notes: string[] = [];
  if (recurringMode(rule) === 'auto_post' && asksToConfirm(wallet, rule)) {
    notes.push(
      tr('Entries in another currency wait for you to confirm them, unless you add them with a saved exchange rate.'),
    );
  }
  if (!active) notes.push(tr('Paused. Missed dates will be skipped when resumed.'));
  else if (scheduleEnded(rule)) notes.push(tr('Missed dates will be skipped when resumed.'));
  if (trialEndsOn) notes.push(tr('Trial ends {date}', undefined, { date: formatDate(trialEndsOn) }));
  if (cancelBy) {
    const deadline = tr('Cancel with provider by {date}', undefined, { date: formatDate(cancelBy) });
    notes.push(listed(deadline, cancelBy < today ? tr('Deadline passed') : undefined));
  }
  if (endDate && !scheduleEnded(rule)) {
    notes.push(tr('Last charge on or before {date}', undefined, { date: formatDate(endDate) }));
  }
  return notes;
}
