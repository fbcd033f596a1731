import { createHmac } from 'node:crypto';
import { beforeEach, expect, test } from 'vitest';
import { openSealedFile, readSealedFile, writeSealedFile } from '../../vault/files/sealedFile';
import { createVaultKeys, type DataKey } from '../../vault/keys';
import { type CloudObject, MemoryCloud } from '../testing/memoryCloud';
import type { SyncRevision } from './revision';
import { readSyncRevision } from './revisionParts';
import { SyncOvertakenError } from './SyncOvertakenError';
import { listSyncHistory, syncDownload, uploadSyncRevision } from './syncFiles';

const { header } = await createVaultKeys('violet harbour tractor lemonade');
const { vaultId } = header;
const dataKey = new Uint8Array(32).fill(7) as DataKey;
const damaged = () => new Error('damaged');

const FIRST: SyncRevision = { id: 'first', parents: [], kind: 'full', set: [['p', { id: 'me' }]], remove: [] };
const SECOND: SyncRevision = {
  id: 'second',
  parents: ['other', 'first'],
  kind: 'delta',
  base: 'first',
  set: [
    ['w/1', { openingBalance: 1250 }],
    ['w/1/e/2', { title: 'Café' }],
  ],
  remove: ['w/1/d/entry:3'],
};
/** Each of its units fills a part. */
const LONG: SyncRevision = {
  id: 'long',
  parents: ['second'],
  kind: 'full',
  set: ['a', 'b'].map((letter) => [`w/${letter}`, { text: letter.repeat(3_000_000) }]),
  remove: [],
};

let cloud: MemoryCloud;
const storage = () => cloud.storage();
const upload = (revision: SyncRevision, depth = 0) => uploadSyncRevision(storage(), header, dataKey, revision, depth);
const nameOf = (revision: string, part = 0) => `quonda-sync-${vaultId}-${revision}-${part}.quonda`;
const objectOf = (revision: string, part = 0) =>
  [...cloud.objects.values()].find(({ name }) => name === nameOf(revision, part)) as CloudObject;
const change = (object: CloudObject, fields: Partial<CloudObject>) =>
  cloud.objects.set(object.id, { ...object, ...fields });

/** As another device reads all that is there. */
async function readAll(): Promise<SyncRevision[]> {
  const { files } = await listSyncHistory(storage(), vaultId, dataKey);
  const revisions: SyncRevision[] = [];
  for (const entry of files) {
    revisions.push(await readSyncRevision(await syncDownload(storage(), entry), header, dataKey, entry));
  }
  return revisions;
}

beforeEach(async () => {
  cloud = new MemoryCloud();
  await upload(FIRST);
  await upload(SECOND, 1);
});

test('the bytes in the cloud are those that every device reads', async () => {
  const claim = ['quonda-sync-catalogue-v1', vaultId, 'second', ['other', 'first'], 'delta', 'first', 1, 1];
  const proof = createHmac('sha256', dataKey).update(JSON.stringify(claim)).digest('hex');
  const { description, bytes } = objectOf('second');
  expect(description).toBe(
    `{"revision":"second","parents":["other","first"],"kind":"delta","base":"first","depth":1,"parts":1,"proof":"${proof}"}`,
  );
  const file = readSealedFile(bytes, damaged);
  const meta = { format: 'quonda-sync', version: 8, minimumReaderSchema: 9, header, revision: 'second', part: 0 };
  const { chunk: _, cipher: __, salt: ___, ...written } = file.meta;
  expect(JSON.stringify(written)).toBe(JSON.stringify(meta));
  expect(new TextDecoder().decode(await openSealedFile(file, dataKey, 'sync-part-v8:second:0', damaged))).toBe(
    '{"id":"second","parents":["other","first"],"kind":"delta","base":"first","part":0,"parts":1,' +
      '"remove":["w/1/d/entry:3"],"set":[["w/1",{"openingBalance":1250}],["w/1/e/2",{"title":"Café"}]]}',
  );
});

test('a long revision goes up in parts, its first one last, and all come back', async () => {
  await upload(LONG);
  expect(cloud.log.slice(-2).map(({ name }) => name)).toEqual([nameOf('long', 1), nameOf('long')]);
  expect(await readAll()).toEqual([LONG, SECOND, FIRST]);
  cloud.objects.delete(objectOf('long', 1).id);
  expect((await listSyncHistory(storage(), vaultId, dataKey)).orphans).toMatchObject([{ name: nameOf('long') }]);
});

const withCatalog = (fields: object) => {
  const object = objectOf('second');
  const catalog = JSON.parse(object.description as string);
  change(object, { description: JSON.stringify({ ...catalog, ...fields }) });
};
const resealed = async (meta: object, purpose = 'sync-part-v8:second:0') => {
  const head = { format: 'quonda-sync', version: 8, minimumReaderSchema: 9, header, revision: 'second', part: 0 };
  const bytes = await writeSealedFile({ ...head, ...meta }, dataKey, purpose, new TextEncoder().encode('{}'));
  change(objectOf('second'), { bytes });
};

test('a revision that another device removes after the listing counts as overtaken', async () => {
  const { files } = await listSyncHistory(storage(), vaultId, dataKey);
  cloud.objects.clear();
  await expect(syncDownload(storage(), files[0] as (typeof files)[0])).rejects.toBeInstanceOf(SyncOvertakenError);
});

test.each<[string, () => unknown, string]>([
  ['names other parents', () => withCatalog({ parents: ['first'] }), 'could not be authenticated'],
  ['claims to be whole in itself', () => withCatalog({ kind: 'full', base: undefined, depth: 0 }), 'authenticated'],
  ['has the name of another', () => change(objectOf('second'), { name: nameOf('third') }), 'incomplete or damaged'],
  ['has the bytes of another', () => change(objectOf('second'), { bytes: objectOf('first').bytes }), 'damaged'],
  ['is cut', () => change(objectOf('second'), { bytes: objectOf('second').bytes.slice(0, -9) }), 'damaged'],
  ['is sealed as another part', () => resealed({}, 'sync-part-v8:second:1'), 'encryption key changed'],
  ['holds nothing', () => resealed({}), 'incomplete or damaged'],
  ['is of an earlier build', () => resealed({ version: 7 }), 'earlier Quonda test build'],
  ['is of a newer app', () => resealed({ minimumReaderSchema: 10 }), 'newer version of Quonda'],
  ['is of another vault', () => resealed({ header: { ...header, vaultId: 'other' } }), 'different vault'],
])('a revision that %s is refused', async (_, tamper, message) => {
  await tamper();
  await expect(readAll()).rejects.toThrow(message);
});
