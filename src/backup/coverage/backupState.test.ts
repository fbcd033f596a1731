import { expect, test } from 'vitest';
import { TEST_TIME, testWallet } from '../../ledger/testing/records';
import type { VaultHeader } from '../../vault/keys';
import { backupBasis } from './backupBasis';
import { type BackupState, backupStateFollower, NO_BACKUP_STATE } from './backupState';

const header = { vaultId: 'vault' } as VaultHeader;
const profile = { id: 'profile', provider: 'local', createdAt: TEST_TIME } as const;
const vaultOf = (openingBalance: number) => ({ header, profile, wallets: [testWallet({}, { openingBalance })] });

test('only the latest vault is told of, and a locked one at once', async () => {
  const told: BackupState[] = [];
  const follow = backupStateFollower((state) => told.push(state));
  await Promise.all([follow(vaultOf(1)), follow(vaultOf(2), true)]);
  const basis = await backupBasis(header, profile, vaultOf(2).wallets);
  expect(told.splice(0)).toEqual([{ status: 'none', changesDue: true, basis }]);

  const late = follow(vaultOf(3));
  void follow(undefined);
  expect(told).toEqual([NO_BACKUP_STATE]);
  await late;
  expect(told).toHaveLength(1);
});
