import { createPacer } from '../../platform/pacer';
import type { ErrorFactory } from '../crypto/sealedStream';
import { crc32 } from './crc32';

/** Bytes that are made in the place where they belong, so that large files are not copied from one to the next. */
export interface BytesToCome {
  readonly length: number;
  writeTo(place: Uint8Array): Promise<unknown>;
}

export type ArchiveEntry = readonly [name: string, bytes: Uint8Array | BytesToCome];

const LOCAL_HEADER = 0x04034b50;
const CENTRAL_HEADER = 0x02014b50;
const END_RECORD = 0x06054b50;
const LOCAL_HEADER_BYTES = 30;
const CENTRAL_HEADER_BYTES = 46;
const END_RECORD_BYTES = 22;
/** Bit 11: names are UTF-8. */
const UTF8_NAME = 0x0800;
/** The first day that the format knows. Always the same, because a device's clock may stand before it. */
const ENTRY_DATE = 0x0021;
const PIECE_BYTES = 1_048_576;

/** Stores the entries uncompressed: they are ciphertext, which doesn't shrink. */
export async function writeArchive(
  entries: readonly ArchiveEntry[],
  archive: Uint8Array = new Uint8Array(archiveLength(entries)),
): Promise<Uint8Array> {
  const view = dataView(archive);
  const directory = archive.length - END_RECORD_BYTES - directoryLength(entries);
  const pace = createPacer();
  let start = 0;
  let listed = directory;
  for (const [name, bytes] of entries) {
    const nameBytes = new TextEncoder().encode(name);
    const dataStart = start + LOCAL_HEADER_BYTES + nameBytes.length;
    const place = archive.subarray(dataStart, dataStart + bytes.length);
    if (bytes instanceof Uint8Array) place.set(bytes);
    else await bytes.writeTo(place);
    let checksum = 0;
    for (let offset = 0; offset < place.length; offset += PIECE_BYTES) {
      checksum = crc32(place.subarray(offset, offset + PIECE_BYTES), checksum);
      await pace();
    }

    view.setUint32(start, LOCAL_HEADER, true);
    writeFileFields(view, start + 4, nameBytes.length, bytes.length, checksum);
    archive.set(nameBytes, start + LOCAL_HEADER_BYTES);
    view.setUint32(listed, CENTRAL_HEADER, true);
    view.setUint16(listed + 4, FORMAT_VERSION, true);
    writeFileFields(view, listed + 6, nameBytes.length, bytes.length, checksum);
    view.setUint32(listed + 42, start, true);
    archive.set(nameBytes, listed + CENTRAL_HEADER_BYTES);
    start = dataStart + bytes.length;
    listed += CENTRAL_HEADER_BYTES + nameBytes.length;
  }
  view.setUint32(listed, END_RECORD, true);
  view.setUint16(listed + 8, entries.length, true);
  view.setUint16(listed + 10, entries.length, true);
  view.setUint32(listed + 12, listed - directory, true);
  view.setUint32(listed + 16, directory, true);
  return archive;
}

/** Of an archive of such entries. Their names are plain ASCII. */
export function archiveLength(entries: readonly (readonly [name: string, bytes: { readonly length: number }])[]) {
  const files = entries.reduce((sum, [name, { length }]) => sum + LOCAL_HEADER_BYTES + name.length + length, 0);
  return files + directoryLength(entries) + END_RECORD_BYTES;
}

function directoryLength(entries: readonly (readonly [name: string, bytes: unknown])[]): number {
  return entries.reduce((sum, [name]) => sum + CENTRAL_HEADER_BYTES + name.length, 0);
}

const FORMAT_VERSION = 20;

/** The 26 bytes that a file's two headers have in common. Fields that stay 0 are not written. */
function writeFileFields(view: DataView, at: number, nameBytes: number, size: number, checksum: number): void {
  view.setUint16(at, FORMAT_VERSION, true);
  view.setUint16(at + 2, UTF8_NAME, true);
  view.setUint16(at + 8, ENTRY_DATE, true);
  view.setUint32(at + 10, checksum, true);
  view.setUint32(at + 14, size, true);
  view.setUint32(at + 18, size, true);
  view.setUint16(at + 22, nameBytes, true);
}

export function isZipArchive(bytes: Uint8Array): boolean {
  return bytes.length >= 4 && dataView(bytes).getUint32(0, true) === LOCAL_HEADER;
}

/** Bit 3: the sizes follow the data. Bit 11: the name is UTF-8. */
const ALLOWED_FLAGS = 0x0808;

/**
 * Reads only the plain shape that `writeArchive` produces and refuses everything else, before anything is decrypted.
 * The entries are views into the archive. What they hold is authenticated by its own encryption, not here.
 */
export function readArchive(
  bytes: Uint8Array,
  allowsName: (name: string) => boolean,
  maxEntries: number,
  damaged: ErrorFactory,
): Map<string, Uint8Array> {
  try {
    return readEntries(bytes, allowsName, maxEntries);
  } catch {
    throw damaged();
  }
}

/** Reading past the end of the archive throws by itself. */
function readEntries(
  bytes: Uint8Array,
  allowsName: (name: string) => boolean,
  maxEntries: number,
): Map<string, Uint8Array> {
  const view = dataView(bytes);
  const directory = readEndRecord(view, maxEntries);
  const entries = new Map<string, Uint8Array>();
  let position = directory.start;
  for (let count = 0; count < directory.entries; count += 1) {
    const header = readCentralHeader(view, position);
    const nameStart = position + CENTRAL_HEADER_BYTES;
    check(nameStart + header.nameBytes <= directory.end);
    const name = decodeName(bytes, nameStart, header.nameBytes);
    check(allowsName(name) && !entries.has(name));

    const dataStart = readLocalHeader(view, header);
    check(dataStart + header.size <= directory.start);
    check(decodeName(bytes, header.localStart + LOCAL_HEADER_BYTES, header.nameBytes) === name);
    entries.set(name, bytes.subarray(dataStart, dataStart + header.size));
    position = nameStart + header.nameBytes + header.skippedBytes;
  }
  check(position === directory.end);
  return entries;
}

/** The record is the last thing in the archive, and the directory ends where it begins. */
function readEndRecord(view: DataView, maxEntries: number): { start: number; end: number; entries: number } {
  const end = view.byteLength - END_RECORD_BYTES;
  check(view.getUint32(end, true) === END_RECORD);
  check(view.getUint16(end + 4, true) === 0 && view.getUint16(end + 6, true) === 0); // one disk
  const entries = view.getUint16(end + 10, true);
  check(view.getUint16(end + 8, true) === entries && entries >= 1 && entries <= maxEntries);
  const size = view.getUint32(end + 12, true);
  const start = view.getUint32(end + 16, true);
  check(start + size === end);
  check(view.getUint16(end + 20, true) === 0); // no comment
  return { start, end, entries };
}

interface CentralHeader {
  readonly flags: number;
  readonly size: number;
  readonly nameBytes: number;
  /** The extra field and the comment after the name. */
  readonly skippedBytes: number;
  readonly localStart: number;
}

function readCentralHeader(view: DataView, position: number): CentralHeader {
  check(view.getUint32(position, true) === CENTRAL_HEADER);
  const flags = view.getUint16(position + 8, true);
  check((flags & ~ALLOWED_FLAGS) === 0);
  check(view.getUint16(position + 10, true) === 0); // stored, not compressed
  const size = view.getUint32(position + 20, true);
  check(view.getUint32(position + 24, true) === size);
  return {
    flags,
    size,
    nameBytes: view.getUint16(position + 28, true),
    skippedBytes: view.getUint16(position + 30, true) + view.getUint16(position + 32, true),
    localStart: view.getUint32(position + 42, true),
  };
}

/** Returns where the entry's data begins. */
function readLocalHeader(view: DataView, { flags, nameBytes, localStart }: CentralHeader): number {
  check(view.getUint32(localStart, true) === LOCAL_HEADER);
  check(view.getUint16(localStart + 6, true) === flags);
  check(view.getUint16(localStart + 8, true) === 0);
  check(view.getUint16(localStart + 26, true) === nameBytes);
  return localStart + LOCAL_HEADER_BYTES + nameBytes + view.getUint16(localStart + 28, true);
}

function check(holds: boolean): asserts holds {
  if (!holds) throw new Error('the archive is malformed');
}

function decodeName(bytes: Uint8Array, start: number, length: number): string {
  // A byte order mark stays part of the name, else two names could read as one.
  return new TextDecoder('utf-8', { ignoreBOM: true }).decode(bytes.subarray(start, start + length));
}

function dataView(bytes: Uint8Array): DataView {
  return new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
}
