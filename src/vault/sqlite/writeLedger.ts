import { ensureCategoryIdentities } from '../../ledger/categories/identities';
import { DistinctIds } from '../../ledger/snapshot/distinctIds';
import type { RecurringRule, Transaction, VaultSnapshot, Wallet } from '../../ledger/types';
import type { SqlDatabase } from '../../platform/databaseContract';
import { WalletAccounts } from './accounts';
import { changeDatabase } from './connection';
import { writeDeletionRecords } from './deletionRecords';
import { laterMembersKey, writeLaterMembers } from './laterMembers';
import {
  APP_METADATA,
  deleteRows,
  ENTRIES,
  insertRows,
  LEDGER_ACCOUNTS,
  type MetadataRow,
  replacing,
  SCHEDULES,
  TOMBSTONES,
  WALLET_DOCUMENTS,
} from './rows';
import { walletFingerprint } from './walletFingerprint';
import { forgetEntries, forgetWallet, writeEntries, writeOpeningBalance } from './writeEntries';
import { writeSchedules } from './writeSchedules';

const FINGERPRINT_KEY = 'wallet-projection-v4:';
const EARLIER_FINGERPRINT_KEYS = ['wallet-projection:', 'wallet-projection-v2:', 'wallet-projection-v3:'];

/** Stores a canonical snapshot in one transaction: all of it, or nothing. */
export async function writeLedger(connection: SqlDatabase, snapshot: VaultSnapshot): Promise<void> {
  try {
    await changeDatabase(connection, () => persistRelationalSnapshot(connection, snapshot));
  } catch (error) {
    forgetEntries(connection);
    throw error;
  }
}

/** Writes the wallets that changed. Runs inside a transaction of its caller. */
export async function persistRelationalSnapshot(connection: SqlDatabase, snapshot: VaultSnapshot): Promise<void> {
  const { profile, savedAt, activeWalletId = snapshot.wallet.settings.walletId } = snapshot;
  const wallets = (snapshot.wallets?.length ? snapshot.wallets : [snapshot.wallet]).map(ensureCategoryIdentities);
  assertDistinctIdentities(wallets);
  await saveMetadata(connection, [
    { key: 'profile', value: JSON.stringify(profile), updatedAt: savedAt },
    { key: 'active_wallet_id', value: activeWalletId, updatedAt: savedAt },
  ]);
  const storedRevisions = await readFinancialRevisions(connection);
  const current = new Set(wallets.map((wallet) => wallet.settings.walletId));
  await deleteWallets(
    connection,
    [...storedRevisions.keys()].filter((walletId) => !current.has(walletId)),
  );
  for (const wallet of wallets) {
    const { walletId, financialRevision = 0 } = wallet.settings;
    const key = FINGERPRINT_KEY + walletId;
    const fingerprint = await walletFingerprint(wallet);
    const stored = await connection.first<{ value: string }>('SELECT value FROM app_metadata WHERE key = ?', [key]);
    if (stored?.value === fingerprint) continue;
    const full = !stored || storedRevisions.get(walletId) !== financialRevision;
    await persistWallet(connection, wallet, profile.id, full);
    await saveMetadata(connection, [{ key, value: fingerprint, updatedAt: savedAt }]);
  }
}

const entryIds = new DistinctIds<Transaction>();
const ruleIds = new DistinctIds<RecurringRule>();

function assertDistinctIdentities(wallets: readonly Wallet[]): void {
  if (new Set(wallets.map((wallet) => wallet.settings.walletId)).size < wallets.length) {
    throw new Error('Duplicate wallet identity. Import an independent copy instead.');
  }
  const distinct =
    entryIds.test(...wallets.map((wallet) => wallet.transactions)) &&
    ruleIds.test(...wallets.map((wallet) => wallet.recurringEntries));
  if (!distinct) throw new Error('Duplicate record identity. Import an independent copy instead.');
}

const saveMetadata = (connection: SqlDatabase, rows: readonly MetadataRow[]) =>
  insertRows(connection, APP_METADATA, rows, replacing(APP_METADATA, 'key'));

/** The financial revision of every stored wallet. */
async function readFinancialRevisions(connection: SqlDatabase): Promise<Map<string, number>> {
  const rows = await connection.all<{ walletId: string; revision: number }>(
    `SELECT wallet_id AS walletId, coalesce(settings_json ->> '$.financialRevision', 0) AS revision
      FROM wallet_documents`,
  );
  return new Map(rows.map(({ walletId, revision }) => [walletId, revision]));
}

async function deleteWallets(connection: SqlDatabase, walletIds: readonly string[]): Promise<void> {
  for (const table of [ENTRIES, SCHEDULES, LEDGER_ACCOUNTS, TOMBSTONES, WALLET_DOCUMENTS]) {
    await deleteRows<{ walletId: string }>(connection, table, 'walletId', walletIds);
  }
  const prefixes = [...EARLIER_FINGERPRINT_KEYS, FINGERPRINT_KEY];
  const keys = walletIds.flatMap((walletId) => [
    laterMembersKey(walletId),
    ...prefixes.map((prefix) => prefix + walletId),
  ]);
  await deleteRows(connection, APP_METADATA, 'key', keys);
  for (const walletId of walletIds) forgetWallet(connection, walletId);
}

/** Writes one wallet as a small double-entry ledger. `full` rewrites every entry. */
export async function persistWallet(
  connection: SqlDatabase,
  wallet: Wallet,
  deviceId: string,
  full: boolean,
  now = new Date().toISOString(),
): Promise<void> {
  await writeDeletionRecords(connection, wallet);
  await writeDocument(connection, wallet);
  await writeLaterMembers(connection, wallet);
  const accounts = await WalletAccounts.open(connection, wallet);
  await accounts.writeListed();
  await writeOpeningBalance(connection, wallet);
  await writeEntries(connection, wallet, accounts, { deviceId, now, full });
  await writeSchedules(connection, wallet, accounts, { deviceId, now, full });
}

async function writeDocument(connection: SqlDatabase, wallet: Wallet): Promise<void> {
  const document = {
    walletId: wallet.settings.walletId,
    settings: JSON.stringify(wallet.settings),
    budgets: JSON.stringify(wallet.budgets),
    categories: JSON.stringify(wallet.categories),
    categoryColors: JSON.stringify(wallet.categoryColors),
    updatedAt: wallet.settings.updatedAt,
  };
  await insertRows(connection, WALLET_DOCUMENTS, [document], replacing(WALLET_DOCUMENTS, 'walletId'));
}
