/*
 * Holds any VaultRepository to one set of expectations, whichever store is passed in. Before each
 * test the vault is emptied and filled with a plain wallet under the first test key; tests then
 * write through store or save and mostly read back through reopened. Random vaults and random
 * histories of edits are compared as vaultContents text, after withoutOwnDeletions has levelled
 * the tombstones. The other tests each pin down one rule about records, locking, replacing or
 * deleting.
 */
import { array, asyncProperty, constantFrom, assert as holdsFor, nat, record, uniqueArray } from 'fast-check';
import { beforeEach, describe, expect, test } from 'vitest';
import { renameCategory } from '../../ledger/categories/identities';
import { anyWallets } from '../../ledger/testing/generatedWallets';
import { TEST_TIME, testEntry, testWallet } from '../../ledger/testing/records';
import { testSnapshot } from '../../ledger/testing/TestVault';
import type { RecurringRule, Tombstone, VaultSnapshot, Wallet } from '../../ledger/types';
import type { DataKey, VaultHeader } from '../keys';
import type { VaultRepository } from '../repositoryContract';
import { FULL_ENTRY, FULL_RULE } from './fullRecords';
import { vaultContents, WHOLE_EXPENSE } from './vaultContents';

export interface TestKeys {
  readonly dataKey: DataKey;
  readonly header: VaultHeader;
}

/** Keys as a store sees them; how they are wrapped is no matter here. */
export function testKeys(number: number): TestKeys {
  // Only the id is filled in, and the cast hides that. Code under test that reads another field of
  // this header gets undefined.
  const header = { vaultId: `vault-with-number-${number}` } as VaultHeader;
  // All 32 bytes carry the number, so keys 1 and 2 differ in every byte. A byte holds 0 to 255, so
  // 257 would give the key of 1 again under another vault id.
  return { dataKey: new Uint8Array(32).fill(number) as DataKey, header };
}

const LOCKED = 'The wallet was locked. Unlock it and try again.';

/** What both stores promise. */
export function testRepository(repository: VaultRepository): void {
  const { dataKey, header } = testKeys(1);
  // The first wallet becomes the active one, which is why the type asks for at least one.
  const store = (...wallets: readonly [Wallet, ...Wallet[]]) => save(testSnapshot(wallets[0], wallets));
  const save = (snapshot: VaultSnapshot) => repository.save(dataKey, header, snapshot);

  /** The vault as the next unlock finds it. */
  async function reopened(): Promise<VaultSnapshot> {
    // Closing first makes the answer come from a new load with the key, not from a vault that is
    // still open after the write.
    await repository.close();
    const snapshot = await repository.load(dataKey, header);
    if (!snapshot) throw new Error('the vault is gone');
    return snapshot;
  }

  beforeEach(async () => {
    await repository.delete();
    await repository.replace(dataKey, header, testSnapshot(testWallet()));
    // Without this step the replacement could still be rolled back, and a test that calls
    // rollbackReplacement would not start from a settled vault.
    await repository.finalizeReplacement();
  });

  test('any vault comes back as it was, through replacements and saves', { timeout: 60_000 }, async () => {
    // The first wallets go in by a replacement and the second by a save on top of them, so the
    // save has to turn one arbitrary vault into another that shares nothing with it by design.
    const comesBack = asyncProperty(anyWallets, anyWallets, async (first, second) => {
      // Both methods are taken off the repository and called without it, so a store must not rely
      // on "this" inside them.
      for (const [wallets, write] of [[first, repository.replace] as const, [second, repository.save] as const]) {
        const snapshot = testSnapshot(wallets.at(-1) as Wallet, wallets);
        await write(dataKey, header, snapshot);
        const loaded = await reopened();
        expect(vaultContents(withoutOwnDeletions(loaded, snapshot))).toBe(vaultContents(snapshot));
      }
    });
    await holdsFor(comesBack, { numRuns: 40 });
  });

  test('a wallet that starts overdrawn comes back with every field that an entry and a paused schedule can have', async () => {
    const records = { openingBalance: -5000, transactions: [FULL_ENTRY], recurringEntries: [FULL_RULE] };
    const wallet = testWallet({}, records);
    await store(wallet);
    expect((await reopened()).wallet).toEqual(wallet);
  });

  test('what only a later version knows stays on every record, as it came', async () => {
    // The null, the empty list and the nested object are values that a store could easily drop or
    // flatten; each has to come back just as it went in.
    const later = { label: 'Summer', place: { name: 'Café', floor: null }, seen: null, tags: [] };
    const deletion: Tombstone = {
      walletId: 'wallet-a',
      entityType: 'entry',
      entityId: 'gone',
      revision: 2,
      deviceId: 'd',
      deletedAt: TEST_TIME,
    };
    const records = {
      transactions: [{ ...FULL_ENTRY, ...later }],
      recurringEntries: [{ ...FULL_RULE, ...later }],
      tombstones: [{ ...deletion, ...later }],
    };
    const wallet = { ...testWallet({}, records), ...later };
    await store(wallet);
    expect((await reopened()).wallet).toEqual(wallet);
    // A save states the whole wallet. Fields that the new one lacks must go, not linger from the
    // save before.
    await store(testWallet());
    expect((await reopened()).wallet).not.toHaveProperty('label');
  });

  test('of many saves the last one comes back', { timeout: 60_000 }, async () => {
    // With only eight possible ids, the same ones keep turning up, so entries are changed, removed
    // and brought back within one history.
    const ids = uniqueArray(constantFrom(...'abcdefgh'), { maxLength: 4 });
    const change = record({ at: nat(8), gone: nat(3), ids });
    const comesBack = asyncProperty(array(change, { maxLength: 12 }), async (changes) => {
      let wallet = testWallet();
      await store(wallet);
      for (const [revision, { at, gone, ids }] of changes.entries()) {
        const others = wallet.transactions.filter(({ id }) => !ids.includes(id));
        // The revision rises with each change, starting at 1, so an entry that is written again,
        // even after it was gone, is newer than its earlier self.
        const written = ids.map((id) =>
          testEntry({ ...WHOLE_EXPENSE, id, title: `Version ${revision}`, revision: revision + 1 }),
        );
        // For entries a, b, c and the change at 1, gone 1, ids b and d: others is a, c; the splice
        // drops c and puts in b and d, which gives a, b, d. A position past the end appends.
        wallet = { ...wallet, transactions: others.toSpliced(at, gone, ...written) };
        await store(wallet);
      }
      const snapshot = testSnapshot(wallet, [wallet]);
      expect(vaultContents(withoutOwnDeletions(await reopened(), snapshot))).toBe(vaultContents(snapshot));
    });
    await holdsFor(comesBack, { numRuns: 40 });
  });

  test('receipts that arrive later are stored, though the entry is no new revision', async () => {
    const label = { id: 'r', name: 'Bill', mimeType: 'application/pdf' } as const;
    const entry = testEntry({ receipts: [{ ...label, sha256: 'a'.repeat(64), size: 9 }] });
    await store(testWallet({}, { transactions: [entry] }));
    await reopened();
    // The first save knew the receipt by hash and size alone; this one brings its data under the
    // same entry revision. A store that skips entries whose revision is unchanged would lose the
    // data.
    const receipts = [{ ...label, data: 'JVBERi0xLjQK' }];
    await store(testWallet({}, { transactions: [{ ...entry, receipts }] }));
    expect((await reopened()).wallet.transactions[0]?.receipts).toEqual(receipts);
  });

  test('of two records of one deletion the later revision is kept', async () => {
    const deletion = {
      entityType: 'entry',
      entityId: 'gone',
      walletId: 'wallet-a',
      deviceId: 'd',
      deletedAt: TEST_TIME,
    } as const;
    // The highest revision stands in the middle, so keeping simply the first or the last of the
    // three would fail.
    const tombstones = [3, 5, 4].map((revision) => ({ ...deletion, revision }));
    await store(testWallet({}, { tombstones }));
    expect((await reopened()).wallet.tombstones).toEqual([{ ...deletion, revision: 5 }]);
  });

  test('an entry that a backup brought back is no longer known as deleted', async () => {
    const entry = testEntry();
    const deletion = { walletId: 'wallet-a', deviceId: 'd', deletedAt: TEST_TIME, revision: 2 } as const;
    const deleted: Tombstone[] = [
      { ...deletion, entityType: 'entry', entityId: entry.id },
      { ...deletion, entityType: 'entry', entityId: 'gone' },
    ];
    await store(testWallet({}, { transactions: [entry] }));
    await store(testWallet({}, { tombstones: deleted }));
    // The entry is live, then deleted, then live again without its tombstone. The stored record of
    // its deletion must go, while the one for the other id stays.
    await store(testWallet({}, { transactions: [entry], tombstones: deleted.slice(1) }));
    expect((await reopened()).wallet.tombstones).toEqual(deleted.slice(1));
  });

  test('a schedule takes the start that it is moved to', async () => {
    const { date: _, ...money } = testEntry();
    const rule: RecurringRule = { ...money, frequency: 'monthly', active: true, nextDate: '2025-03-31' };
    await store(testWallet({}, { recurringEntries: [{ ...rule, startDate: '2025-01-31' }] }));
    // Nothing but startDate differs between the two saves: id, revision and nextDate are the same,
    // so the revision cannot be the only sign of a change.
    await store(testWallet({}, { recurringEntries: [{ ...rule, startDate: '2025-02-15' }] }));
    expect((await reopened()).wallet.recurringEntries[0]?.startDate).toBe('2025-02-15');
  });

  test('transfers open again after a category "Transfer" was renamed', async () => {
    const wallet = testWallet(
      {},
      { transactions: [testEntry({ action: 'moved', category: 'Transfer', externalTransfer: true })] },
    );
    const id = wallet.settings.categoryIdentities?.find(({ name }) => name === 'Transfer')?.id ?? '';
    await store(renameCategory(wallet, id, 'Between accounts'));
    const loaded = await reopened();
    expect(loaded.wallet.transactions[0]?.category).toBe('Between accounts');
    // What a load returns must itself be fit to save, renamed category included.
    await save(loaded);
  });

  describe('once it is closed', () => {
    test('the vault is opened by an unlock alone', async () => {
      await repository.close();
      // The save carries the right key and header and is still refused: having the key does not
      // open the vault, only load does.
      await expect(save(testSnapshot(testWallet()))).rejects.toThrow(LOCKED);
      await reopened();
      await save(testSnapshot(testWallet()));
    });

    test.each(['closed', 'still open'])('the vault is shut after an unlock with the wrong key (%s)', async (before) => {
      if (before === 'closed') await repository.close();
      // A failed unlock has to shut even a vault that was open before, which is why the test runs
      // from both states.
      await expect(repository.load(testKeys(2).dataKey, header)).rejects.toThrow();
      await expect(save(testSnapshot(testWallet()))).rejects.toThrow(LOCKED);
      // The wrong key has shut the vault but changed nothing in it; the right one still opens the
      // same wallet.
      expect((await reopened()).wallet.settings.walletId).toBe('wallet-a');
    });
  });

  describe('a replacement', () => {
    const other = testKeys(2);
    const replacement = testSnapshot(testWallet({ walletId: 'wallet-b' }));

    test('can be taken back until it is final', async () => {
      await repository.replace(other.dataKey, other.header, replacement);
      await repository.rollbackReplacement();
      expect((await reopened()).activeWalletId).toBe('wallet-a');
      // The second round finalizes first, and the rollback that follows must then do nothing:
      // wallet-b stays.
      await repository.replace(other.dataKey, other.header, replacement);
      await repository.finalizeReplacement();
      await repository.rollbackReplacement();
      await repository.close();
      expect((await repository.load(other.dataKey, other.header))?.activeWalletId).toBe('wallet-b');
    });

    test('that fails early leaves what an earlier one kept aside', async () => {
      await repository.replace(other.dataKey, other.header, replacement);
      // The negative amount makes this replacement fail. The rollback after it must end at
      // wallet-b, which was in place when the failing call began, and not further back at
      // wallet-a.
      const invalid = testSnapshot(testWallet({}, { transactions: [testEntry({ amount: -1 })] }));
      await expect(repository.replace(dataKey, header, invalid)).rejects.toThrow();
      await repository.rollbackReplacement();
      await repository.close();
      expect((await repository.load(other.dataKey, other.header))?.activeWalletId).toBe('wallet-b');
    });
  });

  test('a deleted vault is gone, and so is the one that a replacement had put aside', async () => {
    // This replacement is left open on purpose for the test, so delete meets two vaults. The
    // rollback afterwards must find nothing to bring back, and a load then gives undefined and
    // does not throw.
    await repository.replace(dataKey, header, testSnapshot(testWallet()));
    expect(await repository.exists()).toBe(true);
    await repository.delete();
    await repository.rollbackReplacement();
    expect(await repository.load(dataKey, header)).toBeUndefined();
    expect(await repository.exists()).toBe(false);
  });
}

/** The phone's store keeps a record of what it deleted itself; nothing else may be added. */
function withoutOwnDeletions(loaded: VaultSnapshot, saved: VaultSnapshot): VaultSnapshot {
  const wallets = loaded.wallets?.map((wallet) => {
    const before = saved.wallets?.find(({ settings }) => settings.walletId === wallet.settings.walletId);
    // Entries and schedules share one set of ids here. A tombstone that names any of them would
    // mean that the store calls a living record deleted, so the helper fails the test itself.
    const live = new Set([...wallet.transactions, ...wallet.recurringEntries].map(({ id }) => id));
    expect(wallet.tombstones.filter(({ entityId }) => live.has(entityId))).toEqual([]);
    // The saved tombstones take the place of the loaded ones, so callers compare everything but
    // these. Tests about deletions look at the loaded tombstones directly.
    return { ...wallet, tombstones: before?.tombstones ?? [] };
  });
  // The active wallet stands in the snapshot twice, in the list and on its own. Both must be the
  // levelled copy, or the loaded tombstones would still show in one of them.
  const wallet = wallets?.find(({ settings }) => settings.walletId === loaded.activeWalletId) ?? loaded.wallet;
  return { ...loaded, wallet, wallets };
}
