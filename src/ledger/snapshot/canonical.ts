/** The form in which a snapshot is written, the form in which it travels, and the size that both must keep. */

import { text } from '../../localization/translate';
import { assertCategoryIdentities, ensureCategoryIdentities } from '../categories/identities';
import { isReceiptRef, receiptBase64Length } from '../entries/receipts';
import { omit } from '../fields';
import { MAX_PORTABLE_PAYLOAD_BYTES, utf8ByteLength } from '../limits';
import { everyRecord, ListMemory, ListTotals } from '../listMemory';
import { pinWalletPrecision } from '../precision';
import { requireReviewedPrecision } from '../precisionReview';
import { assertCanonicalWallet } from '../rates/rateOrigins';
import { MONTHLY_RATE_PROVIDER } from '../rates/referenceQuotes';
import type {
  MoneyRecord,
  RateOrigin,
  SnapshotPurpose,
  StoredReceipt,
  Transaction,
  VaultSnapshot,
  Wallet,
} from '../types';
import { findWallet, snapshotWallets } from '../wallets';
import { normalizeProfile, repairStoredStatuses } from './consistency';
import { validateSnapshot } from './validate';

export const VAULT_TOO_LARGE = text(
  'The vault is too large for a recoverable backup. No changes were saved. Export or split existing records before adding more.',
);

const canonicalFor = new WeakMap<VaultSnapshot, SnapshotPurpose>();

/**
 * The snapshot as storage, backups and synchronisation hold it: valid, with exact rates, digits and category ids on
 * every record. Wallets that already are so stay the same records.
 */
export function canonicalSnapshotForWrite(snapshot: VaultSnapshot, purpose: SnapshotPurpose = 'data'): VaultSnapshot {
  requireReviewedPrecision(snapshot);
  validateSnapshot(snapshot, purpose);
  const wallets = snapshotWallets(snapshot).map(canonicalWallet);
  const active = findWallet(wallets, snapshot.wallet.settings.walletId);
  if (!active) throw new Error('The backup has an inconsistent active wallet.');
  const canonical: VaultSnapshot = {
    ...snapshot,
    profile: normalizeProfile(snapshot.profile),
    wallet: active,
    ...(snapshot.wallets && { wallets }),
  };
  assertCanonicalSnapshot(canonical);
  canonicalFor.set(canonical, purpose);
  return canonical;
}

export function canonicalWallet(wallet: Wallet): Wallet {
  return ensureCategoryIdentities(pinWalletPrecision(repairStoredStatuses(wallet)));
}

/** Whether this very snapshot was made canonical for the purpose. */
export function isCanonicalWrite(snapshot: VaultSnapshot, purpose: SnapshotPurpose = 'data'): boolean {
  return canonicalFor.get(snapshot) === purpose;
}

export function assertCanonicalSnapshot(snapshot: VaultSnapshot): void {
  requireReviewedPrecision(snapshot);
  for (const wallet of snapshotWallets(snapshot)) {
    assertCanonicalWallet(wallet);
    assertCategoryIdentities(wallet);
    if (!hasCategoryReferences(wallet)) throw new Error('This backup needs the complete category references.');
  }
}

const referencedEntries = new ListMemory<Transaction, string>();

function hasCategoryReferences({ settings, transactions, recurringEntries, budgets }: Wallet): boolean {
  const isReferenced = ({ categoryId }: { readonly categoryId?: string }) => categoryId !== undefined;
  return (
    settings.categoryIdentities !== undefined &&
    everyRecord(referencedEntries, transactions, '', isReferenced) &&
    recurringEntries.every(isReferenced) &&
    budgets.every(isReferenced)
  );
}

/** The wallet as a backup carries it, without what belongs to this device. */
export function portableWallet(wallet: Wallet): Wallet {
  return {
    ...wallet,
    tombstones: wallet.tombstones ?? [], // a backup may lack them
    settings: {
      ...omit(wallet.settings, [
        'backupReminderNotificationId',
        'backupChangesDismissedBasis',
        'backupOnChanges',
        'backupCoverage',
        'lastBackupAt',
      ]),
      biometricEnabled: false,
      cloud: {},
      transactionsAtLastBackup: 0,
      transactionsAtLastReminder: 0,
    },
  };
}

export function portableBackupSnapshot(snapshot: VaultSnapshot): VaultSnapshot {
  const { wallets = [], ...rest } = snapshot;
  return {
    ...rest,
    profile: normalizeProfile(snapshot.profile),
    wallet: portableWallet(snapshot.wallet),
    ...(wallets.length > 1 && { wallets: wallets.map(portableWallet) }),
  };
}

/** Refuses what one backup file could no longer carry. */
export function assertSnapshotAdmissible(snapshot: VaultSnapshot, purpose: SnapshotPurpose = 'data'): void {
  if (!isCanonicalWrite(snapshot, purpose)) validateSnapshot(snapshot, purpose);
  if (portablePayloadBytes(snapshot) > MAX_PORTABLE_PAYLOAD_BYTES) throw new Error(VAULT_TOO_LARGE);
}

/**
 * Refuses a change after which the largest wallet could not be opened again: what is open counts twice. Where that is so
 * already, everything else goes on.
 */
export function assertAllStayOpenable(before: readonly Wallet[], after: readonly Wallet[]): void {
  if (!canOpenAll(after) && canOpenAll(before)) throw new Error(VAULT_TOO_LARGE);
}

function canOpenAll(wallets: readonly Wallet[]): boolean {
  const sizes = wallets.map(portableWalletBytes);
  const openToo = sizes.length > 1 ? Math.max(...sizes) : 0;
  return sizes.reduce((sum, size) => sum + size, openToo) <= MAX_PORTABLE_PAYLOAD_BYTES;
}

/** Refuses a backup that no vault could take back. */
export function assertRestorable(snapshot: VaultSnapshot): void {
  if (restoredPayloadBytes(snapshot) > MAX_PORTABLE_PAYLOAD_BYTES) throw new Error(VAULT_TOO_LARGE);
}

/** The portable size after a restore, which brings back as text what this vault has only references of. */
export function restoredPayloadBytes(snapshot: VaultSnapshot): number {
  const { wallet, wallets = [] } = snapshot;
  let bytes = portablePayloadBytes(snapshot);
  for (const { transactions } of [wallet, ...(wallets.length > 1 ? wallets : [])]) {
    for (const { receipts = [] } of transactions) for (const receipt of receipts) bytes += bytesUntilInline(receipt);
  }
  return bytes;
}

function bytesUntilInline(receipt: StoredReceipt): number {
  if (!isReceiptRef(receipt)) return 0;
  const { sha256, size } = receipt;
  return jsonBytes({ data: '' }) + receiptBase64Length(receipt) - jsonBytes({ sha256, size });
}

/** The UTF-8 size of the portable snapshot's JSON text, put together from the sizes of its records. */
export function portablePayloadBytes(snapshot: VaultSnapshot): number {
  const { wallets = [], ...rest } = snapshot;
  const listed = wallets.length > 1 ? wallets : [];
  const envelope = {
    ...rest,
    profile: normalizeProfile(snapshot.profile),
    wallet: 0,
    ...(listed.length > 0 && { wallets: listed.map(() => 0) }),
  };
  const walletBytes = [snapshot.wallet, ...listed].reduce((sum, wallet) => sum + portableWalletBytes(wallet) - 1, 0);
  return jsonBytes(envelope) + walletBytes;
}

/** Measured record by record. The rest of a wallet is small enough to be written out for each save. */
const LONG_LISTS = ['transactions', 'recurringEntries', 'tombstones'] as const;
const bytesOfWallets = new WeakMap<Wallet, number>();
const recordBytes = new ListTotals<object>((record, add) => add('bytes', jsonBytes(record)));

function portableWalletBytes(wallet: Wallet): number {
  const known = bytesOfWallets.get(wallet);
  if (known !== undefined) return known;
  const frame: Record<string, unknown> = { ...portableWallet(wallet) };
  let bytes = 0;
  for (const field of LONG_LISTS) {
    const list: readonly object[] | undefined = wallet[field];
    if (!list) continue;
    frame[field] = [];
    bytes += listBytes(list);
  }
  bytes += jsonBytes(frame);
  bytesOfWallets.set(wallet, bytes);
  return bytes;
}

/** What the records and the commas between them add to the text of an empty list. */
export function listBytes(list: readonly object[]): number {
  return Number(recordBytes.of(list).get('bytes') ?? 0n) + Math.max(0, list.length - 1);
}

function jsonBytes(value: object): number {
  return utf8ByteLength(JSON.stringify(value));
}

/** The lowest reader version that understands every financial feature the snapshot uses. */
export function minimumFinancialReader(snapshot: VaultSnapshot): 3 | 4 | 5 | 6 {
  const wallets = snapshotWallets(snapshot);
  if (wallets.some(usesPlanning)) return 6;
  if (wallets.some(usesReceiptsOrMonthlyRates)) return 5;
  const basic = ['weekly', 'monthly', 'yearly'];
  return wallets.some(({ recurringEntries }) => recurringEntries.some(({ frequency }) => !basic.includes(frequency)))
    ? 4
    : 3;
}

function usesPlanning({ budgets, settings, transactions }: Wallet): boolean {
  return (
    budgets.some(({ rollover }) => rollover) ||
    Boolean(settings.savingsGoals?.length || settings.debts?.length) ||
    transactions.some(({ splits }) => splits?.length)
  );
}

function usesReceiptsOrMonthlyRates({ transactions, recurringEntries, settings }: Wallet): boolean {
  const isMonthly = (origin: RateOrigin | undefined) => origin?.quote?.provider === MONTHLY_RATE_PROVIDER;
  const hasMonthlyQuote = ({ rateQuote, rateUse }: MoneyRecord) =>
    rateQuote?.provider === MONTHLY_RATE_PROVIDER || isMonthly(rateUse?.origin);
  return (
    transactions.some((entry) => entry.receipts?.length || hasMonthlyQuote(entry)) ||
    recurringEntries.some((rule) => hasMonthlyQuote(rule) || rule.priceChanges?.some(hasMonthlyQuote)) ||
    Object.values(settings.cachedRates ?? {}).some(({ origin }) => isMonthly(origin)) ||
    Boolean(settings.ratePolicies?.some(({ origin }) => isMonthly(origin)))
  );
}
