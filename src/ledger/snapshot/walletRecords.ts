/** The rules for each kind of record in a wallet. They read what nothing has judged yet, and answer true or false. */
import { isSupportedFiatCurrency } from '../../localization/currencies';
import { isCalendarDate, validRecurringInterval } from '../dates';
import { MAX_WALLET_RECEIPT_BASE64, receiptBase64Length } from '../entries/receipts';
import { RATE_SOURCES, validFinancialText, validMoneyRecord, validRecordRate } from '../entries/validate';
import { VAULT_LIMITS } from '../limits';
import { everyRecord, ListMemory, ListTotals } from '../listMemory';
import { nameIssue } from '../names';
import { isCanonicalRate } from '../rates/exactRates';
import { validRateOrigin } from '../rates/rateOrigins';
import { MAX_RATE_POLICIES, validRatePolicy } from '../rates/savedRates';
import {
  isDigest,
  isRecord,
  optionalRecordField,
  recordIdentity,
  recordRevision,
  recordText,
  recordTimestamp,
} from '../recordFields';
import { isBudgetPeriod, validBudgetRollover } from '../rollover';
import type {
  Budget,
  CachedRate,
  PriceChange,
  RatePolicy,
  RecurringMode,
  RecurringRule,
  Tombstone,
  Transaction,
  Wallet,
} from '../types';
import { DistinctIds } from './distinctIds';

const MODES: readonly unknown[] = ['auto_post', 'remind_only'] satisfies RecurringMode[];
const DELETED_TYPES: readonly unknown[] = ['entry', 'recurring_rule', 'account'] satisfies Tombstone['entityType'][];

const receiptSizes = new ListTotals<Transaction>(({ receipts = [] }, add) => {
  for (const receipt of receipts) add('size', receiptBase64Length(receipt));
});
const passedSchedules = new ListMemory<RecurringRule, string>();
const passedTombstones = new ListMemory<Tombstone, string>();
const scheduleIds = new DistinctIds<RecurringRule>();

export function validRatePolicies(value: unknown, baseCurrency: string): boolean {
  if (value === undefined) return true;
  if (!Array.isArray(value) || value.length > MAX_RATE_POLICIES) return false;
  const valid = value.every((policy) => validRatePolicy(policy) && policy.to === baseCurrency);
  return valid && new Set((value as RatePolicy[]).map(({ from }) => from)).size === value.length;
}

export function validReconciliation(value: unknown): boolean {
  if (value === undefined) return true;
  return (
    isRecord(value) &&
    isCalendarDate(value.date) &&
    Number.isSafeInteger(value.amount) &&
    typeof value.checkedAt === 'string' &&
    !Number.isNaN(Date.parse(value.checkedAt)) &&
    optionalRecordField(value.correctionId, recordText) &&
    optionalRecordField(value.basisHash, isDigest)
  );
}

/** A receipt kept elsewhere counts with the text that its bytes would take. */
export function receiptsFit(entries: readonly Transaction[]): boolean {
  return (receiptSizes.of(entries).get('size') ?? 0n) <= MAX_WALLET_RECEIPT_BASE64;
}

export function validSchedules(rules: readonly RecurringRule[], baseCurrency: string): boolean {
  const passes = (rule: RecurringRule) => isRecord(rule) && validSchedule(rule, baseCurrency);
  return everyRecord(passedSchedules, rules, baseCurrency, passes) && scheduleIds.test(rules);
}

function validSchedule(rule: RecurringRule, baseCurrency: string): boolean {
  const { startDate, endDate, priceChanges } = rule;
  return (
    validFinancialText(rule) &&
    validRecurringInterval(rule.frequency, rule.interval) &&
    isCalendarDate(rule.nextDate) &&
    typeof rule.active === 'boolean' &&
    [startDate, endDate, rule.trialEndsOn, rule.cancelBy, rule.lastProcessedDate].every((date) =>
      optionalRecordField(date, isCalendarDate),
    ) &&
    !(endDate && startDate && endDate < startDate) &&
    optionalRecordField(rule.mode, (mode) => MODES.includes(mode)) &&
    (priceChanges === undefined || validPriceChanges(priceChanges, baseCurrency)) &&
    validMoneyRecord(rule, baseCurrency)
  );
}

function validPriceChanges(value: unknown, baseCurrency: string): boolean {
  if (!Array.isArray(value) || value.length > VAULT_LIMITS.pricesPerRule) return false;
  const passes = (change: PriceChange) =>
    isRecord(change) &&
    isCalendarDate(change.effectiveDate) &&
    validMoneyRecord(change, baseCurrency) &&
    recordTimestamp(change.exchangeRateTimestamp) &&
    RATE_SOURCES.includes(change.exchangeRateSource);
  return value.every(passes) && new Set(value.map(({ effectiveDate }) => effectiveDate)).size === value.length;
}

export function validBudgets(budgets: readonly Budget[], baseCurrency: string): boolean {
  const passes = (budget: Budget) =>
    isRecord(budget) &&
    recordIdentity(budget.id) &&
    nameIssue(budget.category, 'category') === undefined &&
    Number.isSafeInteger(budget.limit) &&
    budget.limit >= 0 &&
    budget.currency === baseCurrency &&
    isBudgetPeriod(budget.period) &&
    validBudgetRollover(budget);
  return budgets.every(passes) && new Set(budgets.map(({ id }) => id)).size === budgets.length;
}

export function validCategories({ categories, categoryColors }: Wallet): boolean {
  return (['income', 'expense'] as const).every((type) => {
    const names = categories[type];
    const colors: unknown = categoryColors[type];
    return (
      names.length <= VAULT_LIMITS.categoriesPerKind &&
      names.every((name) => nameIssue(name, 'category') === undefined) &&
      new Set(names).size === names.length &&
      isRecord(colors) &&
      Object.entries(colors).every(([name, color]) => recordIdentity(name) && isColor(color))
    );
  });
}

function isColor(value: unknown): boolean {
  return typeof value === 'string' && /^#?(?:[0-9a-f]{3}|[0-9a-f]{6}|[0-9a-f]{8})$/i.test(value);
}

export function validTombstones(value: unknown): boolean {
  if (value === undefined) return true;
  if (!Array.isArray(value) || value.length > VAULT_LIMITS.tombstonesPerWallet) return false;
  return everyRecord(passedTombstones, value, '', validTombstone);
}

function validTombstone(value: unknown): boolean {
  return (
    isRecord(value) &&
    DELETED_TYPES.includes(value.entityType) &&
    recordIdentity(value.entityId) &&
    recordRevision(value.revision) &&
    recordTimestamp(value.deletedAt) &&
    recordIdentity(value.deviceId) &&
    optionalRecordField(value.walletId, recordIdentity)
  );
}

export function validCachedRates(value: unknown): boolean {
  if (value === undefined) return true;
  return isRecord(value) && Object.entries(value).every(([pair, cached]) => validCachedRate(pair, cached));
}

function validCachedRate(pair: string, value: unknown): boolean {
  const currencies = pair.split('/');
  if (currencies.length !== 2 || !currencies.every(isSupportedFiatCurrency) || !isRecord(value)) return false;
  const { rate, rateText, origin, timestamp } = value as unknown as CachedRate;
  return (
    validRecordRate(rate) &&
    recordTimestamp(timestamp) &&
    (rateText === undefined || (isCanonicalRate(rateText) && Number(rateText) === rate)) &&
    (origin === undefined || validRateOrigin(origin, currencies[0], currencies[1], rateText ?? rate))
  );
}
