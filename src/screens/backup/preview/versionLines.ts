/** What a person reads to tell two versions of a record apart. */

import { walletDigits } from '../../../ledger/recordDigits';
import type {
  Budget,
  EntryAction,
  EntryType,
  MoneyRecord,
  RecurringRule,
  Transaction,
  Wallet,
} from '../../../ledger/types';
import type { WalletMergeVersion } from '../../../ledger/wallet/merge';
import { formatUiDate, formatUiDecimal } from '../../../localization/formatDates';
import { formatOriginalCurrency } from '../../../localization/formattingStore';
import { isolated, labelled, listed, text, tr } from '../../../localization/translate';
import { categoryLabel } from '../../../ui/display/categoryLabel';
import { recurringFrequencyLabel } from '../../../ui/inputs/recurringFrequencyLabel';

const ACTIONS: Readonly<Record<EntryAction, string>> = {
  spent: text('Spent'),
  received: text('Received'),
  moved: text('Moved'),
  refunded: text('Refunded'),
  adjusted: text('Adjusted'),
};
const PERIODS = { weekly: text('Weekly'), monthly: text('Monthly'), yearly: text('Yearly') } as const;

type VersionRecord = Transaction | RecurringRule | Budget;

/** What a record's own fields leave open. */
export interface RecordPlace {
  readonly categoryLabel: (type: EntryType, name: string) => string;
  /** Decimal places, where a record tells none. */
  readonly digitsOf: (currency: string) => number | undefined;
}

/** The lines of one version beside another one. The wallet is the one that this version stands in. */
export function versionLines({ record }: WalletMergeVersion, other: WalletMergeVersion, wallet: Wallet): string[] {
  if (!record) return [];
  return recordLines(record, [other.record], {
    categoryLabel: (type, name) => categoryLabel(wallet, type, name),
    digitsOf: (currency) => walletDigits(wallet, currency),
  });
}

/** The lines of a record beside its other versions, which are absent where they are its deletion. */
export function recordLines(
  record: VersionRecord,
  others: readonly (VersionRecord | undefined)[],
  place: RecordPlace,
): string[] {
  if ('limit' in record) return budgetLines(record, place);
  return [
    isolated(record.title),
    listed(tr(record.type === 'income' ? text('Income (entry)') : text('Expense')), baseMoney(record, place)),
    ...foreignLines(record, others, place),
    line(text('Category'), categoryText(record, place)),
    ...noteLine(record, others),
    ...('date' in record ? entryLines(record) : scheduleLines(record, place)),
  ];
}

/** What stands there in place of lines where this version is the record's deletion. */
export function deletionLine({ deletion }: WalletMergeVersion): string | undefined {
  return deletion && tr('Deleted on {date}', undefined, { date: isolated(dateText(deletion.deletedAt)) });
}

function budgetLines({ category, period, limit, currency, rollover }: Budget, place: RecordPlace): string[] {
  const since = rollover && isolated(dateText(rollover.since));
  return [
    listed(isolated(place.categoryLabel('expense', category)), tr(PERIODS[period])),
    isolated(formatOriginalCurrency(limit, currency, place.digitsOf(currency))),
    ...(since ? [tr('Rollover since {date}', undefined, { date: since })] : []),
  ];
}

function entryLines({ date, status, action, type, receipts = [] }: Transaction): string[] {
  const standing = {
    pending_confirmation: text('Needs confirmation'),
    projected: text('Projected'),
    posted: text('Recorded'),
  }[status ?? 'posted'];
  const kind = action ? ACTIONS[action] : type === 'income' ? text('Income (entry)') : text('Expense');
  return [
    line(text('Date'), dateText(date)),
    line(text('Status'), tr(standing)),
    line(text('Action'), tr(kind)),
    ...(receipts.length > 0 ? [labelled(tr('Receipts'), listed(...receipts.map(({ name }) => isolated(name))))] : []),
  ];
}

function scheduleLines(rule: RecurringRule, place: RecordPlace): string[] {
  const posting = rule.mode === 'remind_only' ? text('Ask for confirmation') : text('Record automatically');
  const dates = [
    [text('First date'), rule.startDate],
    [text('Last charge'), rule.endDate],
    [text('Trial ends'), rule.trialEndsOn],
    [text('Cancel with provider by'), rule.cancelBy],
  ] as const;
  const prices = (rule.priceChanges ?? []).map((change) =>
    tr('{amount} from {date}', undefined, {
      amount: isolated(`${originalMoney(change, place)} (${baseMoney(change, place)})`),
      date: isolated(dateText(change.effectiveDate)),
    }),
  );
  return [
    listed(recurringFrequencyLabel(rule.frequency, rule.interval), tr(rule.active ? text('Active') : text('Paused'))),
    line(text('Next date'), dateText(rule.nextDate)),
    line(text('Posting'), tr(posting)),
    ...dates.flatMap(([label, date]) => (date ? [line(label, dateText(date))] : [])),
    ...prices,
  ];
}

type MoneyVersion = Transaction | RecurringRule;

/** The rate only where it says something: beside a deletion, or another rate. */
function foreignLines(
  record: MoneyVersion,
  others: readonly (VersionRecord | undefined)[],
  place: RecordPlace,
): string[] {
  if (record.originalCurrency === record.baseCurrency) return [];
  const original = line(text('Original amount'), originalMoney(record, place));
  const rateOf = ({ rateText, exchangeRate, exchangeRateTimestamp }: MoneyRecord) =>
    JSON.stringify([rateText, exchangeRate, exchangeRateTimestamp]);
  const isCommon = others.every((other) => other && 'exchangeRate' in other && rateOf(other) === rateOf(record));
  if (isCommon) return [original];
  const rate = formatUiDecimal(record.rateText ?? plainDecimal(record.exchangeRate));
  return [original, line(text('Saved exchange rate'), listed(rate, dateText(record.exchangeRateTimestamp)))];
}

function plainDecimal(value: number): string {
  return value.toLocaleString('en-US', { maximumSignificantDigits: 21, useGrouping: false });
}

function categoryText(record: MoneyVersion, place: RecordPlace): string {
  const { type, category, originalCurrency, originalMinorDigits, splits = [] } = record as Transaction; // schedules have none
  const digits = originalMinorDigits ?? place.digitsOf(originalCurrency);
  const shares = splits.map(({ category: shared, originalAmount }) =>
    isolated(
      `${place.categoryLabel(type, shared)} ${formatOriginalCurrency(originalAmount, originalCurrency, digits)}`,
    ),
  );
  return listed(...shares) || place.categoryLabel(type, category);
}

function noteLine({ memo }: MoneyVersion, others: readonly (VersionRecord | undefined)[]): string[] {
  const isCommon = others.every((other) => other && 'memo' in other && other.memo === memo);
  return memo && !isCommon ? [line(text('Note'), memo)] : [];
}

const line = (label: string, value: string) => labelled(tr(label), isolated(value));

const baseMoney = ({ amount, baseCurrency, baseMinorDigits }: MoneyRecord, { digitsOf }: RecordPlace) =>
  formatOriginalCurrency(amount, baseCurrency, baseMinorDigits ?? digitsOf(baseCurrency));
const originalMoney = (
  { originalAmount, originalCurrency, originalMinorDigits }: MoneyRecord,
  { digitsOf }: RecordPlace,
) => formatOriginalCurrency(originalAmount, originalCurrency, originalMinorDigits ?? digitsOf(originalCurrency));

/** A moment tells its time as well. */
function dateText(value: string): string {
  return formatUiDate(value, { dateStyle: 'medium', ...(value.length > 10 && { timeStyle: 'medium' }) });
}
