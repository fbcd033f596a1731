/**
 * A digest of everything that a backup would hold. Two that are equal tell that nothing changed in between, without
 * any backup being read.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { sortedBy } from '../../ledger/entryOrder';
import { definedFields, omit } from '../../ledger/fields';
import { normalizeProfile } from '../../ledger/snapshot/consistency';
import type { Transaction, VaultProfile, Wallet } from '../../ledger/types';
import { createSha256 } from '../../platform/crypto';
import { createPacer } from '../../platform/pacer';
import { exactJson } from '../../vault/canonicalJson';
import { transactionsByReceiptIdentity } from '../../vault/files/receiptObjects';
import type { VaultHeader } from '../../vault/keys';
import { sortedInTurns } from './sortedInTurns';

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

/** Works in the turns that `pace` gives, because it covers the whole vault and is wanted after every change. */
export async function backupBasis(
  header: VaultHeader,
  profile: VaultProfile,
  wallets: readonly Wallet[],
  pace = createPacer(),
): Promise<string> {
  const sorted: Wallet[] = [];
  for (const wallet of sortedBy(wallets, ({ settings }) => settings.walletId)) {
    sorted.push({
      ...wallet, // a phone gives back its records in another order than they were saved in
      transactions: await sortedInTurns(wallet.transactions, ({ id }) => id, pace),
      recurringEntries: sortedBy(wallet.recurringEntries, ({ id }) => id),
      tombstones: await sortedInTurns(wallet.tombstones, ({ entityId }) => entityId, pace),
    });
  }
  const encoder = new TextEncoder();
  const hash = createSha256();
  let text = '';
  for (const piece of basisText(header, profile, sorted)) {
    text += piece;
    if (text.length < PART_LENGTH) continue;
    hash.update(encoder.encode(text));
    text = '';
    await pace();
  }
  hash.update(encoder.encode(text));
  return bytesToHex(await hash.digest());
}

const PART_LENGTH = 65_536;

/** Canonical JSON of sorted wallets, piece by piece. Members are sorted by code units, too. */
function* basisText(header: VaultHeader, profile: VaultProfile, wallets: readonly Wallet[]): Generator<string> {
  yield `["quonda-backup-coverage-v1",${exactJson(header)},${exactJson(normalizeProfile(profile))},[`;
  for (const [index, wallet] of wallets.entries()) {
    if (index > 0) yield ',';
    yield* walletText(wallet);
  }
  yield ']]';
}

function* walletText(wallet: Wallet): Generator<string> {
  const settings = omit(wallet.settings, VOLATILE_SETTINGS);
  const members: readonly [string, unknown][] = Object.entries(definedFields({ ...wallet, settings }));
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
