/** The three ways on which a backup comes in: from a file, and from the cloud with a vault open or behind the gate. */

import { BackupError, backupReadError } from '../../backup/backupReadError';
import { type BackupReading, type ReceiptSource, readBackupFile, unlockBackup } from '../../backup/readBackup';
import { CloudRequestError } from '../../cloud/storage/cloudErrors';
import type { GoogleConnection } from '../../ledger/cloudTypes';
import type { VaultSnapshot, Wallet } from '../../ledger/types';
import { tr } from '../../localization/translate';
import { NoPassphrasesError } from '../../platform/argon2Contract';
import type { Root } from '../root';
import { type HeldImport, holdImport, setPreparedImport } from './preparedImport';
import { withOwnReceipts } from './withOwnReceipts';

export type ImportBackupResult =
  | ({ readonly status: 'ready' } & HeldImport)
  /** Says why, as the sentence that the person will read. */
  | { readonly status: 'failed'; readonly message: string }
  /** The vault was locked meanwhile. */
  | { readonly status: 'cancelled' };

/** Unlocks a file that has been read. `recovery` says that the secret is the recovery phrase. */
export async function importBackup(
  root: Root,
  backup: BackupReading,
  secret: string,
  recovery: boolean,
): Promise<ImportBackupResult> {
  const session = root.session.capture();
  root.state.set({ busy: true, error: '' });
  try {
    session.assertCurrent();
    const unlocked = await withOwnReceipts(root, await unlockBackup(backup, secret, recovery));
    if (session.isCurrent()) return { status: 'ready', ...holdImport(root, session, unlocked) };
    unlocked.dataKey.fill(0);
    return { status: 'cancelled' };
  } catch (error) {
    return session.isCurrent() ? { status: 'failed', message: backupReadError(error) } : { status: 'cancelled' };
  } finally {
    if (session.isCurrent()) root.state.set({ busy: false });
  }
}

/** Unlocks a backup from the cloud, and holds it for a page that has to close first. */
export async function prepareCloudBackupImport(
  root: Root,
  bytes: Uint8Array,
  secret: string,
  recovery: boolean,
  receiptSource: ReceiptSource,
): Promise<HeldImport> {
  const session = root.session.capture();
  const unlocked = await withOwnReceipts(
    root,
    await unlockDownloaded(bytes, secret, recovery, receiptSource, backupReadError),
  );
  if (!session.isCurrent()) unlocked.dataKey.fill(0);
  session.assertCurrent();
  return holdImport(root, session, unlocked);
}

/**
 * The same behind the gate, and shown at once. The vault stays connected to the account that the backup came from, as
 * `currentConnection` gives it by then; it fails when nobody waits for the backup any more.
 */
export async function prepareBackupImport(
  root: Root,
  bytes: Uint8Array,
  secret: string,
  recovery: boolean,
  receiptSource: ReceiptSource,
  currentConnection: () => GoogleConnection | undefined,
): Promise<void> {
  const session = root.session.capture();
  const unlocked = await unlockDownloaded(bytes, secret, recovery, receiptSource, (error) =>
    error instanceof NoPassphrasesError || isOfCloud(error)
      ? error.message
      : tr(
          'Could not open this backup. Check the file and its passphrase or recovery phrase, then try again. Your wallet has not changed.',
        ),
  );
  try {
    session.assertCurrent();
    const connection = currentConnection();
    const snapshot = connection ? withConnection(unlocked.snapshot, connection) : unlocked.snapshot;
    setPreparedImport(root, { ...unlocked, snapshot });
  } catch (error) {
    unlocked.dataKey.fill(0);
    throw error;
  }
}

/** The secret was right, and a photo beside the backup did not come. */
const isOfCloud = (error: unknown): error is BackupError =>
  error instanceof BackupError && error.cause instanceof CloudRequestError;

async function unlockDownloaded(
  bytes: Uint8Array,
  secret: string,
  recovery: boolean,
  receiptSource: ReceiptSource,
  messageOf: (error: unknown) => string,
) {
  try {
    return await unlockBackup(readBackupFile(bytes), secret, recovery, receiptSource);
  } catch (error) {
    throw new BackupError(messageOf(error), { cause: error });
  }
}

function withConnection(snapshot: VaultSnapshot, google: GoogleConnection): VaultSnapshot {
  const connected = ({ settings, ...records }: Wallet): Wallet => ({
    ...records,
    settings: { ...settings, cloud: { ...settings.cloud, google } },
  });
  return {
    ...snapshot,
    wallet: connected(snapshot.wallet),
    ...(snapshot.wallets && { wallets: snapshot.wallets.map(connected) }),
  };
}
