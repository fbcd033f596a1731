/*
 * Runs the vault repository on real browser storage, with the tab acquired before any call. One
 * test counts the requests for persistent storage; the other clears IndexedDB between two writes
 * and expects the second to restore the vault and its header.
 */
import type {} from '@vitest/browser-playwright';
import { expect, test, vi } from 'vitest';
import { cdp } from 'vitest/browser';
import { testEntry, testWallet } from '../ledger/testing/records';
import { testSnapshot } from '../ledger/testing/TestVault';
import { loadVaultHeader, saveVaultHeader } from './deviceItems';
import { vaultRepository } from './repository';
import { acquireTab } from './tabAccess';
import { testKeys } from './testing/repositoryTests';

const { dataKey, header } = testKeys(1);
const entries = ['a', 'b', 'c'].map((id) => testEntry({ id }));

test('the browser is asked to keep a vault when it is made and when it is opened', async () => {
  await acquireTab();
  const persist = vi.spyOn(navigator.storage, 'persist');
  await vaultRepository.replace(dataKey, header, testSnapshot(testWallet()));
  expect(persist).toHaveBeenCalledTimes(1);
  await vaultRepository.close();
  await vaultRepository.load(dataKey, header);
  // The spy counts on from the replacement, so 2 means one more request, made by the load.
  expect(persist).toHaveBeenCalledTimes(2);
});

test('a save after the site’s data was cleared stores the whole vault with its header', async () => {
  await acquireTab();
  // Stores only b and c. A later save that wrote just the difference would add a alone, and the
  // final load could not give three entries.
  await vaultRepository.replace(dataKey, header, testSnapshot(testWallet({}, { transactions: entries.slice(1) })));
  await vaultRepository.finalizeReplacement();
  await saveVaultHeader(header);
  await cdp().send('Storage.clearDataForOrigin', { origin: location.origin, storageTypes: 'indexeddb' });
  expect([await vaultRepository.exists(), await loadVaultHeader()]).toEqual([false, undefined]);
  await vaultRepository.save(dataKey, header, testSnapshot(testWallet({}, { transactions: entries })));
  expect(await loadVaultHeader()).toEqual(header);
  await vaultRepository.close();
  expect((await vaultRepository.load(dataKey, header))?.wallet.transactions).toHaveLength(3);
});
