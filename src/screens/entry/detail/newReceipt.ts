import {
  MAX_RECEIPT_BYTES,
  MAX_RECEIPTS_PER_ENTRY,
  RECEIPT_ISSUE,
  receiptName,
  receiptType,
  validStoredReceipts,
} from '../../../ledger/entries/receipts';
import type { StoredReceipt } from '../../../ledger/types';
import { text } from '../../../localization/translate';
import { bytesToBase64 } from '../../../platform/base64';
import { secureRandomUUID } from '../../../platform/crypto';
import { errorMessage } from '../../../platform/errorMessage';
import type { PickedFile } from '../../../platform/pickersContract';

/**
 * The receipts of an entry with one more, which the person chooses. Gives nothing when they cancel, or when nobody
 * `wants` it any more. The copy that a picker made is gone in any case.
 */
export async function withNewReceipt(
  receipts: readonly StoredReceipt[],
  pick: () => Promise<PickedFile | undefined>,
  wanted: () => boolean,
): Promise<readonly StoredReceipt[] | undefined> {
  if (receipts.length >= MAX_RECEIPTS_PER_ENTRY) throw new Error(RECEIPT_ISSUE);
  const file = await readable(pick());
  if (!file) return undefined;
  try {
    return wanted() ? [...receipts, await receiptOf(file, receipts)] : undefined;
  } finally {
    await file.release();
  }
}

async function receiptOf(file: PickedFile, others: readonly StoredReceipt[]): Promise<StoredReceipt> {
  if (file.size <= 0 || file.size > MAX_RECEIPT_BYTES) throw new Error(RECEIPT_ISSUE);
  const data = bytesToBase64(await readable(file.bytes()));
  const receipt = { id: secureRandomUUID(), name: receiptName(file.name), mimeType: receiptType(data), data };
  const next: unknown = [...others, receipt];
  if (!validStoredReceipts(next)) throw new Error(RECEIPT_ISSUE);
  return next.at(-1) as StoredReceipt;
}

/** Of what went wrong with a photo that is still in the cloud, a phone tells developers alone. */
async function readable<Content>(reading: Promise<Content>): Promise<Content> {
  try {
    return await reading;
  } catch (reason) {
    const unread = text(
      'This file could not be read. Check that it is still there and fully downloaded, then try again.',
    );
    throw new Error(errorMessage(reason, unread), { cause: reason });
  }
}
