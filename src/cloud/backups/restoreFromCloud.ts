import type { ReceiptSource } from '../../backup/readBackup';
import type { CloudProvider } from '../../ledger/cloudTypes';
import type { VaultSession } from '../../vault/session';
import { BackupGoneError, listStorageBackups } from '../storage/backupFiles';
import { cloudReceiptSource } from '../storage/receipts';
import type { CloudBackupContext } from './backupToCloud';

export interface CloudRestoreContext extends Pick<CloudBackupContext, 'openVault' | 'cloudStorage'> {
  readonly session: Pick<VaultSession, 'capture'>;
  /** Unlocks a backup, and answers how to show it. */
  readonly prepareBackupImport: (
    bytes: Uint8Array,
    secret: string,
    recoveryPhrase: boolean,
    receiptSource: ReceiptSource,
  ) => Promise<() => void>;
}

type RestoreFromCloud = (
  context: CloudRestoreContext,
  secret: string,
  /** The secret is one, and no passphrase. */
  recoveryPhrase: boolean,
  versionId: string,
) => Promise<() => void>;

export const restoreFromGoogle: RestoreFromCloud = (...request) => restoreFromCloud('google', ...request);
export const restoreFromICloud: RestoreFromCloud = (...request) => restoreFromCloud('icloud', ...request);

/** Opens any version in the account, also one of another vault. The vault that is open stays as it is. */
async function restoreFromCloud(
  provider: CloudProvider,
  ...[context, secret, recoveryPhrase, versionId]: Parameters<RestoreFromCloud>
): Promise<() => void> {
  const session = context.session.capture();
  const vault = context.openVault();
  if (!vault) throw new Error('Unlock the wallet first.');
  const storage = context.cloudStorage(vault.wallet.settings.cloud, provider);
  const versions = await listStorageBackups(storage, undefined, session);
  const version = versions.find(({ id }) => id === versionId);
  if (!version) throw new BackupGoneError();
  const bytes = await storage.download(version, session);
  session.assertCurrent();
  return context.prepareBackupImport(bytes, secret, recoveryPhrase, cloudReceiptSource(storage, session));
}
