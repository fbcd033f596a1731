import { expect, test } from 'vitest';
import { testWallet } from '../../ledger/testing/records';
import { testSnapshot } from '../../ledger/testing/TestVault';
import { vaultRepository } from '../repository';
import { acquireTab } from '../tabAccess';
import { testKeys } from '../testing/repositoryTests';
import { readVaultNote, writeVaultNote } from './vaultNotes';

test('a note that a backup leaves while the vault gets another key does not stop the next one', async () => {
  await acquireTab();
  const [before, after] = [testKeys(1), testKeys(2)];
  await vaultRepository.replace(before.dataKey, before.header, testSnapshot(testWallet()));
  await vaultRepository.replace(after.dataKey, after.header, testSnapshot(testWallet()));
  await writeVaultNote(before.dataKey, before.header, 'backup-sent', 'late');
  expect(await readVaultNote(after.dataKey, after.header, 'backup-sent')).toBeUndefined();
});
