import type { BackupMark } from '../../backup/recordedBackup';
import type { Timestamp } from '../../ledger/types';
import type { ReceiptTag } from '../../vault/files/receiptObjects';
import type { DataKey, VaultHeader } from '../../vault/keys';
import type { VaultNotes } from '../../vault/vaultNotesContract';
import type { CloudStorage } from '../storage/storageTypes';

/** What this device remembers of the backups that it has sent to one account. */
export interface SentBackups {
  /** The names of its versions, the latest last. All others are of other devices. */
  readonly names: readonly string[];
  /** The latest version, from before it is sent until it is recorded: an answer that is lost must not cost it. */
  readonly unrecorded?: (BackupMark & { readonly name: string }) | undefined;
  /** Receipts that the latest version names though no place had them any more. */
  readonly missingReceipts?: readonly ReceiptTag[];
  /** When the latest version was last found whole in the cloud. */
  readonly seenAt?: Timestamp;
  /** When the account had no room for a backup. */
  readonly fullAt?: Timestamp | undefined;
}

export interface SentBackupsNote {
  get(): SentBackups;
  /** Never fails: a device without room for a note can be backed up all the same. */
  change(change: Partial<SentBackups>): Promise<void>;
}

/** More than any schedule keeps, and little enough to be written with every backup. */
const NAMES_KEPT = 1000;

export async function openSentBackups(
  notes: VaultNotes,
  { dataKey, header }: { readonly dataKey: DataKey; readonly header: VaultHeader },
  { provider, account }: CloudStorage,
): Promise<SentBackupsNote> {
  const place = `${provider} ${account}`;
  const stored = (await notes.readVaultNote(dataKey, header, 'backup-sent')) ?? '{}';
  const others: Readonly<Record<string, SentBackups>> = JSON.parse(stored);
  let sent = others[place] ?? { names: [] };
  return {
    get: () => sent,
    async change(change) {
      const changed = { ...sent, ...change };
      sent = { ...changed, names: changed.names.slice(-NAMES_KEPT) };
      const text = JSON.stringify({ ...others, [place]: sent });
      await notes.writeVaultNote(dataKey, header, 'backup-sent', text).catch(() => undefined);
    },
  };
}
