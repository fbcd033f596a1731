import { entryAction, entryCategoryType, entryStatus, revisionOf } from '../../ledger/entryFields';
import { difference } from '../../ledger/listMemory';
import { decimalRateToRational, SYSTEM_ACCOUNT_IDS, systemAccountId } from '../../ledger/postings';
import type { DateKey, Transaction, Wallet } from '../../ledger/types';
import type { SqlDatabase } from '../../platform/databaseContract';
import { assetAccount, type WalletAccounts } from './accounts';
import { recordDeletions } from './deletionRecords';
import {
  deleteRows,
  ENTRIES,
  ENTRY_DETAILS,
  insertRows,
  POSTINGS,
  type PostingRow,
  RATE_QUOTES,
  replacing,
  type StoredEntryRow,
} from './rows';
import { entryDetails } from './storedFields';

export const openingEntryId = (walletId: string) => `${walletId}:opening:initial`;

/** An entry as it was last written, or what its rows tell of it. */
type StoredEntry =
  Transaction | (Pick<StoredEntryRow, 'id' | 'revision' | 'updatedAt'> & { readonly details: string | null });

/** The entries last read or written through a connection, by wallet: what a save need not look at again. */
const settled = new WeakMap<SqlDatabase, Map<string, readonly Transaction[]>>();

export function rememberEntries(connection: SqlDatabase, walletId: string, entries: readonly Transaction[]): void {
  settled.set(connection, (settled.get(connection) ?? new Map()).set(walletId, entries));
}

/** After a write that was undone, the database alone knows what it holds. */
export function forgetEntries(connection: SqlDatabase): void {
  settled.delete(connection);
}

/** A wallet that has left would otherwise be missing entries when it comes back. */
export function forgetWallet(connection: SqlDatabase, walletId: string): void {
  settled.get(connection)?.delete(walletId);
}

interface EntryWrite {
  readonly deviceId: string;
  readonly now: string;
  /** Writes every entry, also those that seem unchanged. */
  readonly full: boolean;
}

/** Brings the stored entries of a wallet to the wallet's own; only those that changed are written. */
export async function writeEntries(
  connection: SqlDatabase,
  wallet: Wallet,
  accounts: WalletAccounts,
  { deviceId, now, full }: EntryWrite,
): Promise<void> {
  const { walletId } = wallet.settings;
  const { stored, entries } = await unsettledEntries(connection, wallet);
  const current = new Set(entries.map((entry) => entry.id));
  const removed = stored.filter(({ id }) => !current.has(id));
  // What a restored wallet lacks was deleted by nobody.
  if (!full) await recordDeletions(connection, { walletId, entityType: 'entry', deletedAt: now, deviceId }, removed);
  for (const { id } of removed) {
    // Not by its id alone: it may stand in another wallet by now.
    await connection.run('DELETE FROM entries WHERE id = ? AND wallet_id = ?', [id, walletId]);
  }
  const storedById = new Map(stored.map((entry) => [entry.id, entry]));
  const changed = entries.filter((entry) => !isStored(entry, storedById.get(entry.id)));
  await insertEntries(connection, wallet, accounts, full ? wallet.transactions : changed);
  rememberEntries(connection, walletId, wallet.transactions);
}

/** The stored entries and the wallet's, without those that have not changed since they were last read or written. */
async function unsettledEntries(
  connection: SqlDatabase,
  { settings, transactions }: Wallet,
): Promise<{ readonly stored: readonly StoredEntry[]; readonly entries: readonly Transaction[] }> {
  const last = settled.get(connection)?.get(settings.walletId);
  if (!last) return { stored: await readStoredEntries(connection, settings.walletId), entries: transactions };
  const { removed, added } = difference(last, transactions);
  return { stored: removed, entries: added };
}

async function readStoredEntries(connection: SqlDatabase, walletId: string): Promise<StoredEntry[]> {
  const rows = await connection.all<Exclude<StoredEntry, Transaction>>(
    `SELECT id, revision, updated_at AS updatedAt, details_json AS details
      FROM entries LEFT JOIN entry_rate_details ON entry_id = id WHERE wallet_id = ?`,
    [walletId],
  );
  return rows.filter((row) => !row.id.startsWith(`${walletId}:opening:`));
}

/** Receipts fetched from the cloud change an entry's details, though neither its revision nor its time. */
function isStored(entry: Transaction, stored: StoredEntry | undefined): boolean {
  if (!stored || stored === entry) return stored !== undefined;
  const sameRevision = revisionOf(stored) === revisionOf(entry) && stored.updatedAt === entry.updatedAt;
  return sameRevision && ('details' in stored ? stored.details : entryDetails(stored)) === entryDetails(entry);
}

async function insertEntries(
  connection: SqlDatabase,
  wallet: Wallet,
  accounts: WalletAccounts,
  entries: readonly Transaction[],
): Promise<void> {
  const postings: PostingRow[] = [];
  for (const entry of entries)
    postings.push(...postingsOf(wallet, entry, await counterAccount(wallet, accounts, entry)));
  const ids = entries.map((entry) => entry.id);
  const rows = entries.map((entry) => entryRow(wallet, entry));
  await explained('Could not persist the movement record', () =>
    insertRows(connection, ENTRIES, rows, replacing(ENTRIES, 'id', ['createdAt'])),
  );
  const details = entries.map((entry) => ({ entryId: entry.id, json: entryDetails(entry) }));
  await insertRows(connection, ENTRY_DETAILS, details, replacing(ENTRY_DETAILS, 'entryId'));
  const quotes = entries.filter((entry) => entry.rateQuote);
  await deleteRows(connection, RATE_QUOTES, 'entryId', ids);
  await insertRows(
    connection,
    RATE_QUOTES,
    quotes.map((entry) => ({ entryId: entry.id, json: JSON.stringify(entry.rateQuote) })),
  );
  await explained('Could not persist the balanced movement postings', async () => {
    await deleteRows(connection, POSTINGS, 'entryId', ids);
    await insertRows(connection, POSTINGS, postings);
  });
}

/** Where the other side of an entry stands: the money of a move between wallets is on its way, until it arrives. */
async function counterAccount(wallet: Wallet, accounts: WalletAccounts, entry: Transaction): Promise<string> {
  if (entry.action === 'moved') return systemAccountId(wallet.settings.walletId, SYSTEM_ACCOUNT_IDS.transferClearing);
  return explained('Could not persist the movement category', () =>
    accounts.category(entryCategoryType(entry), entry.category, entry.createdAt),
  );
}

/** Says at which step the database failed. Like all that comes from there it has a code, since it is for developers. */
async function explained<T>(problem: string, step: () => Promise<T>): Promise<T> {
  try {
    return await step();
  } catch (cause) {
    const message = `${problem}: ${cause instanceof Error ? cause.message : cause}`;
    throw Object.assign(new Error(message, { cause }), { code: 'ERR_DATABASE' });
  }
}

function entryRow(wallet: Wallet, entry: Transaction): StoredEntryRow {
  return {
    id: entry.id,
    walletId: wallet.settings.walletId,
    action: entryAction(entry),
    title: entry.title,
    date: entry.date,
    status: entryStatus(entry),
    autoGenerated: entry.autoGenerated ? 1 : 0,
    revision: revisionOf(entry),
    createdAt: entry.createdAt,
    updatedAt: entry.updatedAt,
    memo: entry.memo || null,
    recurringEntryId: entry.recurringEntryId || null,
    occurrenceKey: entry.occurrenceKey || null,
    transferGroupId: entry.transferGroupId || null,
    linkedWalletId: entry.linkedWalletId || null,
  };
}

/** Two postings whose amounts in the wallet's currency cancel out. */
function postingsOf(wallet: Wallet, entry: Transaction, counterAccountId: string): [PostingRow, PostingRow] {
  const { walletId, baseCurrency } = wallet.settings;
  const sign = entry.type === 'income' ? 1 : -1;
  const { numerator, denominator } = decimalRateToRational(entry.rateText ?? entry.exchangeRate);
  const shared = {
    entryId: entry.id,
    rateSource: entry.exchangeRateSource,
    rateTimestamp: entry.exchangeRateTimestamp,
  };
  return [
    {
      ...shared,
      id: `${entry.id}:asset`,
      accountId: assetAccount(walletId),
      amountMinor: sign * entry.originalAmount,
      currency: entry.originalCurrency,
      baseAmountMinor: sign * entry.amount,
      rateNumerator: numerator,
      rateDenominator: denominator,
    },
    {
      ...shared,
      id: `${entry.id}:category`,
      accountId: counterAccountId,
      amountMinor: -sign * entry.amount,
      currency: baseCurrency,
      baseAmountMinor: -sign * entry.amount,
      rateNumerator: 1,
      rateDenominator: 1,
    },
  ];
}

/** The opening balance is an entry of its own, against the hidden account for it. */
export async function writeOpeningBalance(connection: SqlDatabase, wallet: Wallet): Promise<void> {
  const { walletId, baseCurrency, createdAt, updatedAt } = wallet.settings;
  const id = openingEntryId(walletId);
  await deleteRows(connection, ENTRIES, 'id', [id]);
  if (wallet.openingBalance === 0) return;
  const none = { memo: null, recurringEntryId: null, occurrenceKey: null, transferGroupId: null, linkedWalletId: null };
  const entry: StoredEntryRow = {
    id,
    walletId,
    action: 'adjusted',
    title: 'Opening balance',
    date: createdAt.slice(0, 10) as DateKey,
    status: 'posted',
    autoGenerated: 1,
    revision: 1,
    createdAt,
    updatedAt,
    ...none,
  };
  const posting = (side: string, accountId: string, amount: number): PostingRow => ({
    id: `${id}:${side}`,
    entryId: id,
    accountId,
    amountMinor: amount,
    currency: baseCurrency,
    baseAmountMinor: amount,
    rateNumerator: 1,
    rateDenominator: 1,
    rateSource: 'opening',
    rateTimestamp: createdAt,
  });
  await insertRows(connection, ENTRIES, [entry]);
  await insertRows(connection, POSTINGS, [
    posting('asset', assetAccount(walletId), wallet.openingBalance),
    posting('equity', systemAccountId(walletId, SYSTEM_ACCOUNT_IDS.opening), -wallet.openingBalance),
  ]);
}
