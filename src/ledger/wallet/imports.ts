/** What becomes of the wallets of a vault when a backup comes into one of them. */

import { entryStatus } from '../entryFields';
import type { WalletUpdater } from '../requests';
import { sameValue } from '../sameValue';
import type { Timestamp, Transaction, VaultSnapshot, Wallet } from '../types';
import { nextFinancialRevision } from '../walletContext';
import { findWallet, replaceWallets, snapshotWallets } from '../wallets';
import { copyWallets } from './copies';
import { normalizeWalletState } from './create';
import { detachTransfers } from './detachTransfers';
import { resolveWalletMerge, type WalletMergeChoices } from './merge';

type Backup = Pick<VaultSnapshot, 'wallet' | 'wallets'>;

/** Puts the backup's main wallet in the place of the one that it belongs to, and opens that. */
export function replaceFromBackup({ wallet: imported }: Backup): WalletUpdater {
  return (wallet, wallets) => {
    const target = importTarget({ wallet, wallets }, imported);
    const { walletId } = target.settings;
    const replacement = replacementWallet(target, normalizeWalletState(imported));
    return {
      ...withImportedWallet(wallets, target, replacement),
      restoredWalletId: walletId,
      activeWalletId: walletId,
    };
  };
}

/** Puts copies of the backup's wallets beside those of the vault, and opens the first. */
export function addFromBackup(backup: Backup): WalletUpdater {
  return (target, wallets) => {
    const { cloud } = target.settings; // the same in all wallets
    const copies = copyWallets(snapshotWallets(backup).map(normalizeWalletState), wallets).map((copy) => ({
      ...copy,
      settings: { ...copy.settings, cloud },
    }));
    const [first] = copies as [Wallet];
    return { wallet: first, wallets: [...wallets, ...copies], activeWalletId: first.settings.walletId };
  };
}

/** Merges the backup's main wallet into the one that it belongs to, and opens that. */
export function mergeFromBackup({ wallet: imported }: Backup, choices: WalletMergeChoices): WalletUpdater {
  return (wallet, wallets) => {
    const target = importTarget({ wallet, wallets }, imported);
    const merged = resolveWalletMerge(target, normalizeWalletState(imported), choices);
    return { ...withImportedWallet(wallets, target, merged), activeWalletId: target.settings.walletId };
  };
}

/** The wallet that the backup was made of, where the vault still has it, or else the open one. */
export function importTarget(
  { wallet, wallets }: { readonly wallet: Wallet; readonly wallets: readonly Wallet[] },
  imported: Wallet,
): Wallet {
  return findWallet(wallets, imported.settings.walletId) ?? wallet;
}

/** The backup's wallet in the place of the vault's own, whose identity and cloud storage it takes over. */
export function replacementWallet(target: Wallet, imported: Wallet): Wallet {
  const { walletId, cloud } = target.settings;
  const financialRevision = nextFinancialRevision(target.settings);
  return {
    ...imported,
    tombstones: imported.tombstones.map((tombstone) => ({ ...tombstone, walletId })),
    settings: { ...imported.settings, walletId, financialRevision, cloud },
  };
}

/**
 * The wallets of the vault with one that an import has changed. A transfer that is not the same any more stands alone
 * on both sides, as after the removal of a wallet.
 */
export function withImportedWallet(
  wallets: readonly Wallet[],
  target: Wallet,
  imported: Wallet,
  now: Timestamp = new Date().toISOString(),
): { readonly wallet: Wallet; readonly wallets: readonly Wallet[] } {
  assertTransfersFit(wallets, imported.transactions);
  const { walletId } = target.settings;
  const changed = changedTransfers(target.transactions, imported.transactions);
  const leadsHere = ({ linkedWalletId }: Transaction) => linkedWalletId === walletId;
  const alone = (wallet: Wallet, leads: (leg: Transaction) => boolean) => {
    const stays = (entry: Transaction) => !changed.has(entry.transferGroupId) || !leads(entry);
    const legs = wallet.transactions.filter((entry) => entry.action === 'moved' && stays(entry));
    const groups = new Set(legs.map(({ transferGroupId }) => transferGroupId));
    // A fee can be chosen without its transfer, and then has no side left to stay with.
    const leaves = ({ transferGroupId }: Transaction) => Boolean(transferGroupId) && !groups.has(transferGroupId);
    return detachTransfers(wallet, leaves, now);
  };
  const wallet = alone(imported, () => true);
  const others = wallets.map((other) => (other.settings.walletId === walletId ? other : alone(other, leadsHere)));
  return { wallet, wallets: replaceWallets(others, wallet) };
}

/** A transfer would have just one side here if its other wallet is not in the vault. */
export function assertTransfersFit(wallets: readonly Wallet[], entries: readonly Transaction[]): void {
  if (entries.every(({ linkedWalletId }) => !linkedWalletId || findWallet(wallets, linkedWalletId))) return;
  throw new Error(
    'The backup has transfers to or from a wallet that is not on this device. Choose “Add separate wallets” instead.',
  );
}

/** Whether transfers would not be the same any more, which then changes them on one side alone. */
export function partsTransfers(before: Wallet, after: Wallet): boolean {
  return changedTransfers(before.transactions, after.transactions).size > 0;
}

/** The groups whose money or day is another one on this side now, those that came or went among them. */
function changedTransfers(
  before: readonly Transaction[],
  after: readonly Transaction[],
): ReadonlySet<string | undefined> {
  const [earlier, later] = [before, after].map(legsByGroup) as [LegsByGroup, LegsByGroup];
  const groups = [...new Set([...earlier.keys(), ...later.keys()])];
  return new Set(groups.filter((group) => !sameValue(earlier.get(group), later.get(group))));
}

type LegsByGroup = ReadonlyMap<string, readonly object[]>;

function legsByGroup(entries: readonly Transaction[]): LegsByGroup {
  const groups = new Map<string, object[]>();
  for (const entry of entries) {
    if (!entry.transferGroupId) continue;
    const { id, type, action, amount, originalAmount, originalCurrency, date, linkedWalletId } = entry;
    const status = entryStatus(entry);
    const leg = { id, type, action, amount, originalAmount, originalCurrency, date, status, linkedWalletId };
    groups.set(entry.transferGroupId, [...(groups.get(entry.transferGroupId) ?? []), leg]);
  }
  return groups;
}
