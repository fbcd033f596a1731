/** What a person reads to tell two versions of a record apart. */

import { recordBaseDigits, recordOriginalDigits, walletDigits } from '../../../ledger/recordDigits';
import type { Budget, EntryAction, MoneyRecord, RecurringRule, Transaction, Wallet } from '../../../ledger/types';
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

/** The lines of one version beside another one. The wallet is the one that this version stands in. */
export function versionLines(version: WalletMergeVersion, other: WalletMergeVersion, wallet: Wallet): string[] {
  const { record } = version;
  if (!record) return [];
  if ('limit' in record) return budgetLines(record, wallet);
  return [
    isolated(record.title),
    listed(tr(record.type === 'income' ? text('Income') : text('Expense')), baseMoney(record, wallet)),
    line(text('Original amount'), originalMoney(record, wallet)),
    line(text('Category'), categoryLabel(wallet, record.type, record.category)),
    ...rateLine(record, other),
    ...noteLine(record, other),
    ...('date' in record ? entryLines(record) : scheduleLines(record, wallet)),
  ];
}

/** What stands there in place of lines where this version is the record's deletion. */
export function deletionLine({ deletion }: WalletMergeVersion): string | undefined {
  return deletion && tr('Deleted on {date}', undefined, { date: isolated(dateText(deletion.deletedAt)) });
}

function budgetLines({ category, period, limit, currency, rollover }: Budget, wallet: Wallet): string[] {
  const since = rollover && isolated(dateText(rollover.since));
  return [
    listed(isolated(categoryLabel(wallet, 'expense', category)), tr(PERIODS[period])),
    isolated(formatOriginalCurrency(limit, currency, walletDigits(wallet, currency))),
    ...(since ? [tr('Rollover since {date}', undefined, { date: since })] : []),
  ];
}

function entryLines({ date, status, action, type, receipts = [] }: Transaction): string[] {
  const standing = {
    pending_confirmation: text('Needs confirmation'),
    projected: text('Projected'),
    posted: text('Recorded'),
  }[status ?? 'posted'];
  const kind = action ? ACTIONS[action] : type === 'income' ? text('Income') : text('Expense');
  return [
    line(text('Date'), dateText(date)),
    line(text('Status'), tr(standing)),
    line(text('Action'), tr(kind)),
    ...(receipts.length > 0 ? [labelled(tr('Receipts'), listed(...receipts.map(({ name }) => isolated(name))))] : []),
  ];
}

function scheduleLines(rule: RecurringRule, wallet: Wallet): string[] {
  return [
    listed(recurringFrequencyLabel(rule.frequency, rule.interval), tr(rule.active ? text('Active') : text('Paused'))),
    line(text('Next date'), dateText(rule.nextDate)),
    ...scheduleDetails(rule, wallet),
  ];
}

/** What else two versions of a schedule can differ in. */
export function scheduleDetails(rule: RecurringRule, wallet?: Wallet): string[] {
  const posting = rule.mode === 'remind_only' ? text('Ask for confirmation') : text('Record automatically');
  const dates = [
    [text('First date'), rule.startDate],
    [text('Last charge'), rule.endDate],
    [text('Trial ends'), rule.trialEndsOn],
    [text('Cancel with provider by'), rule.cancelBy],
  ] as const;
  const prices = (rule.priceChanges ?? []).map((change) =>
    tr('{amount} from {date}', undefined, {
      amount: isolated(`${originalMoney(change, wallet)} (${baseMoney(change, wallet)})`),
      date: isolated(dateText(change.effectiveDate)),
    }),
  );
  return [
    line(text('Posting'), tr(posting)),
    ...dates.flatMap(([label, date]) => (date ? [line(label, dateText(date))] : [])),
    ...prices,
  ];
}

type MoneyVersion = Transaction | RecurringRule;

/** Only where it says something: beside a deletion, or another rate. */
function rateLine(record: MoneyVersion, other: WalletMergeVersion): string[] {
  const rateOf = ({ rateText, exchangeRate, exchangeRateTimestamp }: MoneyRecord) =>
    JSON.stringify([rateText, exchangeRate, exchangeRateTimestamp]);
  if (other.record && 'exchangeRate' in other.record && rateOf(other.record) === rateOf(record)) return [];
  const rate = formatUiDecimal(record.rateText ?? plainDecimal(record.exchangeRate));
  return [line(text('Saved exchange rate'), listed(rate, dateText(record.exchangeRateTimestamp)))];
}

function plainDecimal(value: number): string {
  return value.toLocaleString('en-US', { maximumSignificantDigits: 21, useGrouping: false });
}

function noteLine({ memo }: MoneyVersion, other: WalletMergeVersion): string[] {
  if (!memo || (other.record && 'memo' in other.record && other.record.memo === memo)) return [];
  return [line(text('Note'), memo)];
}

const line = (label: string, value: string) => labelled(tr(label), isolated(value));

const baseMoney = (record: MoneyRecord, wallet?: Wallet) =>
  formatOriginalCurrency(record.amount, record.baseCurrency, recordBaseDigits(record, wallet));
const originalMoney = (record: MoneyRecord, wallet?: Wallet) =>
  formatOriginalCurrency(record.originalAmount, record.originalCurrency, recordOriginalDigits(record, wallet));

/** A moment tells its time as well. */
function dateText(value: string): string {
  return formatUiDate(value, { dateStyle: 'medium', ...(value.length > 10 && { timeStyle: 'medium' }) });
}
