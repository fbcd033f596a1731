/*
 * Turns the due dates of schedules into stored entries and moves each schedule past them. The work
 * has two passes: the first steps every rule through its due dates and collects those that nothing
 * has settled, the second builds their entries and appends them to the list. The limits throw
 * before anything is returned, so a catch-up comes whole or not at all. Whether an entry posts or
 * waits is decided for its own date, since price and rate can differ from one date to the next.
 */
import { assertWalletReportingRange } from '../balances';
import { dateKey, nextRecurringDate } from '../dates';
import { nextRevision } from '../entryFields';
import { VAULT_LIMITS } from '../limits';
import { occurrenceEntryId, occurrenceFields, recurringMoneyAtDate, settledBy } from '../occurrences';
import { recurringRateNeedsReview } from '../rates/savedRates';
import { advanceTransactionReminder } from '../reminderCounter';
import type { DateKey, RecurringRule, Transaction, Wallet } from '../types';
import { recurringMode } from './scheduleEdits';
import { recurringAnchor } from './schedules';

/** Records every occurrence that has come due and moves the schedules past it. */
export function materializeRecurringEntries(wallet: Wallet, today?: DateKey): Wallet {
  return caughtUpWallet(wallet, today).next;
}

function caughtUpWallet(wallet: Wallet, today = dateKey(new Date())): { next: Wallet; recorded: Transaction[] } {
  const isSettled = settledBy(wallet.transactions, wallet.tombstones);
  const due: { readonly rule: RecurringRule; readonly date: DateKey }[] = [];
  let steps = 0;

  const caughtUp = (rule: RecurringRule): RecurringRule => {
    let { nextDate, lastProcessedDate } = rule;
    while (isDue({ ...rule, nextDate }, today)) {
      steps += 1;
      // Steps count over all schedules and include settled dates, which the capacity check below
      // never sees. This is what bounds the loop for a schedule left alone for very long.
      if (steps > VAULT_LIMITS.transactions) {
        throw new Error('Too many scheduled occurrences to update at once. Review the schedule dates and retry.');
      }
      if (!isSettled(rule.id, nextDate)) {
        // Collected dates already count as entries: with room for one more, the first is taken and
        // the second throws.
        if (wallet.transactions.length + due.length >= VAULT_LIMITS.transactions) {
          throw new Error('The transaction capacity has been reached. No scheduled entries were saved.');
        }
        due.push({ rule, date: nextDate });
      }
      // Settled dates move the schedule too, or the loop would meet the same date forever.
      lastProcessedDate = nextDate;
      nextDate = nextRecurringDate(nextDate, rule.frequency, recurringAnchor(rule), rule.interval);
    }
    // An untouched rule comes back as the same object, and prepareRecurringCatchUp compares by
    // identity to see whether any moved.
    return nextDate === rule.nextDate
      ? rule
      : { ...rule, nextDate, ...(lastProcessedDate && { lastProcessedDate }), revision: nextRevision(rule) };
  };

  const recurringEntries = wallet.recurringEntries.map(caughtUp);
  const recorded = due.map(({ rule, date }) => recordedOccurrence(wallet, rule, date));
  const next = { ...wallet, transactions: wallet.transactions.concat(recorded), recurringEntries };
  assertWalletReportingRange(next);
  return { next: advanceTransactionReminder(wallet, next), recorded };
}

/** Whether the entry of a due date will wait for its person. Without its saved rate, every foreign one does. */
export function asksToConfirm(wallet: Wallet, rule: RecurringRule, date = rule.nextDate): boolean {
  return (
    recurringMode(rule) === 'remind_only' || recurringRateNeedsReview(wallet, recurringMoneyAtDate(rule, date), date)
  );
}

export function hasDueSchedule(wallet: Wallet, today: DateKey): boolean {
  return wallet.recurringEntries.some((rule) => isDue(rule, today));
}

function isDue({ active, nextDate, endDate }: RecurringRule, today: DateKey): boolean {
  // Both bounds are inclusive: a schedule that ends today still brings today's entry.
  return active && nextDate <= today && (!endDate || nextDate <= endDate);
}

/** The catch-up as a change to commit: the very same wallet when nothing was due. */
export function prepareRecurringCatchUp(
  wallet: Wallet,
  today?: DateKey,
): { wallet: Wallet; recorded: readonly Transaction[]; posted: number; pending: number } {
  const { next, recorded } = caughtUpWallet(wallet, today);
  // A schedule can move without recording anything, as when the entry of its due date was deleted
  // before. That move has to be committed as well.
  const moved = next.recurringEntries.some((rule, index) => rule !== wallet.recurringEntries[index]);
  const posted = recorded.filter(({ status }) => status === 'posted').length;
  return { wallet: recorded.length > 0 || moved ? next : wallet, recorded, posted, pending: recorded.length - posted };
}

function recordedOccurrence(wallet: Wallet, rule: RecurringRule, date: DateKey): Transaction {
  const fields = occurrenceFields(rule, date);
  const now = new Date().toISOString();
  // The flag tells the two reasons for waiting apart: a reminder whose rate needs no review is
  // pending without it.
  return {
    ...fields,
    ...(recurringRateNeedsReview(wallet, fields, date) && { needsRateReview: true }),
    id: occurrenceEntryId(rule.id, date),
    status: asksToConfirm(wallet, rule, date) ? 'pending_confirmation' : 'posted',
    revision: 1,
    createdAt: now,
    updatedAt: now,
  };
}
