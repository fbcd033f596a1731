import { isSupportedFiatCurrency } from '../../localization/currencies';
import { isLocale } from '../../localization/formatters';
import { text } from '../../localization/translate';
import { assertWalletReportingRange } from '../balances';
import { assertCategoryIdentities } from '../categories/identities';
import { DEBT_INVALID, validDebts } from '../debts';
import { transactionValidationIssue } from '../entries/validate';
import { assertWalletCapacity, VAULT_LIMITS } from '../limits';
import { everyRecord, ListMemory } from '../listMemory';
import { nameIssue } from '../names';
import { assertWalletPrecision } from '../precision';
import { walletDigits } from '../recordDigits';
import { isRecord, recordIdentity, recordTimestamp } from '../recordFields';
import { GOALS_INVALID, validSavingsGoals } from '../savingsGoals';
import type { RecurringRule, SnapshotPurpose, Transaction, VaultSnapshot, Wallet } from '../types';
import { assertActiveWalletConsistency, assertTransferIntegrity } from './consistency';
import { DistinctIds } from './distinctIds';
import {
  receiptsFit,
  validBudgets,
  validCachedRates,
  validCategories,
  validRatePolicies,
  validReconciliation,
  validSchedules,
  validTombstones,
} from './walletRecords';
import { validWalletSettings } from './walletSettings';

const INVALID_WALLET = text('The backup contains an invalid wallet.');

const passedWallets: Readonly<Record<SnapshotPurpose, WeakSet<Wallet>>> = { data: new WeakSet(), refs: new WeakSet() };
/** One for each purpose: a backup leaves the next save no more to judge than before. */
const passedEntries = { data: new ListMemory<Transaction, string>(), refs: new ListMemory<Transaction, string>() };
const walletEntryIds = new DistinctIds<Transaction>();
const vaultEntryIds = new DistinctIds<Transaction>();
const vaultScheduleIds = new DistinctIds<RecurringRule>();

/**
 * The gate before a snapshot is stored, exported or trusted. It reads whatever a file or a network brought, changes
 * nothing, and throws the message of the first rule that fails. Wallets and records that passed are remembered, so that
 * a save judges what changed.
 */
export function validateSnapshot(value: unknown, purpose: SnapshotPurpose = 'data'): asserts value is VaultSnapshot {
  demand(hasEnvelope(value), text('The backup is incomplete or damaged.'));
  // A file can hold null here: that is damage, not a vault of one wallet.
  const wallets = value.wallets === undefined ? [value.wallet] : value.wallets;
  assertWalletCapacity(wallets);
  assertValidWallet(value.wallet, purpose);
  if (value.wallets) {
    const ids = new Set(wallets.map(({ settings }) => settings?.walletId));
    demand(ids.size === wallets.length, text('The backup contains duplicate wallet identities.'));
    for (const wallet of wallets) {
      demand(recordIdentity(wallet.settings?.walletId), INVALID_WALLET);
      assertValidWallet(wallet, purpose);
    }
  }
  assertActiveWalletConsistency(value);
  assertTransferIntegrity(wallets);
  demand(idsAreDistinct(wallets), text('The backup has too many records or identities shared across wallets.'));
  const { activeWalletId } = value;
  demand(
    activeWalletId === undefined ||
      (recordIdentity(activeWalletId) && activeWalletId === value.wallet.settings.walletId),
    text('The backup has an inconsistent active wallet.'),
  );
}

function demand(holds: boolean, message: string): asserts holds {
  if (!holds) throw new Error(message);
}

function hasEnvelope(value: unknown): value is VaultSnapshot {
  if (!isRecord(value) || !isRecord(value.profile)) return false;
  const { id, createdAt, provider } = value.profile;
  return (
    recordIdentity(id) &&
    recordTimestamp(createdAt) &&
    provider === 'local' &&
    recordTimestamp(value.savedAt) &&
    Boolean(value.wallet)
  );
}

function idsAreDistinct(wallets: readonly Wallet[]): boolean {
  const entries = wallets.map(({ transactions }) => transactions);
  const schedules = wallets.map(({ recurringEntries }) => recurringEntries);
  return (
    countAll(entries) <= VAULT_LIMITS.transactions &&
    (wallets.length === 1 || vaultEntryIds.test(...entries)) &&
    countAll(schedules) <= VAULT_LIMITS.recurringEntries &&
    (wallets.length === 1 || vaultScheduleIds.test(...schedules))
  );
}

function countAll(lists: readonly (readonly unknown[])[]): number {
  return lists.reduce((count, list) => count + list.length, 0);
}

function assertValidWallet(wallet: Wallet, purpose: SnapshotPurpose): void {
  if (passedWallets[purpose].has(wallet)) return;
  try {
    judgeWallet(wallet, purpose);
  } catch (error) {
    // A member of an unforeseen shape trips the code that reads it before its own rule is reached.
    if (error instanceof TypeError) throw new Error(INVALID_WALLET, { cause: error });
    throw error;
  }
  passedWallets[purpose].add(wallet);
}

function judgeWallet(wallet: Wallet, purpose: SnapshotPurpose): void {
  demand(hasWalletShape(wallet), INVALID_WALLET);
  assertCategoryIdentities(wallet);
  const { settings, transactions } = wallet;
  const { baseCurrency } = settings;
  const digits = walletDigits(wallet);
  demand(validSavingsGoals(settings.savingsGoals, baseCurrency, digits), GOALS_INVALID);
  demand(validDebts(settings.debts, baseCurrency, digits), DEBT_INVALID);
  demand(validRatePolicies(settings.ratePolicies, baseCurrency), text('Invalid saved exchange-rate choices.'));
  demand(validReconciliation(settings.lastReconciliation), text('The backup contains an invalid balance check.'));
  demand(
    validEntries(transactions, baseCurrency, purpose) && entryIdsAreDistinct(transactions),
    text('The backup contains an invalid or duplicate transaction.'),
  );
  demand(
    receiptsFit(transactions),
    text('Receipt storage is full for this wallet. Remove an attachment before adding more.'),
  );
  demand(
    validSchedules(wallet.recurringEntries, baseCurrency),
    text('The backup contains an invalid or duplicate recurring entry.'),
  );
  demand(validBudgets(wallet.budgets, baseCurrency), text('The backup contains an invalid budget.'));
  demand(validCategories(wallet), text('The backup contains invalid categories or colors.'));
  demand(validTombstones(wallet.tombstones), text('The backup contains invalid deletion records.'));
  demand(validCachedRates(settings.cachedRates), text('The backup contains invalid saved exchange rates.'));
  demand(validWalletSettings(wallet), text('The backup contains invalid wallet settings.'));
  assertWalletPrecision(wallet);
  assertWalletReportingRange(wallet);
}

/** Enough of a wallet for the rules that follow to read it. */
function hasWalletShape(wallet: Wallet): boolean {
  const { openingBalance, settings, categories, categoryColors, transactions, budgets, recurringEntries } = wallet;
  return (
    Number.isSafeInteger(openingBalance) &&
    nameIssue(settings.walletName, 'wallet') === undefined &&
    isSupportedFiatCurrency(settings.baseCurrency) &&
    isLocale(settings.locale, 64) &&
    Array.isArray(categories.income) &&
    Array.isArray(categories.expense) &&
    typeof categoryColors.income === 'object' &&
    typeof categoryColors.expense === 'object' &&
    isListUpTo(transactions, VAULT_LIMITS.transactions) &&
    isListUpTo(budgets, VAULT_LIMITS.budgetsPerWallet) &&
    isListUpTo(recurringEntries, VAULT_LIMITS.rulesPerWallet)
  );
}

function isListUpTo(value: unknown, limit: number): boolean {
  return Array.isArray(value) && value.length <= limit;
}

export function validEntries(entries: readonly Transaction[], baseCurrency: string, purpose: SnapshotPurpose): boolean {
  const passes = (entry: Transaction) => transactionValidationIssue(entry, baseCurrency, purpose) === undefined;
  return everyRecord(passedEntries[purpose], entries, baseCurrency, passes);
}

export function entryIdsAreDistinct(entries: readonly Transaction[]): boolean {
  return walletEntryIds.test(entries);
}
