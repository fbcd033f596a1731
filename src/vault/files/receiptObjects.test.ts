/*
 * Follows receipts through both of their forms outside plain entries: one sealed object per
 * content, and references that stand in for the inline Base64 text. The first group seals one body
 * and then opens it with a wrong reference, vault or content, each stopped by a different check.
 * The later tests send stub snapshots through `referenceReceipts` and back, and watch which
 * records stay identical and how often a body is fetched.
 */
import { beforeAll, describe, expect, test, vi } from 'vitest';
import type { InlineReceipt, ReceiptRef, StoredReceipt, VaultSnapshot, Wallet } from '../../ledger/types';
import { bytesToBase64, decodedLength } from '../../platform/base64';
import { createVaultKeys, type VaultKeys } from '../keys';
import {
  hydrateReceipts,
  MAX_RECEIPT_OBJECT_BYTES,
  missingReceipts,
  openReceipt,
  RECEIPT_TAG,
  receiptRefsOf,
  receiptTag,
  referenceReceipts,
  sealReceipt,
  transactionsByReceiptIdentity,
  walletWithReceiptData,
  withReceiptData,
} from './receiptObjects';

const damaged = () => new Error('damaged');
const bodyA = bytesToBase64(new TextEncoder().encode('%PDF-1.7 invoice'));
/**
 * As long as `bodyA`, 16 bytes, so that a size check alone can't tell the two apart.
 */
const bodyB = bytesToBase64(new TextEncoder().encode('%PDF-1.7 another'));

const inline = (id: string, data: string): InlineReceipt => ({
  id,
  name: `${id}.pdf`,
  mimeType: 'application/pdf',
  data,
});

/**
 * Each further argument makes one entry; `undefined` makes an entry without the `receipts` member
 * at all.
 */
function wallet(walletId: string, ...receipts: (readonly StoredReceipt[] | undefined)[]): Wallet {
  const transactions = receipts.map((list, index) => ({ id: `${index}`, ...(list && { receipts: list }) }));
  return { settings: { walletId }, transactions } as unknown as Wallet;
}

function vault(...wallets: [Wallet, ...Wallet[]]): VaultSnapshot {
  return { wallet: wallets[0], wallets, activeWalletId: wallets[0].settings.walletId } as unknown as VaultSnapshot;
}

/**
 * Goes through the real conversion, so the size and digest are those of the receipt's bytes.
 */
async function refOf(receipt: InlineReceipt): Promise<ReceiptRef> {
  const { snapshot } = await referenceReceipts(vault(wallet('w', [receipt])));
  return [...receiptRefsOf(snapshot).values()][0] as ReceiptRef;
}

describe('a sealed receipt', () => {
  let keys: VaultKeys;
  let other: VaultKeys;
  let ref: ReceiptRef;
  let object: Uint8Array;

  beforeAll(async () => {
    keys = await createVaultKeys('violet harbour tractor lemonade');
    other = await createVaultKeys('violet harbour tractor lemonade');
    ref = await refOf(inline('a', bodyA));
    object = await seal(keys, ref.sha256, bodyA);
  });

  const seal = ({ header, dataKey }: VaultKeys, sha256: string, data: string) =>
    sealReceipt(header, dataKey, receiptTag(dataKey, header.vaultId, sha256), data);
  // The default is evaluated at each call, by which time `beforeAll` has set `keys`.
  const open = (bytes: Uint8Array, of: ReceiptRef, { header, dataKey } = keys) =>
    openReceipt(bytes, header, dataKey, of, damaged);

  test('opens as itself', async () => {
    expect(await open(object, ref)).toBe(bodyA);
  });

  test('has a name that tells nothing and differs between vaults', () => {
    const tag = receiptTag(keys.dataKey, keys.header.vaultId, ref.sha256);
    expect(tag).toMatch(RECEIPT_TAG);
    // A digest that was merely cut short would let anyone who has the same document recognise it.
    // The next two lines change the data key and the vault id one at a time, since both go into
    // the name.
    expect(tag).not.toBe(ref.sha256.slice(0, 32));
    expect(receiptTag(other.dataKey, keys.header.vaultId, ref.sha256)).not.toBe(tag);
    expect(receiptTag(keys.dataKey, other.header.vaultId, ref.sha256)).not.toBe(tag);
  });

  test('opens as no other receipt, and in no other vault', async () => {
    // The other digest gives another tag and so another purpose, under which the object doesn't
    // decrypt.
    await expect(open(object, await refOf(inline('b', bodyB)))).rejects.toThrow('damaged');
    // The tag depends on the digest and not on the size, so this one decrypts and fails at the
    // length comparison.
    await expect(open(object, { ...ref, size: ref.size + 1 })).rejects.toThrow('damaged');
    await expect(open(object, ref, other)).rejects.toThrow('damaged');
    // Sealed under the tag of `bodyA` but holding `bodyB`: it decrypts and has the right size, and
    // only the digest of the plaintext gives it away.
    const forged = await seal(keys, ref.sha256, bodyB);
    await expect(open(forged, ref)).rejects.toThrow('damaged');
  });

  test('is refused unread when it is larger than any can be', async () => {
    expect(MAX_RECEIPT_OBJECT_BYTES).toBe(2129976);
    const largest = bytesToBase64(new Uint8Array(2_097_152));
    const largestRef = await refOf(inline('c', largest));
    const sealed = await seal(keys, largestRef.sha256, largest);
    expect(sealed.length).toBeLessThanOrEqual(MAX_RECEIPT_OBJECT_BYTES);
    // Compared outside `toBe`, so that a failure prints `false` and not two texts of 2,796,204
    // characters.
    expect((await open(sealed, largestRef)) === largest).toBe(true);
    await expect(open(new Uint8Array(MAX_RECEIPT_OBJECT_BYTES + 1), ref)).rejects.toThrow('damaged');
  });
});

test('receipts leave the vault as references and come back as they were', async () => {
  const plain = wallet('plain', undefined);
  // Three receipts but two contents, as `a` and `c` share a body. The second wallet has nothing to
  // convert and must come back as the same record.
  const snapshot = vault(wallet('w', [inline('a', bodyA), inline('b', bodyB)], undefined, [inline('c', bodyA)]), plain);
  const { snapshot: referenced, data } = await referenceReceipts(snapshot);
  expect(JSON.stringify(referenced)).not.toContain(bodyA);
  expect([...data.values()]).toEqual([bodyA, bodyB]);
  expect([...missingReceipts(referenced.wallets as Wallet[]).keys()]).toEqual([...data.keys()]);
  // The active wallet has to be the changed record from the list, not a second copy that could
  // drift from it.
  expect(referenced.wallet).toBe(referenced.wallets?.[0]);
  expect(referenced.wallets?.[1]).toBe(plain);
  expect(transactionsByReceiptIdentity(referenced.wallet.transactions)).toEqual(
    transactionsByReceiptIdentity(snapshot.wallet.transactions),
  );

  const fetch = vi.fn(async (ref: ReceiptRef) => data.get(ref.sha256) as string);
  expect(await hydrateReceipts(referenced, fetch, damaged)).toEqual(snapshot);
  // The third reference repeats a digest already asked for, so it is served from the first answer.
  expect(fetch).toHaveBeenCalledTimes(2);
  expect(await withReceiptData(referenced, data)).toEqual(snapshot);
});

test('only receipts whose data is known become inline', async () => {
  const { snapshot, data } = await referenceReceipts(vault(wallet('w', [inline('a', bodyA)], [inline('b', bodyB)])));
  // A map yields its entries in insertion order, so this is the body of `a`.
  const [first] = data;
  const partly = walletWithReceiptData(snapshot.wallet, new Map([first as [string, string]]));
  expect(partly.transactions[0]?.receipts).toEqual([inline('a', bodyA)]);
  expect(partly.transactions[1]).toBe(snapshot.wallet.transactions[1]);
  expect(walletWithReceiptData(snapshot.wallet, new Map())).toBe(snapshot.wallet);
  // The body is known but has 16 bytes, not 1. Such a reference is left as it is, without an
  // error.
  const forged = wallet('w', [{ ...(await refOf(inline('a', bodyA))), size: 1 }]);
  expect(walletWithReceiptData(forged, data)).toBe(forged);
});

test('an invalid list of references is refused, and one that tells another size of the same content', async () => {
  const ref = await refOf(inline('a', bodyA));
  // Each list is valid by itself. The refusal comes from comparing sizes across entries, 16
  // against 1, under one digest.
  const twice = vault(wallet('w', [ref], [{ ...ref, size: 1 }]));
  await expect(hydrateReceipts(twice, async () => bodyA, damaged)).rejects.toThrow('damaged');
  // An id used twice, four receipts in one entry, and an inline receipt where references are
  // expected.
  const lists: StoredReceipt[][] = [
    [ref, ref],
    ['1', '2', '3', '4'].map((id) => ({ ...ref, id })),
    [inline('a', bodyA)],
  ];
  for (const list of lists) {
    await expect(hydrateReceipts(vault(wallet('w', list)), async () => bodyA, damaged)).rejects.toThrow('damaged');
  }
});

// Four characters hold three bytes, less one for each `=` at the end.
test.each([
  ['', 0],
  ['AAAA', 3],
  ['AAA=', 2],
  ['AA==', 1],
])('"%s" holds %i bytes', (text, length) => expect(decodedLength(text)).toBe(length));
