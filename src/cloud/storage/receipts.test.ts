import { beforeEach, expect, test, vi } from 'vitest';
import { ReceiptUnavailableError } from '../../backup/ReceiptUnavailableError';
import { RECEIPTS_IN_CLOUD } from '../../ledger/entries/receipts';
import type { ReceiptRef } from '../../ledger/types';
import { base64ToBytes } from '../../platform/base64';
import { receiptTag, sha256Hex } from '../../vault/files/receiptObjects';
import { createVaultKeys } from '../../vault/keys';
import { MemoryCloud } from '../testing/memoryCloud';
import { CloudRequestError } from './cloudErrors';
import { collectReceipts } from './collectReceipts';
import {
  backupReceiptCatalog,
  cloudReceiptFetcher,
  receiptObjectName,
  referencedReceipts,
  uploadReceipts,
} from './receipts';

const { header, dataKey } = await createVaultKeys('violet harbour tractor lemonade');
const { vaultId } = header;
const BILL = 'JVBERi0xLjQK';
const DAY = 86_400_000;
const bytes = base64ToBytes(BILL);
const bill: ReceiptRef = {
  id: 'bill',
  name: 'Bill',
  mimeType: 'application/pdf',
  size: bytes.length,
  sha256: await sha256Hex(bytes),
};
const tag = receiptTag(dataKey, vaultId, bill.sha256);

let cloud: MemoryCloud;
beforeEach(() => {
  cloud = new MemoryCloud();
});
const requests = () => cloud.log.map(({ kind }) => kind);

test('a receipt is sent once, and comes back for the vault alone', async () => {
  const storage = cloud.storage();
  const send = () => uploadReceipts(storage, header, dataKey, new Map([[tag, BILL]]), {});
  await send();
  await send();
  expect(requests()).toEqual(['list', 'upload', 'list']);
  expect(await cloudReceiptFetcher(storage, header, dataKey)(bill)).toBe(BILL);
  const otherKey = (await createVaultKeys('another passphrase entirely')).dataKey;
  cloud.add(receiptObjectName(vaultId, receiptTag(otherKey, vaultId, bill.sha256)), new Uint8Array(50));
  await expect(cloudReceiptFetcher(storage, header, otherKey)(bill)).rejects.toMatchObject({
    name: 'ReceiptUnavailableError', // whoever needs all receipts goes on without it
    message: expect.stringContaining('could not be read'),
  });
});

test('a vault without receipts asks for nothing', async () => {
  await uploadReceipts(cloud.storage(), header, dataKey, new Map(), {});
  expect(requests()).toEqual([]);
});

test('a receipt of another place is fetched only when it is needed, and may be lost', async () => {
  const references = new Map([[tag, bill]]);
  const upload = (fetchReceipt?: () => Promise<string>, signal?: AbortSignal) =>
    uploadReceipts(cloud.storage(), header, dataKey, new Map(), { signal }, references, fetchReceipt);
  const elsewhere = cloudReceiptFetcher(new MemoryCloud().storage(), header, dataKey);
  expect(await upload(() => elsewhere(bill))).toEqual([tag]);
  expect(await upload()).toEqual([tag]);
  await expect(upload(() => Promise.reject(new Error('offline')))).rejects.toThrow(RECEIPTS_IN_CLOUD);
  const fetchReceipt = vi.fn(async () => BILL);
  expect(await upload(fetchReceipt)).toEqual([]);
  expect(await upload(fetchReceipt)).toEqual([]);
  expect(fetchReceipt).toHaveBeenCalledTimes(1);
});

test('a download that breaks off is begun again, and one that is refused is not', async () => {
  await uploadReceipts(cloud.storage(), header, dataKey, new Map([[tag, BILL]]), {});
  const failures: CloudRequestError[] = [];
  const storage = cloud.storage({
    beforeRequest({ kind }) {
      const failure = kind === 'download' && failures.shift();
      if (failure) throw failure;
    },
  });
  const fetchBill = () => cloudReceiptFetcher(storage, header, dataKey)(bill);
  const broken = new CloudRequestError('network', 'interrupted');
  failures.push(broken, broken, broken);
  expect(await fetchBill()).toBe(BILL);
  failures.push(new CloudRequestError('authorization', 'expired'));
  await expect(fetchBill()).rejects.toThrow('expired');
  await expect(cloudReceiptFetcher(storage, header, dataKey)({ ...bill, sha256: 'f'.repeat(64) })).rejects.toThrow(
    ReceiptUnavailableError,
  );
});

const tagOf = (index: number) => index.toString(16).padStart(8, '0').padEnd(32, '0');
const tagsOf = (count: number) => Array.from({ length: count }, (_, index) => tagOf(index));

test.each<[string, string | undefined, readonly string[] | undefined]>([
  ['nothing', backupReceiptCatalog([]), []],
  ['two that begin alike', backupReceiptCatalog([tagOf(1), `${tagOf(1).slice(0, -1)}1`]), ['00000001']],
  ['a thousand', backupReceiptCatalog(tagsOf(1000)), tagsOf(1000).map((each) => each.slice(0, 8))],
  ['more than it can', backupReceiptCatalog(tagsOf(1001)), undefined],
  ['no text', undefined, undefined],
  ['another version', '{"v":2,"r":""}', undefined],
  ['half a tag', '{"v":1,"r":"0000"}', undefined],
  ['something else', 'Backup', undefined],
])('a catalogue of %s', (_, description, starts) => {
  expect(referencedReceipts({ ...(description !== undefined && { description }) })).toEqual(starts && new Set(starts));
});

interface Collected {
  readonly live?: readonly string[];
  readonly versions?: readonly (string | undefined)[];
  readonly uploaded?: string;
  readonly synchronised?: boolean;
  readonly ageHours?: number;
  readonly clockAheadDays?: number;
}

/** One receipt lies in the cloud, and now and then the clean-up may take it. */
test.each<[string, Collected, number]>([
  ['nothing refers to it', { versions: [backupReceiptCatalog([tagOf(2)])] }, 1],
  ['the vault has it', { live: [tagOf(1)] }, 0],
  ['a backup has it', { live: [], versions: [backupReceiptCatalog([tagOf(1)])] }, 0],
  ['a backup has it that the list does not show yet', { uploaded: backupReceiptCatalog([tagOf(1)]) }, 0],
  ['a backup does not tell what it has', { versions: [undefined] }, 0],
  ['the vault is synchronised, and nobody says what it has', { synchronised: true }, 0],
  ['it was sent today', { ageHours: 23 }, 0],
  ['it was sent today, and this device lives in next year', { ageHours: 23, clockAheadDays: 365 }, 0],
])('a receipt may go when nothing needs it: %s', async (_, given, removed) => {
  const now = Date.parse('2026-06-10T12:00:00.000Z');
  cloud.now = () => now - (given.ageHours ?? 25) * 3_600_000;
  cloud.add(receiptObjectName(vaultId, tagOf(1)), bytes);
  cloud.now = () => now;
  const name = (id: string) => `quonda-vault-${vaultId}-backup-${id}.quonda`;
  for (const description of given.versions ?? ['{"v":1,"r":""}']) cloud.add(name('old'), bytes, description);
  if (given.synchronised) cloud.add(`quonda-sync-${vaultId}-r-0.quonda`, bytes, '{}');
  const uploaded = given.uploaded && { uploaded: { id: 'new', name: name('new'), description: given.uploaded } };
  const clock = now + (given.clockAheadDays ?? 0) * DAY;
  expect(await collectReceipts(cloud.storage(), vaultId, given.live, { ...uploaded }, clock)).toBe(removed);
});
