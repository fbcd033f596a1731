import { readdirSync } from 'node:fs';
import { afterEach, expect, test } from 'vitest';
import { testEntry, testWallet } from '../ledger/testing/records';
import { testSnapshot } from '../ledger/testing/TestVault';
import { StorageFullError } from '../platform/storageFull';
import { testDevice } from '../platform/testing/device';
import { vaultRepository } from './repository';
import { testKeys } from './testing/repositoryTests';

const { dataKey, header } = testKeys(1);
const vault = testSnapshot(testWallet({}, { transactions: [testEntry()] }));

afterEach(() => {
  testDevice.onChange = undefined;
});

test('a full disk is named, and a new vault that finds no room leaves it to the present one', async () => {
  await vaultRepository.replace(dataKey, header, testSnapshot(testWallet()));
  await vaultRepository.finalizeReplacement();
  testDevice.onChange = (step) => {
    if (step.includes('INSERT INTO entries')) throw new Error('Error code 13: database or disk is full');
  };
  for (const write of [vaultRepository.save, vaultRepository.replace]) {
    await expect(write(dataKey, header, vault)).rejects.toBeInstanceOf(StorageFullError);
  }
  expect(readdirSync(testDevice.folder).filter((name) => name.includes('import'))).toEqual([]);
  testDevice.onChange = undefined;
  await vaultRepository.save(dataKey, header, vault);
  await vaultRepository.close();
  expect((await vaultRepository.load(dataKey, header))?.wallet.transactions).toHaveLength(1);
});
