/** What devices share of a vault: everything but the settings that belong to one device. */
import { sortedBy } from '../../ledger/entryOrder';
import { definedFields, omit } from '../../ledger/fields';
import { normalizeProfile } from '../../ledger/snapshot/consistency';
import type { VaultSnapshot, Wallet, WalletSettings } from '../../ledger/types';
import { findWallet, snapshotWallets } from '../../ledger/wallets';

/** What each device-only setting is in the shared form, and for a wallet that is new to a device. */
const SHARED_SETTINGS = {
  autoLockSeconds: 0,
  backupReminder: 'off',
  cloud: {},
  biometricEnabled: false,
  transactionsAtLastBackup: 0,
  transactionsAtLastReminder: 0,
  quickStartDismissed: false,
} as const satisfies Partial<WalletSettings>;

/** Those that the shared form lacks. */
const ABSENT_SETTINGS = [
  'backupReminderNotificationId',
  'lastBackupAt',
  'backupCoverage',
  'transactionReminderSequence',
  'backupOnChanges',
  'backupChangesDismissedBasis',
  'lastReconciliation',
] as const satisfies readonly (keyof WalletSettings)[];

/** Wallets never change in place, so each has one shared form. */
const sharedForms = new WeakMap<Wallet, Wallet>();

/** The wallet without what belongs to this device, its records as they stand. */
export function sharedWallet(wallet: Wallet): Wallet {
  const known = sharedForms.get(wallet);
  if (known) return known;
  const shared = { ...wallet, settings: { ...omit(wallet.settings, ABSENT_SETTINGS), ...SHARED_SETTINGS } };
  sharedForms.set(wallet, shared);
  return shared;
}

/** The same for a snapshot, in an order that doesn't depend on the device. */
export function sharedSyncSnapshot(snapshot: VaultSnapshot): VaultSnapshot {
  const wallets = sortedBy(snapshotWallets(snapshot).map(sharedWallet).map(withSortedRecords), walletIdOf);
  const wallet = wallets[0] as Wallet;
  const profile = normalizeProfile(snapshot.profile);
  return { ...snapshot, profile, wallets, wallet, activeWalletId: walletIdOf(wallet) };
}

function withSortedRecords(wallet: Wallet): Wallet {
  const { transactions, recurringEntries, budgets } = wallet;
  return {
    ...wallet,
    transactions: sortedBy(transactions, idOf),
    recurringEntries: sortedBy(recurringEntries, idOf),
    budgets: sortedBy(budgets, idOf),
  };
}

/**
 * A synchronised snapshot with the settings that this device keeps for itself. Schedules and budgets stay in the order in
 * which its pages know them, or every sync would shuffle the one and make an open form of the other look outdated.
 */
export function preserveSyncDeviceSettings(synced: VaultSnapshot, localWallets: readonly Wallet[]): VaultSnapshot {
  const wallets = snapshotWallets(synced).map((wallet) => {
    const known = findWallet(localWallets, walletIdOf(wallet));
    const local: Partial<WalletSettings> = known?.settings ?? {};
    const own = {
      ...Object.fromEntries(
        Object.entries(SHARED_SETTINGS).map(([key, shared]) => [key, settingOf(local, key) ?? shared]),
      ),
      backupReminderNotificationId: local.backupReminderNotificationId,
      lastBackupAt: local.lastBackupAt,
      backupCoverage: local.backupCoverage,
      transactionReminderSequence: local.transactionReminderSequence ?? 0,
      backupChangesDismissedBasis: local.backupChangesDismissedBasis,
      lastReconciliation: local.lastReconciliation,
    };
    return {
      ...wallet,
      recurringEntries: inPlacesOf(known?.recurringEntries, wallet.recurringEntries),
      budgets: inPlacesOf(known?.budgets, wallet.budgets),
      settings: definedFields({ ...wallet.settings, ...own }),
    };
  });
  const wallet = findWallet(wallets, synced.activeWalletId) ?? (wallets[0] as Wallet);
  return { ...synced, wallets, wallet };
}

/** What is new follows. */
function inPlacesOf<T extends { readonly id: string }>(known: readonly T[] = [], synced: readonly T[]): readonly T[] {
  const places = new Map(known.map(({ id }, place) => [id, place]));
  const placeOf = ({ id }: T) => places.get(id) ?? places.size;
  return [...synced].sort((a, b) => placeOf(a) - placeOf(b));
}

const settingOf = (settings: Partial<WalletSettings>, key: string) => settings[key as keyof WalletSettings];
const idOf = ({ id }: { readonly id: string }) => id;
const walletIdOf = ({ settings }: Wallet) => settings.walletId;
