import type { VaultSnapshot, Wallet } from '../../ledger/types';
import { findWallet, snapshotWallets } from '../../ledger/wallets';
import { openDatabase } from '../../platform/database';
import type { SqlDatabase } from '../../platform/databaseContract';
import { storageFull } from '../../platform/storageFull';
import type { DataKey, VaultHeader } from '../keys';
import { checkSnapshotTotals, snapshotForStore } from '../snapshotChecks';
import { vaultAccess } from '../vaultAccess';
import { vaultWrites } from '../writeQueue';
import { closeSharedConnection, configureDatabase, openConfiguredDatabase, unlockVaultDatabase } from './connection';
import {
  LIVE_DATABASE,
  moveDatabaseFiles,
  ROLLBACK_DATABASE,
  removeDatabaseFiles,
  restoreDatabaseFiles,
  STAGING_DATABASE,
} from './databaseFiles';
import { loadRelationalSnapshot } from './readLedger';
import { writeLedger } from './writeLedger';

/** False until a replacement puts the old vault aside: a copy found before that is not its own. */
let ownCopy = true;

/**
 * Builds the new database beside the live one, reads it back, and only then lets them change places. The old one stays
 * as the rollback copy until the replacement is final, and returns by itself when a later step fails.
 */
export async function replaceVaultDatabase(
  dataKey: DataKey,
  header: VaultHeader,
  snapshot: VaultSnapshot,
): Promise<void> {
  ownCopy = false;
  const canonical = snapshotForStore(snapshot);
  await vaultWrites.enqueue(async () => {
    await closeSharedConnection();
    await removeDatabaseFiles(STAGING_DATABASE);
    await removeDatabaseFiles(ROLLBACK_DATABASE);
    await buildStagingDatabase(dataKey, header, canonical);
    ownCopy = true;
    try {
      await moveDatabaseFiles(LIVE_DATABASE, ROLLBACK_DATABASE);
      await moveDatabaseFiles(STAGING_DATABASE, LIVE_DATABASE);
      const connection = await unlockVaultDatabase(dataKey, header);
      await verifyStagedSnapshot(connection, canonical, 'The replaced vault could not be verified.');
      vaultAccess.open();
    } catch (error) {
      await restoreRollbackCopy();
      throw error;
    }
  });
}

/** What could not be finished must not keep the room that the present vault needs, which stays in use. */
async function buildStagingDatabase(dataKey: DataKey, header: VaultHeader, snapshot: VaultSnapshot): Promise<void> {
  try {
    await writeStagingDatabase(dataKey, header, snapshot);
  } catch (error) {
    await removeDatabaseFiles(STAGING_DATABASE).catch(() => undefined); // the next start tries again
    throw storageFull(error) ?? error;
  }
}

async function writeStagingDatabase(dataKey: DataKey, header: VaultHeader, snapshot: VaultSnapshot): Promise<void> {
  // Without a write-ahead log, so that the closed database is a single file.
  const connection = await openConfiguredDatabase(
    () => openDatabase(STAGING_DATABASE),
    (opened) => configureDatabase(opened, dataKey, header, 'DELETE'),
  );
  try {
    await writeLedger(connection, snapshot);
    await verifyStagedSnapshot(connection, snapshot, 'The staged vault could not be verified.');
  } finally {
    await connection.close();
  }
}

/** Reads a database back and compares it with what was written into it. */
export async function verifyStagedSnapshot(
  connection: SqlDatabase,
  expected: VaultSnapshot,
  message: string,
): Promise<void> {
  const stored = await loadRelationalSnapshot(connection);
  const wallets = snapshotWallets(expected);
  const sameWallet = (wallet: Wallet) => {
    const found = findWallet(stored?.wallets ?? [], wallet.settings.walletId);
    return (
      found?.transactions.length === wallet.transactions.length &&
      found.recurringEntries.length === wallet.recurringEntries.length
    );
  };
  const complete =
    stored?.activeWalletId === expected.wallet.settings.walletId &&
    stored.wallets?.length === wallets.length &&
    wallets.every(sameWallet);
  if (!stored || !complete) throw new Error(message);
  checkSnapshotTotals(stored);
}

export function rollbackVaultDatabaseReplacement(): Promise<void> {
  return vaultWrites.enqueue(restoreRollbackCopy);
}

async function restoreRollbackCopy(): Promise<void> {
  await closeSharedConnection();
  if (ownCopy) await restoreDatabaseFiles(ROLLBACK_DATABASE, LIVE_DATABASE);
}

export function finalizeVaultDatabaseReplacement(): Promise<void> {
  return vaultWrites.enqueue(async () => {
    for (const name of [STAGING_DATABASE, ROLLBACK_DATABASE]) await removeDatabaseFiles(name);
  });
}
