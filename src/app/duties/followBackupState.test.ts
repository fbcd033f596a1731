import { expect, test } from 'vitest';
import { saveBackupFile } from '../commands/backups';
import { deleteTransaction } from '../commands/entries';
import { changePassphrase } from '../commands/passphrase';
import { lock } from '../gate/locking';
import { unlock } from '../gate/unlocking';
import { unlockedVault } from '../root';
import { openedVault, PASSPHRASE, saveLunch } from '../testing/testRoot';
import { followBackupState } from './followBackupState';

test('a backup that needs the old passphrase covers the vault no longer', async () => {
  const { root } = await openedVault();
  const stop = followBackupState(root);
  await saveBackupFile(root);
  await expect.poll(() => root.backupState.get().status).toBe('current');
  expect(root.fileBackup.state.get().message).toBe('Encrypted backup saved.');
  await changePassphrase(root, PASSPHRASE, 'eleven slow barges leave the quay');
  await expect.poll(() => root.backupState.get().status).toBe('changed');
  expect(root.fileBackup.state.get().message).toBe('');
  stop();
});

test('a vault that is opened again has not changed since its backup', async () => {
  const { root } = await openedVault();
  const stop = followBackupState(root);
  for (const date of ['2026-12-20', '2026-12-10', '2026-12-25'] as const) {
    await saveLunch(root, { date, recurringFrequency: 'monthly' });
  }
  for (const { id } of unlockedVault(root)?.wallet.transactions ?? []) await deleteTransaction(root, id, false);
  await saveBackupFile(root);
  await expect.poll(() => root.backupState.get().status).toBe('current');
  await lock(root);
  expect(root.backupState.get().status).toBe('none');
  await unlock(root, PASSPHRASE, false);
  await expect.poll(() => root.backupState.get().status).toBe('current');
  stop();
});
