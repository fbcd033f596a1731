import { hmac } from '@noble/hashes/hmac.js';
import { sha256 as sha256Now } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { isReceiptRef, MAX_RECEIPT_BYTES, validReceiptRefs } from '../../ledger/entries/receipts';
import { BACKUP_CONTAINER_ALLOWANCE_BYTES } from '../../ledger/limits';
import type { InlineReceipt, ReceiptRef, StoredReceipt, Transaction, VaultSnapshot, Wallet } from '../../ledger/types';
import { findWallet, snapshotWallets } from '../../ledger/wallets';
import { base64ToBytes, bytesToBase64, decodedLength, writeBase64 } from '../../platform/base64';
import { sha256 } from '../../platform/crypto';
import { createPacer } from '../../platform/pacer';
import { type ErrorFactory, sealedStreamBytes } from '../crypto/sealedStream';
import { vaultSubkey } from '../crypto/subkey';
import type { DataKey, VaultHeader } from '../keys';
import { openSealedFile, readSealedFile, sealedFileLength, writeSealedFile } from './sealedFile';

/** Names a receipt outside the vault. It tells a stranger neither the content nor which entries share it. */
export type ReceiptTag = string;
export const RECEIPT_TAG = /^[0-9a-f]{32}$/;

/** The sealed bytes of the largest receipt, and twice the room for the archive and its header. */
export const MAX_RECEIPT_OBJECT_BYTES = sealedStreamBytes(MAX_RECEIPT_BYTES) + 2 * BACKUP_CONTAINER_ALLOWANCE_BYTES;

const RECEIPT_META = { format: 'quonda-receipt', version: 1, minimumReaderSchema: 9 } as const;

/** Base64 text of receipt bodies by the SHA-256 of their bytes. */
export type ReceiptData = ReadonlyMap<string, string>;

/** What an inline receipt and its reference have in common. */
export interface ReceiptIdentity {
  readonly id: string;
  readonly name: string;
  readonly mimeType: string;
  readonly size: number;
}

// --- One receipt as a sealed object

/** Follows from the data key, the vault and the receipt's bytes alone: one receipt has one object. */
export function receiptTag(dataKey: DataKey, vaultId: string, sha256Text: string): ReceiptTag {
  const key = vaultSubkey(dataKey, vaultId, 'receipt-names');
  const tag = bytesToHex(hmac(sha256Now, key, utf8ToBytes(sha256Text))).slice(0, 32);
  key.fill(0);
  return tag;
}

/** `object` is a place for it, as long as `sealedReceiptLength`. */
export function sealReceipt(
  header: VaultHeader,
  dataKey: DataKey,
  tag: ReceiptTag,
  data: string,
  object?: Uint8Array,
): Promise<Uint8Array> {
  const body = { length: decodedLength(data), writeTo: async (place: Uint8Array) => writeBase64(data, place) };
  return writeSealedFile({ ...RECEIPT_META, header }, dataKey, receiptPurpose(tag), body, [], object);
}

export function sealedReceiptLength(header: VaultHeader, data: string): number {
  return sealedFileLength({ ...RECEIPT_META, header }, decodedLength(data));
}

/** Returns the receipt's bytes as Base64, and only if they are the ones that the reference names. */
export async function openReceipt(
  bytes: Uint8Array,
  header: VaultHeader,
  dataKey: DataKey,
  ref: ReceiptRef,
  damaged: ErrorFactory,
): Promise<string> {
  if (bytes.length > MAX_RECEIPT_OBJECT_BYTES) throw damaged();
  const contents = readSealedFile(bytes, damaged);
  const { format, version, minimumReaderSchema, header: sealedUnder } = contents.meta;
  const ofThisVault =
    format === RECEIPT_META.format &&
    version === RECEIPT_META.version &&
    minimumReaderSchema === RECEIPT_META.minimumReaderSchema &&
    (sealedUnder as VaultHeader | null | undefined)?.vaultId === header.vaultId;
  if (!ofThisVault) throw damaged();
  const purpose = receiptPurpose(receiptTag(dataKey, header.vaultId, ref.sha256));
  const plaintext = await openSealedFile(contents, dataKey, purpose, damaged);
  try {
    if (plaintext.length !== ref.size || (await sha256Hex(plaintext)) !== ref.sha256) throw damaged();
    return bytesToBase64(plaintext);
  } finally {
    plaintext.fill(0);
  }
}

function receiptPurpose(tag: ReceiptTag): string {
  return `receipt-v1:${tag}`;
}

// --- Receipts of a whole vault, inline and as references

/**
 * The reference of each inline receipt seen before, because digests are slow. Keyed by the record, which is never
 * changed in place, so that nothing stays in memory once the vault is locked.
 */
const knownRefs = new WeakMap<InlineReceipt, ReceiptRef>();

/** The snapshot with references only, and the bodies that it held. */
export async function referenceReceipts(
  snapshot: VaultSnapshot,
): Promise<{ snapshot: VaultSnapshot; data: ReceiptData }> {
  const data = new Map<string, string>();
  const pace = createPacer();
  for (const receipt of receiptsOf(snapshotWallets(snapshot))) {
    if (isReceiptRef(receipt)) continue;
    const ref = knownRefs.get(receipt) ?? (await createRef(receipt));
    knownRefs.set(receipt, ref);
    data.set(ref.sha256, receipt.data);
    await pace();
  }
  const toRef = (receipt: StoredReceipt) => (isReceiptRef(receipt) ? receipt : (knownRefs.get(receipt) ?? receipt));
  return { snapshot: mapWallets(snapshot, (wallet) => mapReceipts(wallet, toRef)), data };
}

/**
 * Brings the receipts back into the snapshot. `fetch` returns the Base64 text and is asked once for each content. One
 * for which it has nothing stays a reference.
 */
export async function hydrateReceipts(
  snapshot: VaultSnapshot,
  fetch: (ref: ReceiptRef) => Promise<string | undefined>,
  damaged: ErrorFactory,
): Promise<VaultSnapshot> {
  const data = new Map<string, string>();
  const asked = new Map<string, ReceiptRef>();
  const pace = createPacer(); // one receipt is done in a moment, fifty are not
  for (const { receipts } of snapshotWallets(snapshot).flatMap((wallet) => wallet.transactions)) {
    if (!receipts?.length) continue;
    if (!validReceiptRefs(receipts)) throw damaged();
    for (const ref of receipts) {
      const same = asked.get(ref.sha256);
      if (same && same.size !== ref.size) throw damaged(); // a thousand of them would take more room than they say
      if (same) continue;
      asked.set(ref.sha256, ref);
      const body = await fetch(ref);
      if (body !== undefined) data.set(ref.sha256, body);
      await pace();
    }
  }
  return withReceiptData(snapshot, data);
}

/** Makes each reference inline whose body is in `data`. */
export async function withReceiptData(snapshot: VaultSnapshot, data: ReceiptData): Promise<VaultSnapshot> {
  return mapWallets(snapshot, (wallet) => walletWithReceiptData(wallet, data));
}

export function walletWithReceiptData(wallet: Wallet, data: ReceiptData): Wallet {
  return mapReceipts(wallet, (receipt) => {
    const body = isReceiptRef(receipt) ? data.get(receipt.sha256) : undefined;
    if (!isReceiptRef(receipt) || body === undefined || decodedLength(body) !== receipt.size) return receipt;
    const inline = { id: receipt.id, name: receipt.name, mimeType: receipt.mimeType, data: body };
    knownRefs.set(inline, receipt);
    return inline;
  });
}

/** Every reference in the snapshot, by the SHA-256 of its content. */
export function receiptRefsOf(snapshot: VaultSnapshot): Map<string, ReceiptRef> {
  return missingReceipts(snapshotWallets(snapshot));
}

/** The receipts whose bytes are not in the vault, by the SHA-256 of their content. */
export function missingReceipts(wallets: readonly Wallet[]): Map<string, ReceiptRef> {
  const refs = new Map<string, ReceiptRef>();
  for (const receipt of receiptsOf(wallets)) {
    if (isReceiptRef(receipt)) refs.set(receipt.sha256, receipt);
  }
  return refs;
}

export function receiptIdentity(receipt: StoredReceipt): ReceiptIdentity {
  const { id, name, mimeType } = receipt;
  return { id, name, mimeType, size: isReceiptRef(receipt) ? receipt.size : decodedLength(receipt.data) };
}

/** An entry as it compares equal whether its receipts are inline or references. */
export type IdentifiedTransaction = Omit<Transaction, 'receipts'> & { readonly receipts?: readonly ReceiptIdentity[] };

export function transactionsByReceiptIdentity(transactions: readonly Transaction[]): readonly IdentifiedTransaction[] {
  return transactions.map((transaction) =>
    transaction.receipts?.length
      ? { ...transaction, receipts: transaction.receipts.map(receiptIdentity) }
      : (transaction as IdentifiedTransaction),
  );
}

export async function sha256Hex(bytes: Uint8Array): Promise<string> {
  return bytesToHex(await sha256(bytes));
}

async function createRef({ id, name, mimeType, data }: InlineReceipt): Promise<ReceiptRef> {
  const bytes = base64ToBytes(data);
  try {
    return { id, name, mimeType, size: decodedLength(data), sha256: await sha256Hex(bytes) };
  } finally {
    bytes.fill(0);
  }
}

function* receiptsOf(wallets: readonly Wallet[]): Generator<StoredReceipt> {
  for (const { transactions } of wallets) {
    for (const { receipts } of transactions) if (receipts) yield* receipts;
  }
}

/** Changes every wallet, and takes the active copy from the changed list. */
function mapWallets(snapshot: VaultSnapshot, change: (wallet: Wallet) => Wallet): VaultSnapshot {
  if (!snapshot.wallets) return { ...snapshot, wallet: change(snapshot.wallet) };
  const wallets = snapshot.wallets.map(change);
  const active = findWallet(wallets, snapshot.wallet?.settings.walletId);
  return active ? { ...snapshot, wallet: active, wallets } : { ...snapshot, wallets };
}

/** Entries without a changed receipt, and a wallet without a changed entry, stay the same records. */
function mapReceipts(wallet: Wallet, change: (receipt: StoredReceipt) => StoredReceipt): Wallet {
  let changed = false;
  const transactions = wallet.transactions.map((transaction) => {
    const receipts = transaction.receipts?.map(change);
    if (!receipts || receipts.every((receipt, index) => receipt === transaction.receipts?.[index])) return transaction;
    changed = true;
    return { ...transaction, receipts };
  });
  return changed ? { ...wallet, transactions } : wallet;
}
