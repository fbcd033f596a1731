/*
 * Checks the sync rows and the notes that live beside a vault, and how they fare when the vault is
 * saved, replaced, rolled back or closed. Rows and notes are reached through their own interfaces
 * but depend on the repository passed with them, which has to have the vault open. Each test
 * starts from a new vault with two rows, p and w/1, under the record "first".
 */
import { beforeEach, expect, test } from 'vitest';
import { testWallet } from '../../ledger/testing/records';
import { testSnapshot } from '../../ledger/testing/TestVault';
import type { VaultRepository } from '../repositoryContract';
import type { SyncStateChange, SyncStateRows } from '../syncStateContract';
import type { VaultNotes } from '../vaultNotesContract';
import { testKeys } from './repositoryTests';

/** What both stores promise to services that keep something beside the vault. */
export function testSyncState(repository: VaultRepository, rows: SyncStateRows, notes: VaultNotes): void {
  const { dataKey, header } = testKeys(1);
  // Each call states only what matters to it; the rest defaults to a change that touches no rows
  // but still writes the record "m".
  const save = (change: Partial<SyncStateChange>) =>
    rows.saveSyncStateRows(dataKey, header, { meta: 'm', replace: false, set: [], remove: [], ...change });
  const load = () => rows.loadSyncStateRows(dataKey, header);
  const values = (...paths: string[]) => rows.loadSyncStateValues(dataKey, header, paths);
  // The replacement is not finalized, so a test can still roll it back.
  const replaceVault = () => repository.replace(dataKey, header, testSnapshot(testWallet()));

  beforeEach(async () => {
    await repository.delete();
    await replaceVault();
    await save({
      meta: 'first',
      set: [
        ['p', 'print-p', '{"a":1}'],
        ['w/1', 'print-1', '{"b":2}'],
      ],
    });
  });

  test('units are changed, removed and replaced in one step with their record', async () => {
    expect(await load()).toEqual({
      meta: 'first',
      prints: [
        ['p', 'print-p'],
        ['w/1', 'print-1'],
      ],
    });
    // The path w/1 is both removed and set. The removal has to come first, or the new row would be
    // lost with the old one; p is only removed, so w/1 alone is left.
    await save({ meta: 'second', remove: ['p', 'w/1'], set: [['w/1', 'print-2', '{"b":3}']] });
    expect(await load()).toEqual({ meta: 'second', prints: [['w/1', 'print-2']] });
    // A path without a row is left out of the answer, not returned with an empty value.
    expect(await values('w/1', 'p')).toEqual([['w/1', '{"b":3}']]);
    await save({ meta: 'third', replace: true });
    expect(await load()).toEqual({ meta: 'third', prints: [] });
    expect(await values('w/1')).toEqual([]);
  });

  test('any number of values is read', async () => {
    const set = Array.from({ length: 1201 }, (_, index) => [`w/${index}`, 'print', `${index}`] as const);
    await save({ replace: true, set });
    // All 1201 paths go into one call, so a store has to cope with any limit of its own on a
    // query. Comparing maps leaves the order of the answer open.
    const read = await values(...set.map(([path]) => path));
    expect(new Map(read)).toEqual(new Map(set.map(([path, , value]) => [path, value])));
  });

  test('an ordinary save of the vault keeps them, another vault starts without, and its rollback brings them back', async () => {
    await repository.save(dataKey, header, testSnapshot(testWallet({ walletName: 'Renamed' })));
    expect(await load()).toMatchObject({ meta: 'first' });
    // Key and header are the same as before, so the rows must go because the vault was replaced,
    // not because its id changed.
    await replaceVault();
    expect(await load()).toBeUndefined();
    expect(await values('p')).toEqual([]);
    await repository.rollbackReplacement();
    // Rows can be read only while the vault is open, so the restored one is loaded before they are
    // looked at.
    await repository.load(dataKey, header);
    expect(await load()).toMatchObject({ meta: 'first' });
    expect(await values('p')).toEqual([['p', '{"a":1}']]);
  });

  test('a locked vault is not opened for them', async () => {
    await repository.close();
    // Reading the rows of a locked vault gives the same undefined as a vault that has none, while
    // reading values or saving throws.
    expect(await load()).toBeUndefined();
    await expect(values('p')).rejects.toThrow('The wallet was locked. Unlock it and try again.');
    await expect(save({})).rejects.toThrow('The wallet was locked. Unlock it and try again.');
  });
  test('a note stands until it is removed, goes with its vault and comes back with it', async () => {
    const read = () => notes.readVaultNote(dataKey, header, 'backup-sent');
    expect(await read()).toBeUndefined();
    await notes.writeVaultNote(dataKey, header, 'sync-sent', 'other');
    await notes.writeVaultNote(dataKey, header, 'backup-sent', 'first');
    await notes.writeVaultNote(dataKey, header, 'backup-sent', 'second');
    // Replacing all sync rows must leave the notes alone, just as an ordinary save of the vault
    // does.
    await save({ replace: true });
    await repository.save(dataKey, header, testSnapshot(testWallet({ walletName: 'Renamed' })));
    expect(await read()).toBe('second');
    await replaceVault();
    expect(await read()).toBeUndefined();
    await repository.rollbackReplacement();
    await repository.load(dataKey, header);
    expect(await read()).toBe('second');
    await notes.removeVaultNote(dataKey, header, 'backup-sent');
    expect(await read()).toBeUndefined();
    // Notes are kept by name: removing one leaves the other, which also came through the
    // replacement and its rollback.
    expect(await notes.readVaultNote(dataKey, header, 'sync-sent')).toBe('other');
    await repository.close();
    await expect(read()).rejects.toThrow('The wallet was locked. Unlock it and try again.');
  });
}
