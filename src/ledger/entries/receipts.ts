/** Photos and documents attached to an entry: what may be attached, judged from the file's first bytes. */
import { text } from '../../localization/translate';
import { base64ToBytes, decodedLength, isBase64 } from '../../platform/base64';
import { fittedName, safeUnicodeText } from '../names';
import type { InlineReceipt, ReceiptMimeType, ReceiptRef, SnapshotPurpose, StoredReceipt } from '../types';

export const MAX_RECEIPTS_PER_ENTRY = 3;
export const MAX_RECEIPT_BYTES = 2_097_152;
export const MAX_RECEIPT_BASE64 = base64Length(MAX_RECEIPT_BYTES);
export const MAX_WALLET_RECEIPT_BASE64 = 16_777_216;
/** What a photo is made to fit into: a wallet has room for 25 of them then, and small print can still be read. */
export const PHOTO_BYTES = 500_000;
export const RECEIPT_ISSUE = text('Use JPEG, PNG, WebP or PDF receipts, up to 2 MB each and three per entry.');
export const RECEIPTS_IN_CLOUD = text(
  'Some receipts are still in the cloud. Connect to the internet so they can download, then try again.',
);

const LONGEST_NAME = 120;
const HEADER_BYTES = 65_536;
const MAX_IMAGE_SIDE = 12_000;
const MAX_IMAGE_PIXELS = 20_000_000;

/** How the Base64 text of each kind of file begins. */
const SIGNATURES: Readonly<Record<ReceiptMimeType, string>> = {
  'application/pdf': 'JVBERi0',
  'image/jpeg': '/9j/',
  'image/png': 'iVBORw0KGgo',
  'image/webp': 'UklGR',
};

export const RECEIPT_TYPES = Object.keys(SIGNATURES) as readonly ReceiptMimeType[];

/** What a file is by its first bytes. Names and reported types can be wrong, and on phones often are. */
export function receiptType(data: string): ReceiptMimeType | undefined {
  return RECEIPT_TYPES.find((type) => data.startsWith(SIGNATURES[type]));
}

/** After its file, whose name can be anything. */
export function receiptName(fileName = ''): string {
  return fittedName(fileName, LONGEST_NAME) || 'receipt.jpg';
}

export function validReceipts(value: unknown): value is readonly InlineReceipt[] {
  return validList(value, validInlineReceipt);
}

export function validReceiptRefs(value: unknown): value is readonly ReceiptRef[] {
  return validList(value, validReceiptRef);
}

export function validStoredReceipts(value: unknown): value is readonly StoredReceipt[] {
  return validList(value, (receipt) => ('data' in receipt ? validInlineReceipt(receipt) : validReceiptRef(receipt)));
}

/** The list test for a snapshot: backups and synchronisation carry references only. */
export function validReceiptsIn(purpose: SnapshotPurpose): (value: unknown) => boolean {
  return purpose === 'refs' ? validReceiptRefs : validStoredReceipts;
}

export function isReceiptRef(receipt: StoredReceipt): receipt is ReceiptRef {
  return !('data' in receipt);
}

export function receiptBase64Length(receipt: StoredReceipt): number {
  return isReceiptRef(receipt) ? base64Length(receipt.size) : receipt.data.length;
}

/** Whether an image names dimensions in its header that a phone can draw. */
export function imageSizeSafe(data: string, mimeType: ReceiptMimeType): boolean {
  const encoded = data.slice(0, base64Length(HEADER_BYTES)).replace(/=/g, 'A');
  const size = imageSize(base64ToBytes(encoded).subarray(0, HEADER_BYTES), mimeType);
  return (
    size !== undefined &&
    size.width >= 1 &&
    size.height >= 1 &&
    size.width <= MAX_IMAGE_SIDE &&
    size.height <= MAX_IMAGE_SIDE &&
    size.width * size.height <= MAX_IMAGE_PIXELS
  );
}

function validList(value: unknown, valid: (receipt: object) => boolean): boolean {
  if (!Array.isArray(value) || value.length > MAX_RECEIPTS_PER_ENTRY) return false;
  const ids = new Set(value.map((receipt) => receipt?.id));
  return ids.size === value.length && value.every((item) => typeof item === 'object' && item !== null && valid(item));
}

function validInlineReceipt(receipt: object): boolean {
  const { data, mimeType } = receipt as InlineReceipt;
  return (
    validLabel(receipt as InlineReceipt) &&
    typeof data === 'string' &&
    data.length <= MAX_RECEIPT_BASE64 &&
    decodedLength(data) <= MAX_RECEIPT_BYTES &&
    isBase64(data) &&
    holdsReceipt(data, mimeType)
  );
}

/** Whether a file's Base64 text begins like one of that type, and names a size that a phone can draw. */
export function holdsReceipt(data: string, mimeType: ReceiptMimeType): boolean {
  return data.startsWith(SIGNATURES[mimeType]) && (mimeType === 'application/pdf' || imageSizeSafe(data, mimeType));
}

function validReceiptRef(receipt: object): boolean {
  const { size, sha256 } = receipt as ReceiptRef;
  return (
    Object.keys(receipt).sort().join() === 'id,mimeType,name,sha256,size' &&
    validLabel(receipt as ReceiptRef) &&
    Number.isSafeInteger(size) &&
    size >= 1 &&
    size <= MAX_RECEIPT_BYTES &&
    typeof sha256 === 'string' &&
    /^[0-9a-f]{64}$/.test(sha256)
  );
}

function validLabel({ id, name, mimeType }: StoredReceipt): boolean {
  return (
    typeof id === 'string' &&
    /^[\w-]{1,128}$/.test(id) &&
    safeUnicodeText(name, LONGEST_NAME) &&
    name.trim() !== '' &&
    typeof mimeType === 'string' &&
    Object.hasOwn(SIGNATURES, mimeType)
  );
}

function base64Length(bytes: number): number {
  return 4 * Math.ceil(bytes / 3);
}

interface ImageSize {
  readonly width: number;
  readonly height: number;
}

function imageSize(bytes: Uint8Array, mimeType: ReceiptMimeType): ImageSize | undefined {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  try {
    switch (mimeType) {
      case 'image/png':
        return { width: view.getUint32(16), height: view.getUint32(20) };
      case 'image/jpeg':
        return jpegSize(view);
      case 'image/webp':
        return webpSize(view);
      case 'application/pdf':
        return undefined;
    }
  } catch {
    return undefined; // the header lies beyond the bytes that were read
  }
}

/** Walks the segments to the frame header. Only baseline, extended and progressive frames are read. */
function jpegSize(view: DataView): ImageSize | undefined {
  let position = 2;
  while (view.getUint8(position) === 0xff) {
    while (view.getUint8(position) === 0xff) position += 1;
    const marker = view.getUint8(position);
    const length = view.getUint16(position + 1);
    const end = position + 1 + length;
    if (marker === 0xda || marker === 0xd9 || length < 2 || end > view.byteLength) return undefined;
    if (marker >= 0xc0 && marker <= 0xc2) {
      return { height: view.getUint16(position + 4), width: view.getUint16(position + 6) };
    }
    position = end;
  }
  return undefined;
}

function webpSize(view: DataView): ImageSize | undefined {
  const tag = (position: number) =>
    String.fromCharCode(...[0, 1, 2, 3].map((index) => view.getUint8(position + index)));
  const uint24 = (position: number) => view.getUint16(position, true) + view.getUint8(position + 2) * 65_536;
  if (tag(8) !== 'WEBP') return undefined;
  const kind = tag(12);
  if (kind === 'VP8X') return { width: 1 + uint24(24), height: 1 + uint24(27) };
  if (kind === 'VP8L' && view.getUint8(20) === 0x2f) {
    const bits = view.getUint32(21, true); // 14 bits each
    return { width: 1 + (bits & 0x3fff), height: 1 + ((bits >>> 14) & 0x3fff) };
  }
  if (kind === 'VP8 ' && uint24(23) === 0x2a019d) {
    return { width: view.getUint16(26, true) & 0x3fff, height: view.getUint16(28, true) & 0x3fff };
  }
  return undefined;
}
