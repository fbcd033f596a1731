import type { Transaction, VaultSnapshot, Wallet } from '../../ledger/types';
import { snapshotWallets } from '../../ledger/wallets';
import { secureRandomUUID } from '../../platform/crypto';
import { createPacer, untilQuiet } from '../../platform/pacer';
import { listTexts } from '../listText';
import { keyPrefix, keysOf, type RecordList } from './recordLists';

/** Everything but the records, written by every save. */
export interface WebVaultHead {
  readonly snapshot: Omit<VaultSnapshot, 'wallet' | 'wallets'> & {
    readonly active: string;
    readonly multiple: boolean;
  };
  readonly wallets: readonly HeadWallet[];
}

export type HeadWallet = Omit<Wallet, RecordList> & {
  /** The keys of each list's records, in the list's order. */
  readonly records: { readonly [List in RecordList]?: readonly string[] };
};

const entryKeysBetween = listTexts<Transaction>((entry, prefix) => JSON.stringify(prefix + entry.id));

/** The head as JSON. Nearly all of it are the keys of the longest list, which are kept from one save to the next. */
export function headText(snapshot: VaultSnapshot): Uint8Array {
  const { wallet: active, wallets, ...members } = snapshot;
  const stored = snapshotWallets(snapshot);
  const largest = longest(stored);
  const place = secureRandomUUID(); // a text that stands nowhere else in the head
  const head = {
    snapshot: { ...members, active: active.settings.walletId, multiple: wallets !== undefined },
    wallets: stored.map((wallet) => headWallet(wallet, wallet === largest ? place : undefined)),
  };
  const [before, after] = JSON.stringify(head).split(`"${place}"`);
  return entryKeysBetween(`${before}[`, largest.transactions, `]${after}`, keyPrefix(largest, 'transactions'));
}

/** How many keys are written out in one turn. */
const STEP = 1000;

/** Writes out the keys of the longest list while there is time for it, so that the first save need not. */
export async function prepareHeadText(wallets: readonly Wallet[], isCurrent: () => boolean): Promise<void> {
  await untilQuiet();
  const pace = createPacer();
  const wallet = longest(wallets);
  for (let count = STEP; isCurrent() && count < wallet.transactions.length + STEP; count += STEP) {
    entryKeysBetween('', wallet.transactions.slice(0, count), '', keyPrefix(wallet, 'transactions'));
    await pace();
  }
}

const longest = (wallets: readonly Wallet[]) =>
  wallets.reduce((a, b) => (b.transactions.length > a.transactions.length ? b : a));

/** Everything of a wallet but its records, with their keys. */
function headWallet(
  wallet: Wallet,
  entryKeys: string | readonly string[] | undefined = keysOf(wallet, 'transactions'),
) {
  const { transactions, recurringEntries, budgets, tombstones, ...members } = wallet;
  const records = {
    transactions: entryKeys,
    recurringEntries: keysOf(wallet, 'recurringEntries'),
    budgets: keysOf(wallet, 'budgets'),
    tombstones: keysOf(wallet, 'tombstones'),
  };
  return { ...members, records };
}
