/**
 * The records of a vault, as they are held in memory, stored, backed up and synchronised.
 * Records are plain data and are never changed in place. An optional field that has no value is absent,
 * never `undefined` or null: stored forms and comparisons rely on it.
 */
import type { CurrencyPrecision } from '../localization/currencies';
import type { Minor } from '../localization/money';
import type { DateOrder, HourStyle, NumberStyle } from '../localization/presentation';
import type { CloudSettings } from './cloudTypes';

export type { Minor };
/** A local calendar day such as "2026-03-31". A timestamp does not fit this type. */
export type DateKey = `${number}-${number}-${number}`;
/** ISO 8601 in UTC, as `Date.prototype.toISOString` writes it. */
export type Timestamp = string;

export type EntryType = 'income' | 'expense';
export type EntryAction = 'spent' | 'received' | 'moved' | 'refunded' | 'adjusted';
export type EntryStatus = 'posted' | 'pending_confirmation' | 'projected';
export type ExchangeRateSource = 'base' | 'manual' | 'cached' | 'online';

// --- Exchange rates. The order of the fields is part of the stored form: origins are compared as JSON text.

export type RateProvider = 'ecb-via-frankfurter-v2' | 'inforeuro-via-frankfurter-v2';

interface QuoteFields {
  readonly provider: RateProvider;
  readonly from: string;
  readonly to: string;
  readonly requestedDate: DateKey;
  readonly effectiveDate: DateKey;
  readonly retrievedAt: Timestamp;
  readonly rate: number;
  readonly rateText: string;
}

/** A dated estimate of the public rates service. Version 1 is read from older data and never written. */
export type ReferenceQuote =
  | ({ readonly version: 2 } & QuoteFields & {
        readonly calculation: 'eur-cross-decimal12-v2';
        readonly fromPerEuro: string;
        readonly toPerEuro: string;
      })
  | ({ readonly version: 1 } & QuoteFields & {
        readonly calculation: 'eur-cross-12-significant-v1';
        readonly fromPerEuro: number;
        readonly toPerEuro: number;
      });

/** What kind of rate it is, between which currencies, and when it was confirmed. */
export interface RateOrigin {
  readonly version: 1;
  readonly kind: 'manual' | 'reference' | 'legacy';
  readonly rateText: string;
  readonly from: string;
  readonly to: string;
  readonly confirmedAt: Timestamp;
  readonly quote?: ReferenceQuote;
}

export type RateRetrieval = 'entered' | 'network' | 'public-cache' | 'last-used' | 'saved-policy' | 'saved-entry';

/** An origin and how the rate was obtained for one entry. */
export interface RateUse {
  readonly origin: RateOrigin;
  readonly retrieval: RateRetrieval;
  readonly overridePolicy?: { readonly id: string; readonly revision: number };
  readonly policyId?: string;
  readonly policyRevision?: number;
}

/** The last rate used for a currency pair. */
export interface CachedRate {
  readonly rate: number;
  readonly rateText?: string;
  readonly origin?: RateOrigin;
  readonly timestamp: Timestamp;
}

export type RatePeriod = 'day' | 'week' | 'month' | 'year' | 'frozen';

/** A saved rate: while it covers a date, entries of that pair use it. */
export interface RatePolicy {
  readonly version: 1;
  readonly id: string;
  readonly revision: number;
  readonly from: string;
  readonly to: string;
  readonly origin: RateOrigin;
  readonly scope: RatePeriod;
  readonly startsOn: DateKey;
  readonly endsOn?: DateKey;
  readonly reviewEveryDays: number;
  readonly lastReviewedOn: DateKey;
}

// --- Entries

/** The money of an entry, of a schedule and of a schedule's price change. */
export interface MoneyRecord {
  /** In the wallet's currency. */
  readonly amount: Minor;
  /** In the currency the amount was entered in. */
  readonly originalAmount: Minor;
  readonly originalCurrency: string;
  readonly baseCurrency: string;
  readonly baseMinorDigits?: number;
  readonly originalMinorDigits?: number;
  /** Units of the wallet's currency per unit of `originalCurrency`; `rateText` is the exact value. */
  readonly exchangeRate: number;
  readonly rateText?: string;
  readonly rateUse?: RateUse;
  readonly rateQuote?: ReferenceQuote;
  readonly exchangeRateSource: ExchangeRateSource;
  readonly exchangeRateTimestamp: Timestamp;
}

export interface TransactionSplit {
  readonly category: string;
  readonly categoryId?: string;
  readonly originalAmount: Minor;
  readonly amount: Minor;
}

export type ReceiptMimeType = 'image/jpeg' | 'image/png' | 'image/webp' | 'application/pdf';

/** A receipt held in the vault, its bytes as Base64. */
export interface InlineReceipt {
  readonly id: string;
  readonly name: string;
  readonly mimeType: ReceiptMimeType;
  readonly data: string;
}

/** A receipt whose bytes are stored as an encrypted object elsewhere. */
export interface ReceiptRef {
  readonly id: string;
  readonly mimeType: ReceiptMimeType;
  readonly name: string;
  readonly sha256: string;
  readonly size: number;
}

export type StoredReceipt = InlineReceipt | ReceiptRef;

export interface Transaction extends MoneyRecord {
  readonly id: string;
  readonly title: string;
  readonly category: string;
  readonly categoryId?: string;
  readonly categoryType?: EntryType;
  readonly type: EntryType;
  readonly action?: EntryAction;
  /** Absent means "posted". */
  readonly status?: EntryStatus;
  readonly date: DateKey;
  readonly memo?: string;
  /** Absent counts as 1. */
  readonly revision?: number;
  readonly createdAt: Timestamp;
  readonly updatedAt: Timestamp;
  readonly needsRateReview?: true;
  /** The surviving side of a move whose other wallet is not in this vault. */
  readonly externalTransfer?: true;
  readonly autoGenerated?: boolean;
  readonly recurringEntryId?: string;
  readonly occurrenceKey?: string;
  readonly transferGroupId?: string;
  readonly linkedWalletId?: string;
  readonly splits?: readonly TransactionSplit[];
  readonly receipts?: readonly StoredReceipt[];
}

export interface Tombstone {
  readonly entityType: 'entry' | 'recurring_rule' | 'account';
  readonly entityId: string;
  readonly revision: number;
  readonly walletId: string;
  readonly deviceId: string;
  readonly deletedAt: Timestamp;
}

// --- Schedules

export type RecurringFrequency = 'daily' | 'weekly' | 'fortnightly' | 'monthly' | 'quarterly' | 'yearly' | 'custom';
export type RecurringMode = 'auto_post' | 'remind_only';

export interface RecurringInterval {
  readonly unit: 'day' | 'week' | 'month' | 'year';
  readonly count: number;
}

export interface PriceChange extends MoneyRecord {
  readonly effectiveDate: DateKey;
}

export interface RecurringRule extends MoneyRecord {
  readonly id: string;
  readonly title: string;
  readonly category: string;
  readonly categoryId?: string;
  readonly memo?: string;
  readonly type: EntryType;
  readonly frequency: RecurringFrequency;
  /** Present only when the frequency is "custom". */
  readonly interval?: RecurringInterval;
  /** Absent means "auto_post". */
  readonly mode?: RecurringMode;
  readonly active: boolean;
  readonly revision?: number;
  readonly startDate?: DateKey;
  readonly nextDate: DateKey;
  readonly lastProcessedDate?: DateKey;
  readonly endDate?: DateKey;
  readonly trialEndsOn?: DateKey;
  readonly cancelBy?: DateKey;
  readonly priceChanges?: readonly PriceChange[];
}

// --- Planning

export type BudgetPeriod = 'weekly' | 'monthly' | 'yearly';

export interface BudgetRollover {
  readonly since: DateKey;
  readonly limits: readonly { readonly start: DateKey; readonly limit: Minor }[];
}

export interface Budget {
  readonly id: string;
  readonly category: string;
  readonly categoryId?: string;
  readonly limit: Minor;
  readonly currency: string;
  readonly period: BudgetPeriod;
  readonly rollover?: BudgetRollover;
}

export interface Debt {
  readonly counterparty: string;
  readonly direction: 'receivable' | 'payable';
  readonly principalMinor: Minor;
  readonly currency: string;
  readonly minorDigits: number;
  readonly openedOn: DateKey;
  readonly dueOn?: DateKey;
  readonly memo?: string;
  readonly originEntryId?: string;
  readonly id: string;
  readonly repaymentEntryIds: readonly string[];
  readonly archived: boolean;
  readonly revision: number;
  readonly createdAt: Timestamp;
  readonly updatedAt: Timestamp;
}

export interface GoalContribution {
  readonly id: string;
  /** Positive allocates, negative releases. */
  readonly amountMinor: Minor;
  readonly createdAt: Timestamp;
  readonly reverses?: string;
}

export interface SavingsGoal {
  readonly id: string;
  readonly name: string;
  readonly currency: string;
  readonly minorDigits: number;
  readonly targetMinor: Minor;
  readonly archived: boolean;
  readonly contributions: readonly GoalContribution[];
  readonly revision: number;
  readonly createdAt: Timestamp;
  readonly updatedAt: Timestamp;
}

// --- Wallets

/** One list or map for each kind of category. */
export interface ByEntryType<T> {
  readonly income: T;
  readonly expense: T;
}

export type CategoryNames = ByEntryType<readonly string[]>;
export type CategoryColors = ByEntryType<Readonly<Record<string, string>>>;

export interface CategoryIdentity {
  readonly id: string;
  readonly type: EntryType;
  readonly name: string;
}

export interface Reconciliation {
  readonly date: DateKey;
  readonly amount: Minor;
  readonly checkedAt: Timestamp;
  readonly correctionId?: string;
  readonly basisHash?: string;
}

export interface BackupCoverage {
  readonly basis: string;
  readonly capturedAt: Timestamp;
  readonly confirmedAt: Timestamp;
  readonly method: 'google-drive' | 'icloud-drive' | 'file-confirmed';
}

export type BackupReminder = 'off' | 'weekly' | 'monthly' | '25-transactions';
export type AutoLockSeconds = 0 | 60 | 300 | 900;

export interface WalletSettings {
  readonly walletId: string;
  readonly walletName: string;
  readonly baseCurrency: string;
  readonly locale: string;
  readonly language: string;
  readonly languageOverride?: string;
  readonly numberStyle: NumberStyle;
  readonly hourStyle: HourStyle;
  readonly dateOrder: DateOrder;
  readonly formattingScope?: 'wallet' | 'device';
  readonly regionMode?: 'fixed' | 'device';
  readonly financialRevision: number;
  readonly currencyPrecision: CurrencyPrecision;
  readonly builtInCategories: CategoryNames;
  /** The last rate used per pair, under keys such as "EUR/USD". */
  readonly cachedRates: Readonly<Record<string, CachedRate>>;
  readonly ratePolicies?: readonly RatePolicy[];
  readonly savingsGoals?: readonly SavingsGoal[];
  readonly debts?: readonly Debt[];
  readonly categoryIdentities?: readonly CategoryIdentity[];
  readonly openingBalanceConfirmed?: boolean;
  readonly createdAt: Timestamp;
  readonly updatedAt: Timestamp;
  readonly lastReconciliation?: Reconciliation;
  readonly quickStartDismissed: boolean;
  readonly autoLockSeconds: AutoLockSeconds;
  readonly backupReminder: BackupReminder;
  readonly transactionReminderSequence?: number;
  readonly biometricEnabled: boolean;
  readonly backupReminderNotificationId?: string;
  readonly transactionsAtLastBackup: number;
  readonly transactionsAtLastReminder: number;
  readonly backupOnChanges?: boolean;
  readonly backupChangesDismissedBasis?: string;
  readonly lastBackupAt?: Timestamp;
  readonly backupCoverage?: BackupCoverage;
  readonly cloud: CloudSettings;
}

export interface Wallet {
  readonly openingBalance: Minor;
  readonly settings: WalletSettings;
  readonly transactions: readonly Transaction[];
  readonly recurringEntries: readonly RecurringRule[];
  readonly budgets: readonly Budget[];
  readonly tombstones: readonly Tombstone[];
  readonly categories: CategoryNames;
  readonly categoryColors: CategoryColors;
}

export interface VaultProfile {
  readonly id: string;
  readonly provider: 'local';
  readonly createdAt: Timestamp;
}

/** The unit that is stored, backed up and synchronised. Without a list it is a vault of one wallet. */
export interface VaultSnapshot {
  readonly profile: VaultProfile;
  readonly wallet: Wallet;
  readonly wallets?: readonly Wallet[];
  readonly activeWalletId?: string;
  readonly savedAt: Timestamp;
}

/** "data": as the vault holds it. "refs": as backups and synchronisation carry it, receipts only as references. */
export type SnapshotPurpose = 'data' | 'refs';
