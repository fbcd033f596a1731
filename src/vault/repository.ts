/*
 * Keeps the vault in an encrypted database. Load, save, close and delete each run as one task of
 * `vaultWrites`, so none of them meets another halfway. A load closes what was open, unlocks the
 * database and opens `vaultAccess` only for a snapshot whose totals hold.
 */
import { fileExists } from '../platform/files';
import type { VaultRepository } from './repositoryContract';
import { checkSnapshotTotals, snapshotForStore } from './snapshotChecks';
import { closeSharedConnection, openVaultDatabase, unlockVaultDatabase } from './sqlite/connection';
import {
  databaseFile,
  LIVE_DATABASE,
  ROLLBACK_DATABASE,
  removeDatabaseFiles,
  STAGING_DATABASE,
} from './sqlite/databaseFiles';
import { loadRelationalSnapshot } from './sqlite/readLedger';
import {
  finalizeVaultDatabaseReplacement,
  replaceVaultDatabase,
  rollbackVaultDatabaseReplacement,
} from './sqlite/replacement';
import { writeLedger } from './sqlite/writeLedger';
import { vaultAccess } from './vaultAccess';
import { vaultWrites } from './writeQueue';

const loadVaultSnapshot: VaultRepository['load'] = (dataKey, header) =>
  vaultWrites.enqueue(async () => {
    await closeVault(); // A connection that is still open would take any key.
    if (!(await vaultDatabaseExists())) return undefined; // To open it would create it.
    try {
      const snapshot = await loadRelationalSnapshot(await unlockVaultDatabase(dataKey, header));
      const checked = snapshot && checkSnapshotTotals(snapshot);
      // With no snapshot in the database the connection is closed again, and the caller gets
      // undefined as if no file existed.
      if (checked) vaultAccess.open();
      else await closeVault();
      return checked;
    } catch (error) {
      await closeVault();
      throw error;
    }
  });

const saveVaultSnapshot: VaultRepository['save'] = async (dataKey, header, snapshot) => {
  // Runs before anything is queued: a snapshot that fails here never reaches the database.
  const canonical = snapshotForStore(snapshot);
  await vaultWrites.enqueue(async () => writeLedger(await openVaultDatabase(dataKey, header), canonical));
};

const closeVaultDatabase: VaultRepository['close'] = () => vaultWrites.enqueue(closeVault);

const deleteVaultDatabase: VaultRepository['delete'] = () =>
  vaultWrites.enqueue(async () => {
    await closeVault();
    // One after another, the live database first; a failure stops the loop and leaves the later
    // names in place.
    for (const name of [LIVE_DATABASE, STAGING_DATABASE, ROLLBACK_DATABASE]) await removeDatabaseFiles(name);
  });

/**
 * Doesn't enqueue itself, because it is called from tasks that are already running: waiting there
 * for a later task would never end.
 */
async function closeVault(): Promise<void> {
  vaultAccess.close();
  await closeSharedConnection();
}

/**
 * Not queued, since `loadVaultSnapshot` awaits it inside its own task.
 */
const vaultDatabaseExists: VaultRepository['exists'] = () => fileExists(databaseFile(LIVE_DATABASE));

export const vaultRepository: VaultRepository = {
  prepare: async () => undefined,
  readAhead: async () => undefined, // the whole database is encrypted
  load: loadVaultSnapshot,
  save: saveVaultSnapshot,
  replace: replaceVaultDatabase,
  finalizeReplacement: finalizeVaultDatabaseReplacement,
  rollbackReplacement: rollbackVaultDatabaseReplacement,
  close: closeVaultDatabase,
  delete: deleteVaultDatabase,
  exists: vaultDatabaseExists,
};
