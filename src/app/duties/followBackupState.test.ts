import { expect, test } from 'vitest';
import { saveBackupFile } from '../commands/backups';
import { changePassphrase } from '../commands/passphrase';
import { openedVault, PASSPHRASE } from '../testing/testRoot';
import { followBackupState } from './followBackupState';

test('a backup that needs the old passphrase covers the vault no longer', async () => {
  const { root } = await openedVault();
  const stop = followBackupState(root);
  await saveBackupFile(root);
  await expect.poll(() => root.backupState.get().status).toBe('current');
  await changePassphrase(root, PASSPHRASE, 'eleven slow barges leave the quay');
  await expect.poll(() => root.backupState.get().status).toBe('changed');
  stop();
});
