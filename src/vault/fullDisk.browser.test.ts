import type {} from '@vitest/browser-playwright';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { cdp } from 'vitest/browser';
import { testEntry, testWallet } from '../ledger/testing/records';
import { testSnapshot } from '../ledger/testing/TestVault';
import { StorageFullError } from '../platform/storageFull';
import { vaultRepository } from './repository';
import { acquireTab } from './tabAccess';
import { testKeys } from './testing/repositoryTests';

const { dataKey, header } = testKeys(1);

const small = testSnapshot(testWallet({}, { transactions: [testEntry()] }));
const memo = 'x'.repeat(4000);
const entries = Array.from({ length: 1000 }, (_, index) => testEntry({ id: `${index}`, memo }));
const large = testSnapshot(testWallet({}, { transactions: entries }));

/** Without a size the browser decides again. */
const setQuota = (quotaSize?: number) =>
  cdp().send('Storage.overrideQuotaForOrigin', { origin: location.origin, quotaSize });

// The browser remembers for a while how much room it has found, unless everything stored here before is deleted.
beforeAll(async () => {
  await setQuota(4_000_000);
  await cdp().send('Storage.clearDataForOrigin', { origin: location.origin, storageTypes: 'indexeddb' });
  await acquireTab();
});
afterAll(() => setQuota());

test('a full disk is named, and the vault stays as it was', async () => {
  await vaultRepository.replace(dataKey, header, small);
  await vaultRepository.finalizeReplacement();
  for (const write of [vaultRepository.save, vaultRepository.replace]) {
    const failure = write(dataKey, header, large);
    await expect(failure).rejects.toBeInstanceOf(StorageFullError);
    await expect(failure).rejects.toMatchObject({ place: 'device' });
  }
  expect((await vaultRepository.load(dataKey, header))?.wallet.transactions).toHaveLength(1);
});
