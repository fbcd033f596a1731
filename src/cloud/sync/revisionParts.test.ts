import { expect, test } from 'vitest';
import { omit } from '../../ledger/fields';
import { testWallet } from '../../ledger/testing/records';
import { testSnapshot } from '../../ledger/testing/TestVault';
import type { Wallet } from '../../ledger/types';
import type { SyncUnitKey } from '../../vault/syncUnits';
import { SYNC_TEST_KEYS } from '../testing/SyncDevice';
import type { SyncFileEntry, SyncRevision } from './revision';
import { assertSyncFile } from './revision';
import { createSyncFile, createSyncParts, fullSyncRevision, readSyncFile, readSyncRevision } from './revisionParts';

const { header, dataKey } = SYNC_TEST_KEYS;
const DAMAGED = 'The cloud sync history is incomplete or damaged.';

const unit = (id: number, length: number) => [`w/a/e/${id}` as SyncUnitKey, { text: 'x'.repeat(length) }] as const;
const revision: SyncRevision = {
  id: 'two',
  parents: ['one', 'other'],
  kind: 'delta',
  base: 'one',
  // Longer than a part, so that it stands alone.
  set: [unit(1, 10), unit(2, 4_200_000), unit(3, 10)],
  remove: ['w/a/e/4'],
};
const entryOf = ({ id, parents, kind, base }: SyncRevision, parts: number): SyncFileEntry => ({
  id: 'file',
  objects: [],
  revision: id,
  parents,
  kind,
  ...(base && { base }),
  depth: kind === 'full' ? 0 : 1,
  parts,
  proof: '',
});

test('parts count in their order, and only together', async () => {
  const parts = await createSyncParts(header, dataKey, revision);
  const read = (files: Uint8Array[]) => readSyncRevision(files, header, dataKey, entryOf(revision, 3));
  expect(await read(parts)).toEqual(revision);
  await expect(read(parts.toReversed())).rejects.toThrow(DAMAGED);
  await expect(read(parts.slice(1))).rejects.toThrow(DAMAGED);
});

test('a whole vault goes into one file and comes back', async () => {
  const snapshot = testSnapshot(testWallet());
  const parts = await createSyncFile(header, dataKey, { snapshot, id: 'one', parents: [] });
  const entry = entryOf({ id: 'one', parents: [], kind: 'full', set: [], remove: [] }, parts.length);
  const read = await readSyncFile(parts, header, dataKey, entry);
  expect(read.snapshot.wallet.transactions).toEqual(snapshot.wallet.transactions);
  expect(read.snapshot.wallet.settings.walletName).toBe(snapshot.wallet.settings.walletName);
});

test('amounts whose decimal places nobody has told are refused, not guessed', async () => {
  const { set, ...rest } = await fullSyncRevision({ snapshot: testSnapshot(testWallet()), id: 'one', parents: [] });
  const untold = set.map(([key, value]) => {
    const { settings, ...head } = value as Wallet;
    return [key, settings ? { ...head, settings: omit(settings, ['currencyPrecision']) } : value] as const;
  });
  const parts = await createSyncParts(header, dataKey, { ...rest, set: untold });
  await expect(readSyncFile(parts, header, dataKey, entryOf({ ...rest, set }, 1))).rejects.toThrow(
    'Review the amounts in this older backup before importing.',
  );
});

const full = { id: 'f', revision: 'r', parents: [], kind: 'full', depth: 0, parts: 1 } as const;
const delta = { ...full, parents: ['a'], kind: 'delta', base: 'a', depth: 1 } as const;
const many = (count: number) => Array.from({ length: count }, (_, index) => `parent-${index}`);

test.each<[string, boolean, Parameters<typeof assertSyncFile>[0]]>([
  ['a full revision', true, full],
  ['a full revision with a depth', false, { ...full, depth: 1 }],
  ['a full revision with a base', false, { ...full, parents: ['a'], base: 'a' }],
  ['a delta', true, { ...delta, depth: 64 }],
  ['a delta that is too deep', false, { ...delta, depth: 65 }],
  ['a delta over no parent', false, { ...delta, base: 'b' }],
  ['too many parents', false, { ...full, parents: many(33) }],
  ['a parent twice', false, { ...full, parents: ['a', 'a'] }],
  ['its own parent', false, { ...full, parents: ['r'] }],
  ['too many parts', false, { ...full, parts: 65 }],
])('%s: %s', (_name, valid, entry) => {
  const check = expect(() => assertSyncFile(entry));
  if (valid) check.not.toThrow();
  else check.toThrow(DAMAGED);
});
