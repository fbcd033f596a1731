import { expect, test } from 'vitest';
import { MemoryCloud } from '../testing/memoryCloud';
import { SYNC_TEST_KEYS } from '../testing/SyncDevice';
import { pruneSyncHistory } from './pruneSyncHistory';
import type { SyncRevision } from './revision';
import { listSyncHistory, syncCatalog, syncPartName, uploadSyncRevision } from './syncFiles';
import { syncHeads } from './syncHistory';

const { header, dataKey } = SYNC_TEST_KEYS;
const { vaultId } = header;
const DAY = 86_400_000;
const NOW = Date.parse('2025-06-30T12:00:00.000Z');

const full = (id: string, parents: string[] = []): SyncRevision => ({ id, parents, kind: 'full', set: [], remove: [] });
const delta = (id: string, base: string): SyncRevision => ({ ...full(id, [base]), kind: 'delta', base });

/** A history that was sent some days ago, each revision on its day. */
async function historyOf(revisions: readonly (readonly [daysAgo: number, revision: SyncRevision, depth?: number])[]) {
  const cloud = new MemoryCloud();
  const storage = cloud.storage();
  for (const [daysAgo, revision, depth] of revisions) {
    cloud.now = () => NOW - daysAgo * DAY;
    await uploadSyncRevision(storage, header, dataKey, revision, depth);
  }
  const list = () => listSyncHistory(storage, vaultId, dataKey, {}, NOW);
  const prune = async (now = NOW) => {
    const { files, orphans } = await list();
    await pruneSyncHistory(storage, vaultId, files, {}, now, orphans);
    return (await list()).files.map(({ revision }) => revision).sort();
  };
  return { cloud, storage, list, prune };
}

test('a revision appears with its first part, which is sent last', async () => {
  const { cloud, list } = await historyOf([[1, full('a')]]);
  const partOf = (revision: string, index: number) =>
    cloud.add(syncPartName(vaultId, revision, index), new Uint8Array(1));
  partOf('b', 1);
  partOf('a-b', 2);
  const catalog = syncCatalog(vaultId, dataKey, 'c', [], { kind: 'full', depth: 0, parts: 2 });
  cloud.add(syncPartName(vaultId, 'c', 0), new Uint8Array(1), catalog);
  const { files, orphans } = await list();
  expect(files.map(({ revision }) => revision)).toEqual(['a']);
  expect(orphans).toHaveLength(3);
});

test('nobody waits for ever for a base that is gone', async () => {
  const { cloud, list } = await historyOf([
    [3, full('a')],
    [0.5, delta('b', 'a'), 1],
  ]);
  for (const [id, { name }] of cloud.objects) if (name.includes('-a-')) cloud.objects.delete(id);
  await expect(list().then(({ files }) => syncHeads(files))).rejects.toThrow('still arriving');
  const later = await listSyncHistory(cloud.storage(), vaultId, dataKey, {}, NOW + DAY);
  expect(later).toMatchObject({ files: [], orphans: [{ name: syncPartName(vaultId, 'b', 0) }] });
});

const CHAIN = [
  [80, full('a')],
  [70, delta('b', 'a'), 1],
  [60, full('c', ['b'])],
  [50, delta('d', 'c'), 1],
  [0, delta('e', 'd'), 2],
] as const;

test.each([
  ['what no head needs goes', CHAIN, NOW, ['c', 'd', 'e']],
  ['a clock that runs years ahead removes no more', CHAIN.slice(2), NOW + 1000 * DAY, ['c', 'd', 'e']],
  [
    'the last month stays',
    [
      [29, full('a')],
      [28, full('b', ['a'])],
      [1, full('c', ['b'])],
      [0, full('d', ['c'])],
    ] as const,
    NOW,
    ['a', 'b', 'c', 'd'],
  ],
  [
    'what others may be building on stays',
    [
      [50, full('a')],
      [0.2, full('b', ['a'])],
      [0.1, full('c', ['b'])],
      [0, full('d', ['c'])],
    ] as const,
    NOW,
    ['a', 'b', 'c', 'd'],
  ],
])('%s', async (_name, revisions, now, kept) => {
  const { prune } = await historyOf(revisions);
  expect(await prune(now)).toEqual(kept);
});

test('however slowly a history is removed, nothing old counts as the latest again', async () => {
  const { cloud, list } = await historyOf([
    [80, full('a')],
    [79, delta('b', 'a'), 1],
    [78, full('c', ['b'])],
    [77, { ...delta('d', 'b'), parents: ['b', 'c'] }, 2],
    [60, full('e', ['d'])],
    [0, delta('f', 'e'), 1],
  ]);
  let removals = 0;
  const beforeRequest = () => {
    removals += 1;
    if (removals > 1) throw new Error('The connection was lost.');
  };
  for (const left of [5, 4, 3, 2]) {
    removals = 0;
    const { files, orphans } = await list();
    await pruneSyncHistory(cloud.storage({ beforeRequest }), vaultId, files, {}, NOW, orphans);
    expect(cloud.objects.size).toBe(left);
    expect(syncHeads((await list()).files).map(({ revision }) => revision)).toEqual(['f']);
  }
});

test('a history that cannot be is refused', async () => {
  const entry = { id: 'x', objects: [], depth: 0, parts: 1, proof: '', kind: 'full' } as const;
  const heads = Array.from({ length: 17 }, (_, index) => ({ ...entry, revision: `r${index}`, parents: [] }));
  expect(syncHeads(heads.slice(1))).toHaveLength(16);
  expect(() => syncHeads(heads)).toThrow('Too many devices');
  const circle = [
    { ...entry, revision: 'a', parents: ['b'] },
    { ...entry, revision: 'b', parents: ['a'] },
  ];
  expect(() => syncHeads(circle)).toThrow('incomplete or damaged');
});
