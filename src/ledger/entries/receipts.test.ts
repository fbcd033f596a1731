import { expect, test } from 'vitest';
import { bytesToBase64 } from '../../platform/base64';
import type { InlineReceipt, ReceiptMimeType, ReceiptRef } from '../types';
import {
  MAX_RECEIPT_BYTES,
  receiptBase64Length,
  validReceiptRefs,
  validReceipts,
  validStoredReceipts,
} from './receipts';

const receipt = (data: string, mimeType: ReceiptMimeType = 'application/pdf', id = 'a'): InlineReceipt => {
  return { id, name: 'Receipt', mimeType, data };
};
const ref: ReceiptRef = { id: 'b', mimeType: 'image/png', name: 'Receipt', sha256: '0'.repeat(64), size: 4 };
const base64 = (...bytes: readonly (number | string)[]) => {
  const flat = bytes.flatMap((part) => (typeof part === 'string' ? [...part].map((char) => char.charCodeAt(0)) : part));
  return bytesToBase64(new Uint8Array(flat));
};
const u16 = (value: number) => [value >> 8, value & 0xff] as const;

const png = (width: number, height: number) =>
  base64(0x89, 'PNG\r\n', 0x1a, '\n', 0, 0, 0, 13, 'IHDR', 0, 0, ...u16(width), 0, 0, ...u16(height));
/** A comment of some length stands before the frame header. */
const jpeg = (marker: number, width: number, height: number, comment = 10) =>
  base64(
    ...[0xff, 0xd8, 0xff, 0xfe, ...u16(comment), 'c'.repeat(comment - 2)],
    ...[0xff, 0xff, marker, ...u16(11), 8, ...u16(height), ...u16(width), 1, 1, 17, 0],
  );
const webp = (kind: string, ...rest: readonly number[]) =>
  base64('RIFF', 0, 0, 0, 0, 'WEBP', kind, 0, 0, 0, 0, ...rest);

test.each<[boolean, string, ReceiptMimeType, string]>([
  [true, 'a PNG at the limit', 'image/png', png(12_000, 1_666)],
  [false, 'a PNG with too many pixels', 'image/png', png(12_000, 1_667)],
  [false, 'a PNG that is too wide', 'image/png', png(12_001, 1)],
  [false, 'a PNG without width', 'image/png', png(0, 1)],
  [false, 'a PNG that ends early', 'image/png', png(1, 1).slice(0, 20)],
  [true, 'a baseline JPEG', 'image/jpeg', jpeg(0xc0, 640, 480)],
  [true, 'a progressive JPEG', 'image/jpeg', jpeg(0xc2, 640, 480)],
  [false, 'a lossless JPEG', 'image/jpeg', jpeg(0xc3, 640, 480)],
  [false, 'a JPEG whose size is out of reach', 'image/jpeg', jpeg(0xc0, 640, 480, 65_530)],
  [true, 'a WebP canvas', 'image/webp', webp('VP8X', 0, 0, 0, 0, 99, 0, 0, 99, 0, 0)],
  [false, 'a WebP canvas that is too wide', 'image/webp', webp('VP8X', 0, 0, 0, 0, 0, 0, 1, 99, 0, 0)],
  [true, 'a lossless WebP', 'image/webp', webp('VP8L', 0x2f, 0x3f, 0xc1, 0x27, 0)],
  [true, 'a lossy WebP', 'image/webp', webp('VP8 ', 0, 0, 0, 0x9d, 0x01, 0x2a, 100, 0, 100, 0)],
  [false, 'another image under this name', 'image/webp', png(10, 10)],
  [true, 'a PDF', 'application/pdf', 'JVBERi0x'],
  [false, 'a text', 'application/pdf', base64('Hello')],
  [false, 'broken Base64', 'application/pdf', 'JVBERi0=x==='],
])('accepted: %s for %s', (valid, _, mimeType, data) => {
  expect(validReceipts([receipt(data, mimeType)])).toBe(valid);
});

test('a receipt may have two megabytes and not a byte more', () => {
  const pdfOf = (bytes: number) => receipt(`JVBERi0${Buffer.alloc(bytes).toString('base64').slice(7)}`);
  expect(validReceipts([pdfOf(MAX_RECEIPT_BYTES)])).toBe(true);
  expect(validReceipts([pdfOf(MAX_RECEIPT_BYTES + 1)])).toBe(false);
});

test.each<[boolean, object]>([
  [true, {}],
  [false, { note: 'one field too many' }],
  [false, { sha256: 'A'.repeat(64) }],
  [false, { size: 0 }],
  [false, { id: 'a b' }],
  [false, { name: 'a\nb' }],
  [false, { mimeType: ['image/png'] }],
])('a reference is valid: %s with %j', (valid, fields) => {
  expect(validReceiptRefs([{ ...ref, ...fields }])).toBe(valid);
});

test('an entry has at most three receipts, each with its own id', () => {
  const pdf = receipt('JVBERi0x');
  expect(validStoredReceipts([])).toBe(true);
  expect(validStoredReceipts([pdf, ref, { ...ref, id: 'c' }])).toBe(true);
  expect(validStoredReceipts([pdf, ref, { ...ref, id: 'c' }, { ...ref, id: 'd' }])).toBe(false);
  expect(validStoredReceipts([pdf, { ...ref, id: 'a' }])).toBe(false);
  expect(validReceiptRefs([pdf])).toBe(false);
  expect([1, 3, 4].map((size) => receiptBase64Length({ ...ref, size }))).toEqual([4, 4, 8]);
});
