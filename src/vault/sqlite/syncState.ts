import type { SyncStateRows } from '../syncStateContract';
import { vaultWrites } from '../writeQueue';
import { changeDatabase, openVaultDatabase } from './connection';
import { APP_METADATA, deleteRows, insertRows, replacing, SYNC_UNITS } from './rows';

const META_KEY = 'sync-state';
/** Where an earlier version kept the same. */
const EARLIER_META_KEY = 'sync-base';
const PATHS_PER_READ = 500;

export const loadSyncStateRows: SyncStateRows['loadSyncStateRows'] = async (dataKey, header) => {
  try {
    return await vaultWrites.enqueue(async () => {
      const connection = await openVaultDatabase(dataKey, header);
      const meta = await connection.first<{ value: string }>('SELECT value FROM app_metadata WHERE key = ?', [
        META_KEY,
      ]);
      if (!meta?.value) return undefined;
      const units = await connection.all<{ path: string; print: string }>('SELECT path, print FROM sync_units');
      return { meta: meta.value, prints: units.map(({ path, print }): [string, string] => [path, print]) };
    });
  } catch {
    return undefined;
  }
};

export const loadSyncStateValues: SyncStateRows['loadSyncStateValues'] = async (dataKey, header, paths) => {
  const values: [path: string, value: string][] = [];
  // A task for each batch, so that a save need not wait for all of them.
  for (let start = 0; start < paths.length; start += PATHS_PER_READ) {
    const batch = paths.slice(start, start + PATHS_PER_READ);
    const rows = await vaultWrites.enqueue(async () => {
      const connection = await openVaultDatabase(dataKey, header);
      const places = batch.map(() => '?').join(', ');
      return connection.all<{ path: string; value: string }>(
        `SELECT path, value FROM sync_units WHERE path IN (${places})`,
        batch,
      );
    });
    for (const { path, value } of rows) values.push([path, value]);
  }
  return values;
};

export const saveSyncStateRows: SyncStateRows['saveSyncStateRows'] = (dataKey, header, change) =>
  vaultWrites.enqueue(async () => {
    const connection = await openVaultDatabase(dataKey, header);
    const { meta, replace, set, remove } = change;
    await changeDatabase(connection, async () => {
      if (replace) await connection.exec('DELETE FROM sync_units');
      await deleteRows(connection, SYNC_UNITS, 'path', remove);
      const units = set.map(([path, print, value]) => ({ path, print, value }));
      await insertRows(connection, SYNC_UNITS, units, replacing(SYNC_UNITS, 'path'));
      const record = { key: META_KEY, value: meta, updatedAt: new Date().toISOString() };
      await insertRows(connection, APP_METADATA, [record], replacing(APP_METADATA, 'key'));
      await deleteRows(connection, APP_METADATA, 'key', [EARLIER_META_KEY]);
    });
  });
