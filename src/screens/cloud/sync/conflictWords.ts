/** What a person reads to choose between the versions of something that two devices have changed. */

import type { SyncAlternative, SyncReviewConflict } from '../../../cloud/sync/syncReview';
import { goalAllocated } from '../../../ledger/savingsGoals';
import type {
  Budget,
  Debt,
  Minor,
  RatePolicy,
  RecurringRule,
  SavingsGoal,
  Transaction,
  Wallet,
} from '../../../ledger/types';
import { formatUiDate, formatUiNumber } from '../../../localization/formatDates';
import { formatOriginalCurrency } from '../../../localization/formattingStore';
import { isolated, labelled, listed, text, tr } from '../../../localization/translate';
import { defaultCategoryLabel } from '../../../ui/display/categoryLabel';
import { recordLines } from '../../backup/preview/versionLines';
import { rateEquation } from '../../rates/rateEquation';
import { periodText } from '../../rates/rateReuse';
import { settingValue } from './settingValue';

/** The first that fits says what a path leads to. */
const LABELS: readonly (readonly [path: RegExp, label: string])[] = [
  [/\/entry\//, text('Transaction')],
  [/\/schedule\//, text('Recurring schedule')],
  [/\/budget\//, text('Budget')],
  [/^profile$|\/profile$/, text('Profile')],
  [/\/currency$/, text('Wallet currency')],
  [/\/openingBalance$/, text('Starting balance')],
  [/\/categoryColors$/, text('Category colors')],
  [/\/settings\/savingsGoals$/, text('Savings goals')],
  [/\/settings\/debts$/, text('Debts')],
  [/\/settings\/ratePolicies$/, text('Saved exchange rates')],
  [/\/settings\/walletName$/, text('Wallet name')],
  [/\/settings\/language$/, text('Language')],
  [/\/settings\/locale$/, text('Date format')],
  [/\/settings\/autoLockSeconds$/, text('Auto-lock')],
  [/\/settings\/backupReminder$/, text('Backup reminder')],
  [/\/settings\/categoryIdentities$/, text('Wallet categories')],
  [/\/settings\//, text('Wallet settings')],
  [/\/categories$/, text('Wallet categories')],
];

/**
 * Takes the first pattern that matches, so the narrow ones must stand before the general
 * `/settings/`. `wallet/one/settings/debts` gives "Debts", while a settings path without a pattern
 * of its own gives "Wallet settings".
 */
export function pathLabel(path: string): string {
  const label = LABELS.find(([pattern]) => pattern.test(path))?.[1];
  // A path that fits no pattern, such as `wallet/one`, is the wallet as a whole. Labels are kept
  // as source text and translated here, at each call.
  return tr(label ?? text('Wallet'));
}

/**
 * The wallet's name is isolated because it is free text, whose writing direction could otherwise
 * disturb the label next to it.
 */
export function conflictTitle({ path, walletName }: SyncReviewConflict): string {
  return listed(walletName && isolated(walletName), pathLabel(path));
}

/** What choosing the alternative at this place of the list means. */
export function alternativeLabel({ alternatives }: SyncReviewConflict, place: number): string {
  if (alternatives[place]?.source === 'local') return tr('Keep this device’s version');
  // None for a wallet that is new to this device: it only has copies in the cloud.
  const own = alternatives.filter(({ source }) => source === 'local').length;
  // Numbers appear only with two or more cloud copies. For local, cloud, cloud, `own` is 1, so
  // places 1 and 2 become copies 1 and 2; for cloud, cloud it is 0, and places 0 and 1 do. This
  // relies on the local version standing before the copies: behind them, the first copy would be
  // number 0.
  return alternatives.length - own > 1
    ? tr('Keep cloud copy {number}', undefined, { number: formatUiNumber(place - own + 1) })
    : tr('Keep the cloud version');
}

export function deletionText(path: string, { value }: SyncAlternative): string | undefined {
  // Only undefined stands for a deletion. A stored null is a value like others.
  if (value !== undefined) return undefined;
  return tr('Keeping this deletion removes this {item}.', undefined, { item: pathLabel(path) });
}

/** More of a list says nothing to anybody. */
const LISTED = 12;

/** The lines of one version; none of a deletion. */
export function valueLines(conflict: SyncReviewConflict, value: unknown): readonly string[] {
  // The tests below go from special to general, and their order matters: a balance is a bare
  // number, a list is an object too, and the last line takes whatever record is left.
  const { path, currency, minorDigits } = conflict;
  if (value === undefined) return [];
  // The amount is in minor units, so it needs the currency and digits of the conflict. 150,000 in
  // JPY with 1 digit reads ¥15,000.0. Without a currency it falls through and is shown as a plain
  // number.
  if (path.endsWith('/openingBalance') && currency) {
    return [formatOriginalCurrency(value as Minor, currency, minorDigits)];
  }
  if (Array.isArray(value)) return listLines(value);
  if (typeof value === 'boolean') return [value ? tr('On') : tr('Off')];
  if (typeof value !== 'object' || value === null) {
    // The last part of the path is the key that selects the wording:
    // `wallet/one/settings/language` looks the value up as `language`.
    return [settingValue(path.split('/').at(-1) ?? '', String(value))];
  }
  const record: Readonly<Record<string, unknown>> = { ...value };
  // The path decides here and not the shape, since a transaction, a schedule and a budget are all
  // handled by the same comparison with the other versions.
  if (/\/(entry|schedule|budget)\//.test(path)) return changedRecordLines(conflict, value as ChangedRecord);
  // An object under `settings` marks a whole wallet, which is summed up in one line.
  if (typeof record.settings === 'object') return [walletLine(value as Wallet)];
  // A record with both fields is only named; none of its contents are shown.
  if ('provider' in record && 'createdAt' in record) return [tr('Wallet')];
  return [settingsLine(record)];
}

function listLines(list: readonly unknown[]): readonly string[] {
  // One item with the field is enough to settle the kind of the whole list. An empty list matches
  // none and ends in `namesOf`.
  const has = (field: string) => list.some((item) => item instanceof Object && field in item);
  if (has('principalMinor')) return (list as readonly Debt[]).flatMap(debtLines);
  if (has('targetMinor')) return (list as readonly SavingsGoal[]).flatMap(goalLines);
  if (has('reviewEveryDays')) return (list as readonly RatePolicy[]).map(rateLine);
  return [namesOf(list)];
}

function namesOf(list: readonly unknown[]): string {
  // Items may be plain strings or objects with a name. Null is replaced by an empty object, as it
  // can't be destructured, and an item without a name shows as "…" so that it still takes its
  // place.
  const nameOf = (item: unknown) => {
    if (typeof item === 'string') return isolated(defaultCategoryLabel(item));
    const { name } = (item ?? {}) as { readonly name?: unknown };
    return typeof name === 'string' ? isolated(defaultCategoryLabel(name)) : '…';
  };
  // Of 15 names the first 12 are shown, with no sign of the other 3.
  return listed(...list.slice(0, LISTED).map(nameOf));
}

function debtLines(debt: Debt): readonly string[] {
  const { counterparty, direction, principalMinor, currency, minorDigits, repaymentEntryIds } = debt;
  // Two lines, and a third if there is a memo. Dates that aren't set leave no gap, because
  // `dateLine` returns an empty list for them and `flatMap` drops it.
  return [
    tr('{name}: {direction}, original amount {amount}, {count} repayment links', undefined, {
      name: { kind: 'user', value: counterparty },
      direction: direction === 'receivable' ? tr('They owe me') : tr('I owe them'),
      amount: formatOriginalCurrency(principalMinor, currency, minorDigits),
      count: repaymentEntryIds.length,
    }),
    listed(debt.archived ? tr('Archived') : tr('Active'), ...[debt.openedOn, debt.dueOn].flatMap(dateLine)),
    ...(debt.memo ? [isolated(debt.memo)] : []),
  ];
}

function goalLines(goal: SavingsGoal): readonly string[] {
  // Uses the goal's own currency and digits, not those of the conflict.
  const money = (amount: number) => formatOriginalCurrency(amount, goal.currency, goal.minorDigits);
  return [
    tr('{name}: {allocated} of {target}', undefined, {
      name: { kind: 'user', value: goal.name },
      allocated: money(goalAllocated(goal)),
      target: money(goal.targetMinor),
    }),
    listed(
      goal.archived ? tr('Archived') : tr('Active'),
      tr('Allocation changes: {count}', undefined, { count: goal.contributions.length }),
    ),
  ];
}

/**
 * A rate of 0.95 from USD to EUR reads "1 USD = 0.95 EUR", followed by the period it applies to.
 */
const rateLine = ({ from, to, origin, startsOn, scope }: RatePolicy) =>
  listed(isolated(rateEquation(from, to, origin.rateText)), isolated(periodText(startsOn, scope)));

const dateLine = (date: string | undefined) => (date ? [formatUiDate(date, { dateStyle: 'medium' })] : []);

type ChangedRecord = Transaction | RecurringRule | Budget;

/** In the words that tell a backup's version from that of the vault. */
function changedRecordLines(conflict: SyncReviewConflict, record: ChangedRecord): readonly string[] {
  const { alternatives, currency, minorDigits } = conflict;
  // Leaves out the version being described by identity, so `record` must be the very object from
  // `alternatives`; a copy would be compared with its own original. A deleted version stays in the
  // list as undefined.
  const others = alternatives.flatMap(({ value }) => (value === record ? [] : [value as ChangedRecord | undefined]));
  return recordLines(record, others, {
    categoryLabel: (_, name) => defaultCategoryLabel(name),
    // The digits of the conflict belong to its currency alone. For other codes undefined is
    // returned.
    digitsOf: (code) => (code === currency ? minorDigits : undefined),
  });
}

/**
 * A wallet without a transaction list counts as having 0 entries.
 */
function walletLine({ settings, transactions = [] }: Partial<Wallet> & Pick<Wallet, 'settings'>): string {
  const entries = tr('{count} entries', undefined, { count: transactions.length });
  return listed(isolated(settings.walletName), settings.baseCurrency, entries);
}

/**
 * Also decides what `settingsLine` shows: a key that isn't here is left out.
 */
const SETTINGS: Readonly<Record<string, string>> = {
  income: text('Income'),
  expense: text('Expense'),
  walletName: text('Wallet name'),
  locale: text('Number and date region'),
  language: text('Language'),
  languageOverride: text('Language for this wallet'),
  numberStyle: text('Number style'),
  hourStyle: text('Clock style'),
  dateOrder: text('Date order'),
  baseCurrency: text('Wallet currency'),
  formattingScope: text('Formatting for this wallet'),
  regionMode: text('Number and date region'),
  memo: text('Note'),
};

function settingsLine(record: Readonly<Record<string, unknown>>): string {
  const lines = Object.entries(record).flatMap(([key, value]) => {
    const label = SETTINGS[key];
    // Skipping beats showing a raw key. From `{ language: 'app', foo: 1 }` only the language
    // remains, worded as "Same as app".
    if (!label) return [];
    if (Array.isArray(value)) return [labelled(tr(label), namesOf(value))];
    // Nested objects, booleans and null have no short wording and are skipped. Lists were handled
    // just above, by their names.
    if (typeof value !== 'string' && typeof value !== 'number') return [];
    return [labelled(tr(label), isolated(settingValue(key, String(value))))];
  });
  // When no field could be worded the joined text is empty, and the general label takes its place
  // so that the version isn't blank.
  return listed(...lines.slice(0, LISTED)) || tr('Wallet settings');
}
