import type { DataKey, VaultHeader } from './keys';

/** What services remember of their own work: the sync and the backups that were sent. */
export type VaultNote = 'sync-sent' | 'backup-sent';

/**
 * Texts that stay on this device and belong to the vault that stands there: they are as secret as the vault, go when
 * another takes its place, and come back with its rollback.
 */
export interface VaultNotes {
  readVaultNote(dataKey: DataKey, header: VaultHeader, note: VaultNote): Promise<string | undefined>;
  writeVaultNote(dataKey: DataKey, header: VaultHeader, note: VaultNote, text: string): Promise<void>;
  removeVaultNote(dataKey: DataKey, header: VaultHeader, note: VaultNote): Promise<void>;
}
