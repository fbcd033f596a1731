import { Zip, ZipPassThrough } from 'fflate';
import { createPacer } from '../../platform/pacer';
import type { ErrorFactory } from '../crypto/sealedStream';

export type ArchiveEntry = readonly [name: string, bytes: Uint8Array];

const PIECE_BYTES = 1_048_576;
/** The archive's date format begins with 1980. One fixed day, because a device's clock may stand before it. */
const ENTRY_DATE = new Date(1980, 0, 1);
/** "The sizes follow the data", as the library counts flags. By itself it says so in one of an entry's two headers only. */
const SIZES_FOLLOW = 4;

/** Stores the entries uncompressed: they are ciphertext, which doesn't shrink. */
export async function writeArchive(entries: readonly ArchiveEntry[]): Promise<Uint8Array> {
  const pieces: Uint8Array[] = [];
  let failure: Error | null = null;
  const archive = new Zip((error, piece) => {
    if (error) failure ??= error;
    else pieces.push(piece);
  });
  const pace = createPacer();
  for (const [name, bytes] of entries) {
    const entry = Object.assign(new ZipPassThrough(name), { mtime: ENTRY_DATE, flag: SIZES_FOLLOW });
    archive.add(entry);
    for (let offset = 0; offset < bytes.length; offset += PIECE_BYTES) {
      entry.push(bytes.subarray(offset, offset + PIECE_BYTES));
      await pace();
    }
    entry.push(new Uint8Array(0), true);
  }
  archive.end();
  if (failure) throw failure;
  return joined(pieces);
}

export function isZipArchive(bytes: Uint8Array): boolean {
  return bytes.length >= 4 && dataView(bytes).getUint32(0, true) === LOCAL_HEADER;
}

const LOCAL_HEADER = 0x04034b50;
const CENTRAL_HEADER = 0x02014b50;
const END_RECORD = 0x06054b50;
const LOCAL_HEADER_BYTES = 30;
const CENTRAL_HEADER_BYTES = 46;
const END_RECORD_BYTES = 22;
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

function joined(pieces: readonly Uint8Array[]): Uint8Array {
  const output = new Uint8Array(pieces.reduce((total, piece) => total + piece.length, 0));
  let offset = 0;
  for (const piece of pieces) {
    output.set(piece, offset);
    offset += piece.length;
  }
  return output;
}
