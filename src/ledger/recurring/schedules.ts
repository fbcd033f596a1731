import { AmountError, convertCurrencyMinor, decimalToMinor } from '../../localization/money';
import { secureRandomUUID } from '../../platform/crypto';
import { dateKey, isCalendarDate, nextRecurringDate, recurringInterval } from '../dates';
import { entryAction, isPosted, nextRevision, revisionOf } from '../entryFields';
import { omit, withFieldsOf } from '../fields';
import { MONEY_FIELDS, recurringMoneyAtDate, TEMPLATE_FIELDS } from '../occurrences';
import { occurrenceKey } from '../postings';
import { recurringRateNeedsReview } from '../rates/savedRates';
import { recordBaseDigits, recordOriginalDigits } from '../recordDigits';
import type {
  DateKey,
  Minor,
  MoneyRecord,
  PriceChange,
  RecurringFrequency,
  RecurringInterval,
  RecurringMode,
  RecurringRule,
  Timestamp,
  Tombstone,
  Transaction,
  Wallet,
} from '../types';
import { scheduleEnded } from './commitments';

type RecurringDates = Pick<RecurringRule, 'endDate' | 'trialEndsOn' | 'cancelBy'>;

/** In years, such as from 1896 to 1904. */
const LONGEST_WAIT_FOR_29_FEBRUARY = 8;

const repeatable = (entry: Transaction) => ['spent', 'received'].includes(entryAction(entry));

/** Month and year steps aim at the day of the schedule's first date. */
export function recurringAnchor(rule: RecurringRule): DateKey {
  return rule.startDate ?? rule.nextDate;
}

/** Makes a new entry the first occurrence of a schedule. */
export function startRepeat(
  entry: Transaction,
  frequency: RecurringFrequency,
  mode: RecurringMode = 'remind_only',
  interval?: RecurringInterval,
): { rule: RecurringRule; transaction: Transaction } {
  if (!repeatable(entry)) throw new Error('Repeats are available for expenses and income.');
  const id = secureRandomUUID();
  const rule: RecurringRule = {
    ...withFieldsOf({}, entry, [...TEMPLATE_FIELDS, ...MONEY_FIELDS]),
    id,
    frequency,
    ...(interval && { interval }),
    mode,
    active: true,
    revision: 1,
    startDate: entry.date,
    nextDate: nextRecurringDate(entry.date, frequency, entry.date, interval),
  };
  return { rule, transaction: { ...entry, recurringEntryId: id, occurrenceKey: occurrenceKey(id, entry.date) } };
}

/** Pauses or resumes. What fell due during the pause is skipped; today's occurrence stays due. */
export function setRecurringActive(
  rule: RecurringRule,
  active: boolean,
  today: DateKey = dateKey(new Date()),
): RecurringRule {
  if (active === rule.active) return rule;
  const { nextDate } = active ? continuedOn(today, rule) : rule;
  return { ...rule, active, nextDate, revision: nextRevision(rule) };
}

/** Leaves out what would have fallen due before a day. */
function continuedOn(day: DateKey, rule: RecurringRule): RecurringRule {
  let { nextDate } = rule;
  while (nextDate < day) {
    nextDate = nextRecurringDate(nextDate, rule.frequency, recurringAnchor(rule), rule.interval);
  }
  return { ...rule, nextDate };
}

/** Takes dates as typed; an empty text removes the date. */
export function updateRecurringDates(
  rule: RecurringRule,
  texts: Readonly<Partial<Record<keyof RecurringDates, string>>>,
): RecurringRule {
  const dates: { -readonly [Field in keyof RecurringDates]: DateKey } = {};
  for (const [field, text] of Object.entries(texts) as [keyof RecurringDates, string][]) {
    const date = text.trim();
    if (date === '') continue;
    if (!isCalendarDate(date)) throw new Error('Use a valid date as YYYY-MM-DD, or leave the date blank.');
    dates[field] = date;
  }
  if (dates.endDate && dates.endDate < recurringAnchor(rule)) {
    throw new Error('The last charge cannot be before this schedule starts.');
  }
  const changed = withFieldsOf(rule, dates, Object.keys(texts) as (keyof RecurringDates)[]);
  return { ...changed, revision: nextRevision(rule) };
}

/** A new price from a day on, at the exchange rate in force on that day. */
export function scheduleRecurringPrice(rule: RecurringRule, amountText: string, effectiveDate: DateKey): RecurringRule {
  if (!isCalendarDate(effectiveDate)) throw new Error('Choose a valid price start date.');
  const money = recurringMoneyAtDate(rule, effectiveDate);
  const originalAmount = positiveAmount(amountText, money);
  if (originalAmount === money.originalAmount) return rule;
  if (effectiveDate < rule.nextDate || (rule.endDate && effectiveDate > rule.endDate)) {
    throw new Error('Choose a price start date within the remaining schedule.');
  }
  const amount = inWalletCurrency(originalAmount, money);
  if (amount <= 0) throw new AmountError('This amount is below the smallest unit in the wallet currency.');
  const change: PriceChange = { ...money, originalAmount, amount, effectiveDate };
  const others = (rule.priceChanges ?? []).filter((other) => other.effectiveDate !== effectiveDate);
  const priceChanges = [...others, change].sort((a, b) => (a.effectiveDate < b.effectiveDate ? -1 : 1));
  return { ...rule, priceChanges, revision: nextRevision(rule) };
}

/** A new price of the schedule itself; its dated price changes stay. */
export function changeRecurringAmount(rule: RecurringRule, amountText: string): RecurringRule {
  const originalAmount = positiveAmount(amountText, rule);
  if (originalAmount === rule.originalAmount) return rule;
  const amount = inWalletCurrency(originalAmount, rule);
  if (amount <= 0) throw new AmountError('This amount is below the smallest unit in your wallet currency.');
  return { ...rule, amount, originalAmount, revision: nextRevision(rule) };
}

function positiveAmount(amountText: string, money: MoneyRecord): Minor {
  const amount = decimalToMinor(amountText, money.originalCurrency, 'typed', recordOriginalDigits(money));
  if (amount <= 0) throw new AmountError('Enter an amount greater than zero.');
  return amount;
}

function inWalletCurrency(originalAmount: Minor, money: MoneyRecord): Minor {
  const { originalCurrency, baseCurrency, rateText, exchangeRate } = money;
  const rate = rateText ?? exchangeRate;
  const digits = [recordOriginalDigits(money), recordBaseDigits(money)] as const;
  return convertCurrencyMinor(originalAmount, originalCurrency, baseCurrency, rate, ...digits);
}

/** Carries the edit of one entry over to its schedule and to that schedule's later entries that still wait. */
export function editFollowingOccurrences(
  wallet: Wallet,
  before: Transaction,
  after: Transaction,
  mode?: RecurringMode,
): Wallet {
  const ruleId = before.recurringEntryId;
  if (!ruleId) return wallet;
  if (!repeatable(after)) {
    throw new Error('Recurring changes support expenses or income. Apply this change to this entry only.');
  }
  const follows = (entry: Transaction) =>
    entry.recurringEntryId === ruleId && entry.id !== after.id && entry.date >= before.date && !isPosted(entry);
  return {
    ...wallet,
    transactions: wallet.transactions.map((entry) => (follows(entry) ? followingEntry(wallet, entry, after) : entry)),
    recurringEntries: wallet.recurringEntries.map((rule) =>
      rule.id === ruleId ? followingRule(rule, before.date, after, mode) : rule,
    ),
  };
}

function followingEntry(wallet: Wallet, entry: Transaction, edited: Transaction): Transaction {
  const fields = [...TEMPLATE_FIELDS, ...MONEY_FIELDS, 'action', 'categoryType'] as const;
  const changed = withFieldsOf(omit(entry, ['needsRateReview']), edited, fields);
  return {
    ...changed,
    ...(recurringRateNeedsReview(wallet, changed, entry.date) && { needsRateReview: true }),
    revision: nextRevision(entry),
    updatedAt: edited.updatedAt,
  };
}

function followingRule(
  rule: RecurringRule,
  since: DateKey,
  edited: Transaction,
  mode: RecurringMode | undefined,
): RecurringRule {
  const earlierPrices = (rule.priceChanges ?? []).filter(({ effectiveDate }) => effectiveDate < since);
  const newPrice = { ...withFieldsOf({}, edited, MONEY_FIELDS), effectiveDate: since };
  return {
    ...withFieldsOf(rule, edited, [...TEMPLATE_FIELDS, ...MONEY_FIELDS]),
    ...(rule.priceChanges?.length && { priceChanges: [...earlierPrices, newPrice] }),
    ...(mode && { mode }),
    revision: nextRevision(rule),
  };
}

/** Puts an edited list in place of the wallet's schedules. The entries that a removed schedule made stay. */
export function replaceRecurringRules(
  wallet: Wallet,
  rules: readonly RecurringRule[],
  deletedAt: Timestamp = new Date().toISOString(),
): Wallet {
  const kept = new Set(rules.map(({ id }) => id));
  const previous = new Map(wallet.recurringEntries.map((rule) => [rule.id, rule]));
  const removed = wallet.recurringEntries.filter(({ id }) => !kept.has(id));
  const deletions = removed.map(
    (rule): Tombstone => ({
      entityType: 'recurring_rule',
      entityId: rule.id,
      revision: nextRevision(rule),
      walletId: wallet.settings.walletId,
      deviceId: 'local',
      deletedAt,
    }),
  );
  const today = dateKey(new Date(deletedAt));
  return {
    ...wallet,
    recurringEntries: rules.map((rule) =>
      takenUp(reanchored(rule, previous.get(rule.id)), previous.get(rule.id), today),
    ),
    tombstones: [...wallet.tombstones, ...deletions],
    settings: { ...wallet.settings, updatedAt: deletedAt },
  };
}

/**
 * Days and weeks leave the day of the month behind. Month and year steps go on with that of the next date, from the last
 * such day of an earlier year: a start that moved forward would keep the schedule from being ended before it.
 */
function reanchored(rule: RecurringRule, previous: RecurringRule | undefined): RecurringRule {
  if (!previous || stepsByMonths(previous) || !stepsByMonths(rule)) return rule;
  const start = recurringAnchor(rule);
  const startYear = Number(start.slice(0, 4));
  for (let year = startYear; year >= startYear - LONGEST_WAIT_FOR_29_FEBRUARY; year--) {
    const startDate = `${year}${rule.nextDate.slice(4)}`;
    if (isCalendarDate(startDate) && startDate <= start) return { ...rule, startDate };
  }
  return rule;
}

/** A schedule that had ended and goes on again does so from today, as after a pause. */
function takenUp(rule: RecurringRule, previous: RecurringRule | undefined, today: DateKey): RecurringRule {
  return previous && scheduleEnded(previous) && !scheduleEnded(rule) ? continuedOn(today, rule) : rule;
}

function stepsByMonths({ frequency, interval }: RecurringRule): boolean {
  const { unit } = recurringInterval(frequency, interval);
  return unit === 'month' || unit === 'year';
}

/** Two devices' schedules in one list: the higher revision wins, and a deletion that is as new as its schedule. */
export function mergeRecurringRules(
  local: readonly RecurringRule[],
  incoming: readonly RecurringRule[],
  tombstones: readonly Tombstone[],
): RecurringRule[] {
  const merged = new Map(local.map((rule) => [rule.id, rule]));
  for (const rule of incoming) {
    const held = merged.get(rule.id);
    if (!held || revisionOf(rule) > revisionOf(held)) merged.set(rule.id, rule);
  }
  const isDeleted = deletedBy(tombstones);
  return [...merged.values()].filter((rule) => !isDeleted(rule));
}

/** Tells whether a schedule was deleted, although a copy of it came back from another device. */
export function deletedBy(tombstones: readonly Tombstone[]): (rule: RecurringRule) => boolean {
  const revisions = new Map<string, number>();
  for (const { entityType, entityId, revision } of tombstones) {
    if (entityType === 'recurring_rule') revisions.set(entityId, Math.max(revision, revisions.get(entityId) ?? 0));
  }
  return (rule) => (revisions.get(rule.id) ?? 0) >= revisionOf(rule);
}
