import {
  type BackupContext,
  type BackupMark,
  type CapturedBackup,
  captureBackup,
  recordBackup,
} from '../../backup/recordedBackup';
import { watchLeftOut } from '../../backup/watchLeftOut';
import { type BackupFileOutput, createCloudBackupFile } from '../../backup/writeBackup';
import type { CloudProvider, CloudSettings } from '../../ledger/cloudTypes';
import type { Timestamp } from '../../ledger/types';
import { secureRandomUUID } from '../../platform/crypto';
import { storageFull } from '../../platform/storageFull';
import { type SessionCapture, withSignal } from '../../vault/session';
import type { VaultNotes } from '../../vault/vaultNotesContract';
import { listStorageBackups } from '../storage/backupFiles';
import { backupReceiptCatalog, uploadReceipts } from '../storage/receipts';
import type { CloudFile, CloudStorage } from '../storage/storageTypes';
import { cleanUpCloudBackups } from './cleanUpCloudBackups';
import { isVersionWhole } from './isVersionWhole';
import { openSentBackups, type SentBackupsNote } from './sentBackups';

/** What the owner of the vault lends to whoever makes a backup in the cloud. */
export interface CloudBackupContext extends BackupContext {
  /** Refuses a provider that is not connected. */
  readonly cloudStorage: (cloud: CloudSettings, provider: CloudProvider) => CloudStorage;
  readonly notes: VaultNotes;
}

export function backupToGoogle(context: CloudBackupContext): Promise<void> {
  return backUp(context, 'google');
}

export function backupToICloud(context: CloudBackupContext): Promise<void> {
  return backUp(context, 'icloud');
}

export function automaticBackup(
  context: CloudBackupContext,
  provider: CloudProvider,
  signal: AbortSignal,
): Promise<void> {
  return backUp(context, provider, signal);
}

/** One backup on its way. */
interface Run {
  readonly context: CloudBackupContext;
  readonly session: SessionCapture;
  readonly storage: CloudStorage;
  readonly captured: CapturedBackup;
  readonly file: BackupFileOutput;
  readonly sent: SentBackupsNote;
}

/**
 * Sends the vault as it is now, records that, and only then removes old versions. The app can be left or locked after
 * every step: the next backup goes on from there.
 */
async function backUp(context: CloudBackupContext, provider: CloudProvider, signal?: AbortSignal): Promise<void> {
  const session = withSignal(context.session.capture(), signal);
  const captured = await captureBackup(context, session);
  const { vault, snapshot } = captured;
  const { cloud } = vault.wallet.settings;
  const storage = context.cloudStorage(cloud, provider);
  const file = await createCloudBackupFile(vault.header, vault.dataKey, snapshot);
  const sent = await openSentBackups(context.notes, vault, storage);
  session.assertCurrent();

  const run = { context, session, storage, captured, file, sent };
  const { version, missingReceipts, lack } = await sendBackup(run).catch(async (error) => {
    const full = storageFull(error);
    if (full?.place === provider) await sent.change({ fullAt: new Date().toISOString() });
    throw full ?? error;
  });
  await recordVersion(run, lack ? { ...captured, basis: '' } : captured, version, new Date().toISOString());
  await sent.change({ unrecorded: undefined, fullAt: undefined, missingReceipts });
  const { names: ownNames } = sent.get();
  await cleanUpCloudBackups(storage, { ...vault, version, ownNames, keep: cloud.retention?.[provider] }, session);
  if (lack) throw lack;
}

async function sendBackup(run: Run) {
  const version = (await arrivedVersion(run)) ?? (await sendVersion(run));
  run.session.assertCurrent();
  // Once more: a clean-up of another device that began before this version was listed may have removed some.
  const sent = await sendReceipts(run);
  run.session.assertCurrent();
  return { version, ...sent };
}

/** The version of an earlier backup whose answer was lost, if nothing has changed since. */
async function arrivedVersion(run: Run): Promise<CloudFile | undefined> {
  const { session, storage, captured, sent } = run;
  const { unrecorded, missingReceipts } = sent.get();
  if (!unrecorded) return undefined;
  const { vaultId } = captured.vault.header;
  const versions = await listStorageBackups(storage, vaultId, session);
  const arrived = versions.find(({ name }) => name === unrecorded.name);
  if (!arrived || unrecorded.basis === captured.basis) return arrived;
  if (await isVersionWhole(storage, vaultId, arrived, missingReceipts, session)) {
    session.assertCurrent();
    await recordVersion(run, unrecorded, arrived, unrecorded.capturedAt);
  }
  return undefined;
}

/** Receipts go first, so that no version ever names one that is not there. */
async function sendVersion(run: Run): Promise<CloudFile> {
  const { session, storage, captured, file, sent } = run;
  await sendReceipts(run);
  session.assertCurrent();
  const name = `quonda-vault-${captured.vault.header.vaultId}-backup-${secureRandomUUID()}.quonda`;
  const { basis, capturedAt, checkpoints } = captured;
  await sent.change({ names: [...sent.get().names, name], unrecorded: { name, basis, capturedAt, checkpoints } });
  session.assertCurrent();
  const catalog = backupReceiptCatalog([...file.receipts.keys(), ...file.refs.keys()]);
  return storage.upload(name, file.bytes, catalog, session);
}

/** Gives the receipts that no place has, and what to say of those that their owner can still get. */
async function sendReceipts({ context, session, storage, captured: { vault }, file }: Run) {
  const { header, dataKey } = vault;
  const { receipts, refs } = file;
  const { fetchReceipt, shortfall } = watchLeftOut(context.receiptFetcher?.(vault, session.signal));
  const missingReceipts = await uploadReceipts(storage, header, dataKey, receipts, session, refs, fetchReceipt);
  return { missingReceipts, lack: shortfall() };
}

const DESTINATIONS = { google: 'google-drive', icloud: 'icloud-drive' } as const;

async function recordVersion(
  { context, session, storage: { provider, account } }: Run,
  mark: BackupMark,
  { id, modifiedTime }: CloudFile,
  lastBackedUpAt: Timestamp,
): Promise<void> {
  const commitWalletState: BackupContext['commitWalletState'] = (update) =>
    context.commitWalletState((target, wallets) => {
      if (provider === 'icloud' && target.settings.cloud.icloud?.account !== account) {
        throw new Error('The iCloud account changed. Reconnect iCloud.');
      }
      return update(target, wallets);
    });
  try {
    await recordBackup({ ...context, commitWalletState }, mark, {
      provider: DESTINATIONS[provider],
      lastBackedUpAt,
      accountSubject: account,
      remoteFileId: id,
      ...(modifiedTime !== undefined && { remoteModifiedAt: modifiedTime }),
    });
  } catch (cause) {
    session.assertCurrent();
    if (provider === 'icloud') throw cause;
    throw new Error(
      'Google saved the encrypted backup, but Quonda could not save its local backup status. Check backup versions before uploading again.',
      { cause },
    );
  }
}
