/**
 * A digest of everything that a backup would hold. Two that are equal tell that nothing changed in between, without
 * any backup being read.
 */
import { definedFields, omit } from '../../ledger/fields';
import { normalizeProfile } from '../../ledger/snapshot/consistency';
import type { Transaction, VaultProfile, Wallet } from '../../ledger/types';
import { sha256 } from '../../platform/crypto';
import { joinedBytes } from '../../platform/joinedBytes';
import { createPacer } from '../../platform/pacer';
import { exactJson } from '../../vault/canonicalJson';
import { dataKeyHex } from '../../vault/crypto/hex';
import { transactionsByReceiptIdentity } from '../../vault/files/receiptObjects';
import type { VaultHeader } from '../../vault/keys';

/** They say nothing about what a backup holds. */
const VOLATILE_SETTINGS = [
  'backupCoverage',
  'lastBackupAt',
  'transactionsAtLastBackup',
  'transactionsAtLastReminder',
  'transactionReminderSequence',
  'backupReminderNotificationId',
  'backupOnChanges',
  'backupChangesDismissedBasis',
  'cloud',
  'biometricEnabled',
  'updatedAt',
] as const;

/**
 * Works in turns, because it covers the whole vault and is wanted after every change. Rejects once the signal has
 * aborted.
 */
export async function backupBasis(
  header: VaultHeader,
  profile: VaultProfile,
  wallets: readonly Wallet[],
  signal?: AbortSignal,
): Promise<string> {
  const encoder = new TextEncoder();
  const parts: Uint8Array[] = [];
  const pace = createPacer();
  let text = '';
  for (const piece of basisText(header, profile, wallets)) {
    text += piece;
    if (text.length < PART_LENGTH) continue;
    parts.push(encoder.encode(text));
    text = '';
    await pace();
    if (signal?.aborted) throw signal.reason;
  }
  return dataKeyHex(await sha256(joinedBytes([...parts, encoder.encode(text)])));
}

const PART_LENGTH = 65_536;

/** Canonical JSON, piece by piece: members and records are sorted by code units. */
function* basisText(header: VaultHeader, profile: VaultProfile, wallets: readonly Wallet[]): Generator<string> {
  yield `["quonda-backup-coverage-v1",${exactJson(header)},${exactJson(normalizeProfile(profile))},[`;
  for (const [index, wallet] of sortedBy(wallets, ({ settings }) => settings.walletId).entries()) {
    if (index > 0) yield ',';
    yield* walletText(wallet);
  }
  yield ']]';
}

function* walletText(wallet: Wallet): Generator<string> {
  const settings = omit(wallet.settings, VOLATILE_SETTINGS);
  const transactions = sortedBy(wallet.transactions, ({ id }) => id);
  const members: readonly [string, unknown][] = Object.entries(definedFields({ ...wallet, settings, transactions }));
  let separator = '{';
  for (const [name, value] of sortedBy(members, ([name]) => name)) {
    yield `${separator}${JSON.stringify(name)}:`;
    separator = ',';
    if (Array.isArray(value)) yield* listText(value);
    else yield exactJson(value);
  }
  yield '}';
}

function* listText(records: readonly object[]): Generator<string> {
  yield '[';
  for (const [index, record] of records.entries()) {
    if (index > 0) yield ',';
    yield recordText(record);
  }
  yield ']';
}

/** The text of each record, since the next change leaves nearly all of them as they are. */
const recordTexts = new WeakMap<object, string>();

function recordText(record: object): string {
  const known = recordTexts.get(record);
  if (known !== undefined) return known;
  const [identified] = 'receipts' in record ? transactionsByReceiptIdentity([record as Transaction]) : [record];
  const text = exactJson(identified);
  recordTexts.set(record, text);
  return text;
}

function sortedBy<T>(list: readonly T[], textOf: (item: T) => string): readonly T[] {
  return [...list].sort((a, b) => (textOf(a) < textOf(b) ? -1 : textOf(a) > textOf(b) ? 1 : 0));
}
