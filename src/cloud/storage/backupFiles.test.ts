/*
 * Tests which backup versions a clean-up picks, how versions are listed, and which may be removed.
 * Files are built by age in days before a fixed noon, and their ids carry vault and age, so `a41`
 * is vault a's version from 41 days before. One test plays through a whole year to see that
 * thinning out day by day still leaves old versions.
 */
import { expect, test } from 'vitest';
import { MemoryCloud } from '../testing/memoryCloud';
import { assertBackupRemovable, listStorageBackups, retentionCandidates } from './backupFiles';
import type { CloudFile } from './storageTypes';

const DAY = 86_400_000;
const NOON = Date.parse('2026-06-30T12:00:00Z');

function version(age: number | undefined, vault = 'a'): CloudFile {
  // An undefined age leaves the time out altogether, as for an object whose age nobody knows.
  const modifiedTime = age === undefined ? {} : { modifiedTime: new Date(NOON - age * DAY).toISOString() };
  return { id: `${vault}${age}`, name: `quonda-vault-${vault}-backup-1.quonda`, ...modifiedTime };
}

const versions = (...ages: (number | undefined)[]) => ages.map((age) => version(age));
const ids = (files: readonly CloudFile[]) => files.map(({ id }) => id);

// Ages count from the newest file, so in the first case 8 and 9 days become 7 and 8, both in week
// 1. The first of them is kept, and `a9` goes because the version of 15 days is within a week of
// the kept one. Of 40 and 41, both in the month before, `a41` goes. The result lists the oldest
// first.
test.each<[string, readonly CloudFile[], number | undefined, number, readonly string[]]>([
  ['one a week, one a month', versions(1, 2, 3, 8, 9, 15, 40, 41), undefined, NOON, ['a41', 'a9']],
  ['a number of its own', versions(1, 2, 3, 4, 5, 6, 7), 5, NOON, ['a7', 'a6']],
  ['a version without a time stays', versions(1, 2, 3, 500, undefined), 3, NOON, ['a500']],
  ['each vault for itself', [...versions(1, 2, 3, 500), version(600, 'b')], undefined, NOON, ['a500']],
  ['the only old one of a month stays', versions(0, 1, 2, 8, 9), undefined, NOON, []],
  ['a device two years ahead removes nothing young', versions(0, 1, 2, 3, 4), undefined, NOON + 730 * DAY, []],
])('clean-up: %s', (_, files, keepCount, now, removed) => {
  expect(ids(retentionCandidates(files, keepCount, now))).toEqual(removed);
});

test.each([2, 101, 3.5])('%d versions are no number to keep', (keepCount) => {
  expect(() => retentionCandidates([], keepCount)).toThrow('Keep between 3 and 100 backup versions.');
});

test('a year of daily backups leaves some of every age', () => {
  let files: readonly CloudFile[] = [];
  for (let day = 0; day < 365; day += 1) {
    const age = -day - (day % 5) / 20; // nobody opens an app at the same minute every day
    files = [version(age), ...files];
    // Each day's clean-up runs at the moment of that day's backup and sees only what earlier ones
    // left.
    const removed = new Set(ids(retentionCandidates(files, undefined, NOON - age * DAY)));
    files = files.filter(({ id }) => !removed.has(id));
  }
  expect(files).toHaveLength(25);
});

test('versions are listed by vault, and the newest of each cannot be removed', async () => {
  const cloud = new MemoryCloud();
  const storage = cloud.storage();
  const earliest = cloud.add('quonda-vault-ab.quonda', new Uint8Array());
  const latest = cloud.add('quonda-vault-ab-backup-1.quonda', new Uint8Array());
  // Its name begins with the other vault's too, so a listing by prefix alone would count it for
  // `ab`.
  const other = cloud.add('quonda-vault-abc-backup-1.quonda', new Uint8Array());
  expect(ids(await listStorageBackups(storage, 'ab'))).toEqual([latest.id, earliest.id]);
  expect(await listStorageBackups(storage)).toHaveLength(3);
  await assertBackupRemovable(storage, earliest);
  await expect(assertBackupRemovable(storage, latest)).rejects.toThrow('is kept for recovery');
  // The only version of a vault is also its newest.
  await expect(assertBackupRemovable(storage, other)).rejects.toThrow('is kept for recovery');
  cloud.objects.delete(earliest.id);
  await expect(assertBackupRemovable(storage, earliest)).rejects.toMatchObject({ name: 'BackupGoneError' });
});
