import { expect, test, vi } from 'vitest';
import { MAX_RECEIPT_BYTES, RECEIPT_ISSUE } from '../../../ledger/entries/receipts';
import type { PickedFile } from '../../../platform/pickersContract';
import { withNewReceipt } from './newReceipt';

const PDF = new TextEncoder().encode('%PDF-1.7 a bill');

function pickedFile(fields: Partial<PickedFile> = {}) {
  const release = vi.fn(async () => undefined);
  const file: PickedFile = { name: 'bill.pdf', size: PDF.length, bytes: async () => PDF, release, ...fields };
  return { pick: async () => file, release };
}
const wanted = () => true;

test('a chosen file becomes the last receipt, named by what it is and not by what is said of it', async () => {
  const { pick, release } = pickedFile({ name: 'bill.heic' });
  const first = await withNewReceipt([], pick, wanted);
  expect(first).toMatchObject([{ name: 'bill.heic', mimeType: 'application/pdf' }]);
  const both = await withNewReceipt(first ?? [], pickedFile({ name: undefined }).pick, wanted);
  expect(both?.map(({ name }) => name)).toEqual(['bill.heic', 'receipt.jpg']);
  expect(release).toHaveBeenCalledTimes(1);
});

test.each([
  ['bill\u0000.pdf', 'bill.pdf'],
  ['gpj.\u202ebill', 'gpj.bill'], // would read as "bill.jpg"
  ['🧾'.repeat(121), '🧾'.repeat(120)],
  ['\u202e ', 'receipt.jpg'],
])('a file named %j becomes the receipt %j', async (name, shown) => {
  expect(await withNewReceipt([], pickedFile({ name }).pick, wanted)).toMatchObject([{ name: shown }]);
});

test.each<[string, Partial<PickedFile>]>([
  ['empty', { size: 0 }],
  ['one byte too large', { size: MAX_RECEIPT_BYTES + 1 }],
  ['of another kind', { bytes: async () => new TextEncoder().encode('GIF89a') }],
])('a file that is %s is refused, and its copy removed', async (_, fields) => {
  const { pick, release } = pickedFile(fields);
  await expect(withNewReceipt([], pick, wanted)).rejects.toThrow(RECEIPT_ISSUE);
  expect(release).toHaveBeenCalledTimes(1);
});

test('what a phone says of a photo that it cannot get is told in plain words', async () => {
  const failure = Object.assign(new Error('Failed to read picked image'), { code: 'ERR_FAILED_TO_READ_IMAGE' });
  const unreadable = /^This file could not be read\./;
  await expect(withNewReceipt([], () => Promise.reject(failure), wanted)).rejects.toThrow(unreadable);
  const { pick, release } = pickedFile({ bytes: () => Promise.reject(failure) });
  await expect(withNewReceipt([], pick, wanted)).rejects.toThrow(unreadable);
  expect(release).toHaveBeenCalledTimes(1);
});

test('a full entry opens no picker, and a cancelled or late choice changes nothing', async () => {
  const { pick, release } = pickedFile();
  const receipt = (await withNewReceipt([], pick, wanted))?.[0];
  const full = [1, 2, 3].map((id) => ({ ...receipt, id: `${id}` }) as NonNullable<typeof receipt>);
  await expect(withNewReceipt(full, () => expect.unreachable(), wanted)).rejects.toThrow(RECEIPT_ISSUE);
  expect(await withNewReceipt([], async () => undefined, wanted)).toBeUndefined();
  expect(await withNewReceipt([], pick, () => false)).toBeUndefined();
  expect(release).toHaveBeenCalledTimes(2);
});
