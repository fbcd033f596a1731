import type { SaveResult } from '../platform/saveFileContract';
import type { SessionCapture } from '../vault/session';
import { type BackupContext, captureBackup, recordBackup } from './recordedBackup';
import { prepareBackupSave } from './saveBackup';
import { watchLeftOut } from './watchLeftOut';
import { createBackupFile } from './writeBackup';

/** Saves the whole vault as a file. The person chooses the place first, so that a cancelled choice costs nothing. */
export async function exportBackup(context: BackupContext): Promise<SaveResult> {
  const session = context.session.capture();
  const write = await prepareBackupSave();
  const sealing = sealVault(context, session);
  const result = await write(
    sealing.then(({ bytes }) => bytes),
    session.assertCurrent,
  );
  session.assertCurrent();
  const { captured, shortfall } = await sealing;
  const lack = shortfall();
  if (lack) throw lack;
  if (result !== 'saved') return result; // nobody knows whether a download arrives

  try {
    await recordBackup(context, captured, { provider: 'file-confirmed', lastBackedUpAt: new Date().toISOString() });
  } catch (cause) {
    session.assertCurrent();
    throw new Error('The encrypted file was saved, but Quonda could not update its backup status.', { cause });
  }
  return result;
}

async function sealVault(context: BackupContext, session: SessionCapture) {
  session.assertCurrent();
  const captured = await captureBackup(context, session);
  const { vault, snapshot } = captured;
  const { fetchReceipt, shortfall } = watchLeftOut(context.receiptFetcher?.(vault, session.signal));
  const bytes = await createBackupFile(vault.header, vault.dataKey, snapshot, fetchReceipt);
  return { captured, bytes, shortfall };
}
