import { bytesToHex } from '@noble/hashes/utils.js';
import { SEAL_BYTES } from '../ledger/limits';
import { aesGcm } from '../platform/crypto';
import type { AesGcm } from '../platform/cryptoContract';
import { sealingContext } from './crypto/chunks';
import { bytesFromHex } from './crypto/hex';
import { vaultSubkey } from './crypto/subkey';
import type { DataKey } from './keys';

/** Seals JSON values as hex text. A value opens only in the scope and for the purpose it was sealed for. */
export interface RecordCipher {
  seal(value: unknown, purpose: string): Promise<string>;
  /** The same for a value that is JSON text already, in UTF-8. */
  sealText(text: Uint8Array, purpose: string): Promise<string>;
  open(text: unknown, purpose: string): Promise<unknown>;
  /** The same for many values at once, which takes less time. */
  openAll(values: readonly SealedValue[]): Promise<unknown[]>;
  /** Wipes the key. The cipher refuses all work after it. */
  dispose(): void;
}

interface SealedValue {
  /** The `sealedBytes` of its text. */
  readonly sealed: Uint8Array;
  readonly purpose: string;
}

const decoder = new TextDecoder();
const NOTHING = new Uint8Array();
const SPARE_ROOM = 65_536;
/** Where the last long text was sealed, kept for the next: fresh memory costs more than sealing. */
let spare = NOTHING;
/** The same for the texts of a list, which are wiped there. */
let listRoom = NOTHING;

/** The hex digits of an empty sealed text. */
const SHORTEST_RECORD = 2 * SEAL_BYTES;

export function recordCipher(dataKey: DataKey, scope: string): RecordCipher {
  const recordKey = vaultSubkey(dataKey, scope, 'records');
  const context = (purpose: string) => sealingContext(scope, purpose, 'record-v1');
  let disposed = false;
  let imported: Promise<AesGcm> | undefined;
  const cipher = () => {
    // Without this the wiped key, 32 zeros, would seal records that anyone can open.
    if (disposed) throw new Error('the record cipher has been disposed');
    imported ??= aesGcm(recordKey);
    return imported;
  };
  const sealInPlace = async (plaintext: Uint8Array, purpose: string) => {
    const chunks = await cipher();
    // The sealed text takes the place of the readable one, which saves time too: fresh memory costs more than sealing.
    const output = new Uint8Array(plaintext.buffer, 0, plaintext.length + SEAL_BYTES);
    return bytesToHex(await chunks.seal(plaintext, context(purpose), output));
  };
  const openAll = async (values: readonly SealedValue[]) => {
    const chunks = await cipher();
    const open = ({ sealed, purpose }: SealedValue) => chunks.open(sealed, context(purpose));
    return parseList(await Promise.all(values.map(open)));
  };
  return {
    seal: async (value, purpose) => sealInPlace(jsonBytes(value), purpose),
    async sealText(text, purpose) {
      const chunks = await cipher();
      const length = text.length + SEAL_BYTES;
      const output = spare.length < length ? new Uint8Array(length + SPARE_ROOM) : spare;
      spare = NOTHING; // nobody else may write to it meanwhile
      const sealed = bytesToHex(await chunks.seal(text, context(purpose), output.subarray(0, length)));
      spare = output;
      return sealed;
    },
    open: async (text, purpose) => (await openAll([{ sealed: sealedBytes(text), purpose }]))[0],
    openAll,
    dispose() {
      disposed = true;
      imported = undefined;
      recordKey.fill(0);
    },
  };
}

/** The bytes of a sealed value, which anybody can read. */
export function sealedBytes(text: unknown): Uint8Array {
  if (typeof text === 'string' && text.length >= SHORTEST_RECORD) return bytesFromHex(text);
  throw new Error('The encrypted data envelope is malformed.');
}

const [OPENING, COMMA, CLOSING] = [...'[,]'].map((sign) => sign.charCodeAt(0)) as [number, number, number];

/** Parses JSON texts as one list, since each call of a parser costs as much as a short text itself. Wipes them. */
function parseList(texts: readonly Uint8Array[]): unknown[] {
  if (texts.length === 0) return [];
  const length = texts.reduce((sum, text) => sum + text.length + 1, 1);
  if (listRoom.length < length) listRoom = new Uint8Array(length + SPARE_ROOM);
  const list = listRoom.subarray(0, length);
  list[0] = OPENING;
  let end = 1;
  for (const text of texts) {
    list.set(text, end);
    text.fill(0);
    end += text.length + 1;
    list[end - 1] = COMMA;
  }
  list[end - 1] = CLOSING;
  try {
    return JSON.parse(decoder.decode(list));
  } finally {
    list.fill(0);
  }
}

/**
 * In memory that has room for the seal. Most of it is never touched, which makes this several times faster than
 * `encode` for a large text.
 */
function jsonBytes(value: unknown): Uint8Array {
  const text = JSON.stringify(value);
  const bytes = new Uint8Array(text.length * 3 + SEAL_BYTES);
  return bytes.subarray(0, new TextEncoder().encodeInto(text, bytes).written);
}

export async function sealJson(dataKey: DataKey, scope: string, value: unknown, purpose: string): Promise<string> {
  const cipher = recordCipher(dataKey, scope);
  try {
    return await cipher.seal(value, purpose);
  } finally {
    cipher.dispose();
  }
}

export async function openJson(dataKey: DataKey, scope: string, text: unknown, purpose: string): Promise<unknown> {
  const cipher = recordCipher(dataKey, scope);
  try {
    return await cipher.open(text, purpose);
  } finally {
    cipher.dispose();
  }
}
