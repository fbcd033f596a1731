/** What must agree between the parts of a snapshot: the active wallet with its list, and the two sides of a transfer. */

import { entryStatus } from '../entryFields';
import { completeRecords, ListMemory, ListSelection } from '../listMemory';
import { mapRecords } from '../mapRecords';
import { sameValue } from '../sameValue';
import type { Transaction, VaultProfile, VaultSnapshot, Wallet } from '../types';
import { findWallet } from '../wallets';

export function assertActiveWalletConsistency(snapshot: VaultSnapshot): void {
  const { wallet, wallets, activeWalletId } = snapshot;
  if (activeWalletId !== undefined && activeWalletId !== wallet.settings.walletId) {
    throw new Error(
      'The backup has an inconsistent active wallet identity. Export a fresh backup from the source device.',
    );
  }
  if (!wallets) return;
  const listed = findWallet(wallets, wallet.settings.walletId);
  if (!listed || !sameValue(listed, wallet)) {
    throw new Error(
      'The backup has inconsistent active wallet contents. Export a fresh backup from the source device.',
    );
  }
}

interface Member {
  readonly entry: Transaction;
  readonly walletId: string;
}

/** Every transfer between wallets has both its sides, and they and their fee agree. */
export function assertTransferIntegrity(wallets: readonly Wallet[]): void {
  const groups = new Map<string, Member[]>();
  for (const { transactions, settings } of wallets) {
    for (const entry of linkedEntries.of(transactions)) {
      assertLinks(entry);
      if (!entry.transferGroupId) continue;
      const member = { entry, walletId: settings.walletId };
      const group = groups.get(entry.transferGroupId);
      if (group) group.push(member);
      else groups.set(entry.transferGroupId, [member]);
    }
  }
  for (const group of groups.values()) assertTransferGroup(group);
}

/** The few entries that have to do with other wallets. */
const linkedEntries = new ListSelection<Transaction>(({ transferGroupId, linkedWalletId, externalTransfer }) =>
  Boolean(transferGroupId || linkedWalletId || externalTransfer),
);
const repairedEntries = new ListMemory<Transaction, true>();

function assertLinks(entry: Transaction): void {
  const { externalTransfer, transferGroupId, linkedWalletId, action } = entry;
  if (externalTransfer && (action !== 'moved' || linkedWalletId || transferGroupId)) {
    throw new Error('The external transfer has an invalid link.');
  }
  if (linkedWalletId && !transferGroupId) {
    throw new Error('This transfer has an incomplete wallet link. Restore a backup containing both wallets.');
  }
}

function assertTransferGroup(group: readonly Member[]): void {
  const legs = group.filter(({ entry }) => entry.action === 'moved');
  if (legs.length !== 2) {
    throw new Error(
      'An internal transfer needs both wallets and exactly two transfer entries. Import the complete wallet backup.',
    );
  }
  const sent = legs.find(({ entry }) => entry.type === 'expense');
  const received = legs.find(({ entry }) => entry.type === 'income');
  if (
    !sent ||
    !received ||
    sent.walletId === received.walletId ||
    sent.entry.linkedWalletId !== received.walletId ||
    received.entry.linkedWalletId !== sent.walletId
  ) {
    throw new Error(
      'The transfer’s wallet links or directions do not match. Restore both wallets from the same backup.',
    );
  }
  const { date } = sent.entry;
  const status = entryStatus(sent.entry);
  if (group.some(({ entry }) => entry.date !== date || entryStatus(entry) !== status)) {
    throw new Error(
      'Both transfer entries and their fee must have the same date and recording status. Edit the transfer to update them together.',
    );
  }
  const isFee = ({ entry, walletId }: Member) =>
    walletId === sent.walletId && entry.type === 'expense' && entry.action === 'spent' && !entry.linkedWalletId;
  if (!group.every((member) => legs.includes(member) || isFee(member))) {
    throw new Error('A transfer fee must be an expense in the sending wallet. Check this transfer before importing.');
  }
}

/** The profile with its three fields alone, in their order. */
export function normalizeProfile({ id, provider, createdAt }: VaultProfile): VaultProfile {
  return { id, provider, createdAt };
}

/** A forecast that was stored becomes an entry awaiting confirmation. */
export function repairStoredStatuses(wallet: Wallet): Wallet {
  const transactions = completeRecords<Transaction, true>(repairedEntries, wallet.transactions, true, (entry) =>
    entry.status === 'projected' ? { ...entry, status: 'pending_confirmation' } : entry,
  );
  return transactions === wallet.transactions ? wallet : { ...wallet, transactions };
}

export function repairSnapshotStatuses(snapshot: VaultSnapshot): VaultSnapshot {
  const wallet = repairStoredStatuses(snapshot.wallet);
  const wallets = snapshot.wallets && mapRecords(snapshot.wallets, repairStoredStatuses);
  if (wallet === snapshot.wallet && wallets === snapshot.wallets) return snapshot;
  return { ...snapshot, wallet, ...(wallets && { wallets }) };
}
