import type { VaultNotes } from '../vaultNotesContract';
import { vaultWrites } from '../writeQueue';
import { changeDatabase, openVaultDatabase } from './connection';
import { APP_METADATA, deleteRows, insertRows, replacing } from './rows';

export const readVaultNote: VaultNotes['readVaultNote'] = (dataKey, header, note) =>
  vaultWrites.enqueue(async () => {
    const connection = await openVaultDatabase(dataKey, header);
    const row = await connection.first<{ value: string }>('SELECT value FROM app_metadata WHERE key = ?', [note]);
    return row?.value;
  });

export const writeVaultNote: VaultNotes['writeVaultNote'] = (dataKey, header, note, text) =>
  vaultWrites.enqueue(async () => {
    const connection = await openVaultDatabase(dataKey, header);
    const record = { key: note, value: text, updatedAt: new Date().toISOString() };
    await changeDatabase(connection, () =>
      insertRows(connection, APP_METADATA, [record], replacing(APP_METADATA, 'key')),
    );
  });

export const removeVaultNote: VaultNotes['removeVaultNote'] = (dataKey, header, note) =>
  vaultWrites.enqueue(async () => {
    const connection = await openVaultDatabase(dataKey, header);
    await changeDatabase(connection, () => deleteRows(connection, APP_METADATA, 'key', [note]));
  });
