import { afterEach, expect, test } from 'vitest';
import { TestVault } from '../../ledger/testing/TestVault';
import { snapshotWallets } from '../../ledger/wallets';
import { vaultRepository } from '../../vault/repository';
import { editVault, testWallets } from '../testing/deviceEdits';
import { MemoryCloud } from '../testing/memoryCloud';
import { SYNC_TEST_KEYS, SyncDevice, withSync } from '../testing/SyncDevice';
import { vaultSyncStore } from './syncState';
import { VaultSync } from './VaultSync';

const { header, dataKey } = SYNC_TEST_KEYS;
const { signal } = new AbortController();

afterEach(() => vaultRepository.delete());

/** A device whose vault lies in the encrypted database, as after an unlock. */
async function unlock(cloud: MemoryCloud, refuse: (kind: string) => boolean = () => false) {
  const stored = await vaultRepository.load(dataKey, header);
  if (!stored) throw new Error('the vault is gone');
  const vault = new TestVault(...testWallets());
  vault.snapshot = stored;
  const storage = cloud.storage({
    beforeRequest: ({ kind }) => {
      if (refuse(kind)) throw new Error('The connection was lost.');
    },
  });
  const sync = new VaultSync({
    inTurn: async (task) => {
      const { profile, wallet } = vault.snapshot;
      return task({ header, dataKey, profile, wallet, wallets: snapshotWallets(vault.snapshot) });
    },
    save: async (snapshot) => {
      await vaultRepository.save(dataKey, header, snapshot);
      vault.snapshot = snapshot;
    },
    storage: () => storage,
    store: () => vaultSyncStore(dataKey, header),
  });
  const edit = async (words: string) => {
    editVault(vault, words);
    await vaultRepository.save(dataKey, header, vault.snapshot);
  };
  return { vault, edit, execute: () => sync.execute(undefined, signal) };
}

async function createStoredVault(): Promise<void> {
  const [wallet, ...others] = testWallets().map(withSync);
  const { snapshot } = new TestVault(wallet as never, ...(others as never[]));
  await vaultRepository.replace(dataKey, header, snapshot);
  await vaultRepository.finalizeReplacement();
}

test('after a restart there is nothing to send, and what came from elsewhere is still here', async () => {
  await createStoredVault();
  const cloud = new MemoryCloud();
  const first = await unlock(cloud);
  for (const words of ['add coffee', 'schedule gym', 'add tea', 'remove tea', 'move rent', 'rename Bills to Home']) {
    await first.edit(words);
  }
  expect(await first.execute()).toMatchObject({ kind: 'complete' });
  const other = new SyncDevice('other', cloud, testWallets());
  editVault(other.vault, 'add bread');
  await other.begin();
  expect(await other.finish()).toMatchObject({ kind: 'complete' });
  expect(await first.execute()).toMatchObject({ kind: 'complete' });

  await vaultRepository.close();
  cloud.log.length = 0;
  const second = await unlock(cloud);
  expect(await second.execute()).toMatchObject({ kind: 'unchanged' });
  expect(cloud.log.map(({ kind }) => kind)).toEqual(['list']);
  const titles = second.vault.wallets.flatMap(({ transactions }) => transactions.map(({ title }) => title)).sort();
  expect(titles).toEqual(['bread', 'coffee', 'gym', 'rent', 'rent']);
});

test('a device that was locked after sending knows its own revision', async () => {
  await createStoredVault();
  const cloud = new MemoryCloud();
  let sent = false;
  const first = await unlock(cloud, (kind) => {
    const refused = sent;
    sent ||= kind === 'upload';
    return refused;
  });
  await first.edit('add coffee');
  await expect(first.execute()).rejects.toThrow('The connection was lost.');
  await vaultRepository.close();
  const second = await unlock(cloud);
  await second.edit('edit coffee');
  expect(await second.execute()).toMatchObject({ kind: 'complete' });
});
