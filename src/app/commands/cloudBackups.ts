/** Backups in the person's own cloud storage: those that they ask for, and those that come by themselves. */

import {
  automaticBackup,
  backupToGoogle,
  backupToICloud,
  type CloudBackupContext,
} from '../../cloud/backups/backupToCloud';
import { type CloudRestoreContext, restoreFromGoogle, restoreFromICloud } from '../../cloud/backups/restoreFromCloud';
import { cloudCancelled } from '../../cloud/storage/cloudErrors';
import type { CloudProvider } from '../../ledger/cloudTypes';
import { withSignal } from '../../vault/session';
import * as notes from '../../vault/vaultNotes';
import { prepareCloudBackupImport } from '../gate/importBackup';
import type { Root } from '../root';
import { cloudOf } from '../rootCloud';
import { backupContext } from './backups';
import { openCloudStorage } from './cloudAccess';

export function cloudBackupContext(root: Root): CloudBackupContext {
  return {
    ...backupContext(root),
    cloudStorage: (cloud, provider) => openCloudStorage(root, cloud, provider),
    notes,
  };
}

/** Waits for a backup that is under way. */
export async function backUpToCloud(root: Root, provider: CloudProvider): Promise<void> {
  const backUp = provider === 'google' ? backupToGoogle : backupToICloud;
  const { flight, automaticBackups, askedBackup } = cloudOf(root);
  askedBackup.set({ busy: true });
  try {
    await flight.run(() => backUp(cloudBackupContext(root)));
    automaticBackups.set({ error: '' }); // whatever one of them could not do is done
  } finally {
    askedBackup.set({ busy: false });
  }
}

export function backUpByItself(root: Root, provider: CloudProvider, signal: AbortSignal): Promise<void> {
  return automaticBackup(cloudBackupContext(root), provider, signal);
}

/** Unlocks one version, and answers how to show what is in it. The signal ends that for somebody who has gone on. */
export function restoreFromCloud(
  root: Root,
  provider: CloudProvider,
  secret: string,
  recoveryPhrase: boolean,
  versionId: string,
  signal?: AbortSignal,
): Promise<() => void> {
  const restore = provider === 'google' ? restoreFromGoogle : restoreFromICloud;
  const context: CloudRestoreContext = {
    ...cloudBackupContext(root),
    session: { capture: () => withSignal(root.session.capture(), signal) },
    async prepareBackupImport(...backup) {
      const { present, cancel } = await prepareCloudBackupImport(root, ...backup);
      if (!signal?.aborted) return present;
      cancel();
      throw cloudCancelled();
    },
  };
  return restore(context, secret, recoveryPhrase, versionId);
}
