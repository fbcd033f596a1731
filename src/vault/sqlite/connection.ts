import { CombinedError } from '../../platform/combinedError';
import { openDatabase } from '../../platform/database';
import type { SqlDatabase } from '../../platform/databaseContract';
import { storageFull } from '../../platform/storageFull';
import { dataKeyHex } from '../crypto/hex';
import { vaultSubkey } from '../crypto/subkey';
import type { DataKey, VaultHeader } from '../keys';
import { vaultAccess } from '../vaultAccess';
import { LIVE_DATABASE } from './databaseFiles';
import { prepareSchema } from './schema';

/** The one connection that everybody shares while the vault is open. */
let shared: SqlDatabase | undefined;

/** The shared connection of the open vault. Runs, as all here, as part of a task of `vaultWrites`. */
export function openVaultDatabase(dataKey: DataKey, header: VaultHeader): Promise<SqlDatabase> {
  vaultAccess.assert();
  return unlockVaultDatabase(dataKey, header);
}

/** The same for an unlock or a replacement, which open the vault. */
export async function unlockVaultDatabase(dataKey: DataKey, header: VaultHeader): Promise<SqlDatabase> {
  shared ??= await openConfiguredDatabase(
    () => openDatabase(LIVE_DATABASE),
    (connection) => configureDatabase(connection, dataKey, header),
  );
  return shared;
}

/** A connection that cannot be configured, since its key is wrong or its file damaged, is not left open. */
export async function openConfiguredDatabase(
  open: () => Promise<SqlDatabase>,
  configure: (connection: SqlDatabase) => Promise<void>,
): Promise<SqlDatabase> {
  const connection = await open();
  try {
    await configure(connection);
    return connection;
  } catch (error) {
    try {
      await connection.close();
    } catch (closeError) {
      throw new CombinedError('Database configuration failed and its connection could not close.', [error, closeError]);
    }
    throw error;
  }
}

export async function configureDatabase(
  connection: SqlDatabase,
  dataKey: DataKey,
  header: VaultHeader,
  journalMode: 'WAL' | 'DELETE' = 'WAL',
): Promise<void> {
  const subkey = vaultSubkey(dataKey, header.vaultId, 'database');
  try {
    await connection.exec(`PRAGMA key = "x'${dataKeyHex(subkey)}'"`);
  } finally {
    subkey.fill(0);
  }
  // Full synchronisation, since with less a save that was reported as done can be lost when the power goes.
  await connection.exec(`
    PRAGMA journal_mode = ${journalMode};
    PRAGMA synchronous = FULL;
    PRAGMA foreign_keys = ON;`);
  await prepareSchema(connection);
}

/** All of a change, or nothing. Tells whether the device has no room left for it. */
export async function changeDatabase(connection: SqlDatabase, change: () => Promise<void>): Promise<void> {
  try {
    await connection.transaction(change);
  } catch (error) {
    throw storageFull(error) ?? error;
  }
}

/** A connection that cannot be closed stays the shared one, and the failure is for the caller. */
export async function closeSharedConnection(): Promise<void> {
  await shared?.close();
  shared = undefined;
}
