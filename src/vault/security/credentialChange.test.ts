/*
 * Checks how a prepared replacement of the recovery phrase or of all keys passes from open to
 * saving to ended. The fake `save` callbacks record what they receive, fail or cancel midway,
 * which shows when the new data key is wiped. All cases share one vault, created once, and none of
 * them may change it.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { createVaultKeys, type DataKey, unlockWithRecovery, type VaultHeader, type VaultKeys } from '../keys';
import { prepareRecoveryReplacement, prepareVaultRekey, rekeyCloudState } from './credentialChange';

const PASSPHRASE = 'seven quiet herons cross the bay';
const NEXT = 'eleven brass lanterns above the pier';
/**
 * What a data key equals after `fill(0)`; compared by content, so its length must match too.
 */
const WIPED = new Uint8Array(32);
const ENDED = 'This replacement is no longer available.';

let vault: VaultKeys;
beforeAll(async () => {
  vault = await createVaultKeys(PASSPHRASE);
});

/**
 * Positions count from 1 as a person would: 3, 7 and 11 are the confirmation indexes 2, 6 and 10.
 */
const wordsOf = (phrase: string, ...positions: readonly number[]) =>
  positions.map((position) => phrase.split(' ')[position - 1] ?? '');

test('a new phrase is saved only for the words asked for, and opens the same vault', async () => {
  const save = vi.fn(async (_: VaultHeader) => undefined);
  const { phrase, confirm } = prepareRecoveryReplacement(vault.header, vault.dataKey, save);
  // Too few, too many, in the wrong order, and none. A refusal leaves the replacement open, so the
  // same one is confirmed below.
  for (const positions of [[3, 7], [3, 7, 11, 12], [7, 3, 11], []]) {
    await expect(confirm(wordsOf(phrase, ...positions))).rejects.toThrow('Check the requested words');
  }
  expect(save).not.toHaveBeenCalled();
  const [third, seventh, eleventh] = wordsOf(phrase, 3, 7, 11);
  // A number in front, a comma behind and an invisible right-to-left mark must not make a correct
  // word fail.
  await confirm([`3. ${third}`, `${seventh},`, `\u200f${eleventh}`]);
  const [header] = save.mock.calls[0] ?? expect.fail('not saved');
  expect(await unlockWithRecovery(header, phrase)).toEqual(vault.dataKey);
  // Only `recoveryKey` may differ, so it is set equal on both sides before the rest is compared.
  expect({ ...header, recoveryKey: '' }).toEqual({ ...vault.header, recoveryKey: '' });
});

async function rekey(save: (keys: VaultKeys) => Promise<void>, assertCurrent: () => void = vi.fn()) {
  const { header, dataKey } = vault;
  return prepareVaultRekey(header, dataKey, PASSPHRASE, NEXT, [], assertCurrent, save);
}

test('after a failed save the new keys are kept for another try, and wiped when that has worked', async () => {
  // Holds the arrays themselves, not copies, so wiping them later shows here.
  const used: DataKey[] = [];
  const save = async ({ dataKey }: VaultKeys) => {
    expect(dataKey).not.toEqual(WIPED);
    used.push(dataKey);
    if (used.length === 1) throw new Error('the disk is full');
  };
  const { phrase, confirm } = await rekey(save);
  await expect(confirm(wordsOf(phrase, 3, 7, 11))).rejects.toThrow('the disk is full');
  await confirm(wordsOf(phrase, 3, 7, 11));
  expect(used[0]).toBe(used[1]);
  expect(used[0]).toEqual(WIPED);
  await expect(confirm(wordsOf(phrase, 3, 7, 11))).rejects.toThrow(ENDED);
});

test('given up while it is saved, it ends with the save and its keys are wiped only then', async () => {
  let used: Uint8Array = WIPED;
  // The callback may use `replacement` because it runs only on `confirm`, after the assignment.
  const replacement = await rekey(async ({ dataKey }) => {
    used = dataKey;
    // While saving, `cancel` only sets a flag. The failing save then ends the replacement instead
    // of opening it for another try.
    replacement.cancel();
    expect(dataKey).not.toEqual(WIPED);
    throw new Error('the disk is full');
  });
  const words = wordsOf(replacement.phrase, 3, 7, 11);
  await expect(replacement.confirm(words)).rejects.toThrow('the disk is full');
  expect(used).toEqual(WIPED);
  await expect(replacement.confirm(words)).rejects.toThrow(ENDED);
});

test('a lock keeps a new key from being confirmed', async () => {
  const assertCurrent = vi.fn();
  const save = vi.fn(async () => undefined);
  const { phrase, confirm } = await rekey(save, assertCurrent);
  // Throws only from here on, because `prepareVaultRekey` calls it as well and would fail before
  // there was anything to confirm.
  assertCurrent.mockImplementation(() => {
    throw new Error('locked');
  });
  await expect(confirm(wordsOf(phrase, 3, 7, 11))).rejects.toThrow('locked');
  expect(save).not.toHaveBeenCalled();
});

test('a re-key keeps what was chosen about backups and when they were made', () => {
  const fileBackup = { provider: 'file-confirmed', lastBackedUpAt: 't', basis: 'b', capturedAt: 't' } as const;
  const sync = { provider: 'google', account: 'a', automatic: true } as const;
  const icloud = { account: 'a', connectedAt: 't' };
  // Strict equality also refuses `sync` or `icloud` as keys that hold undefined.
  expect(rekeyCloudState({ sync, icloud, automaticBackups: false, fileBackup })).toStrictEqual({
    automaticBackups: false,
    fileBackup,
  });
});
