import { nextRevision } from '../entryFields';
import { omit } from '../fields';
import { mapRecords } from '../mapRecords';
import type { Timestamp, Transaction, Wallet } from '../types';

/** A move whose other side goes away becomes one to or from outside; a fee becomes an ordinary expense. */
export function detachTransfers(wallet: Wallet, leaves: (entry: Transaction) => boolean, updatedAt: Timestamp): Wallet {
  const transactions = mapRecords(wallet.transactions, (entry) =>
    leaves(entry) ? detachedTransfer(entry, updatedAt) : entry,
  );
  if (transactions === wallet.transactions) return wallet;
  return { ...wallet, transactions, settings: { ...wallet.settings, updatedAt } };
}

/** One side of a move, or its fee, once the others are gone. */
export function detachedTransfer(entry: Transaction, updatedAt: Timestamp): Transaction {
  return {
    ...omit(entry, ['transferGroupId', 'linkedWalletId', 'externalTransfer']),
    ...(entry.action === 'moved' && { externalTransfer: true as const }),
    revision: nextRevision(entry),
    updatedAt,
  };
}
