/*
 * Writes and reads the backup of a made-up vault and measures durations, longest freezes and,
 * where `memoryInUse` is given, the most memory. The time limits come from `bareCipher`, which
 * works on the same bytes on the same machine, and the memory limits from the size of the file.
 * One backup has to be written first, because reading, cipher and limits all start from it.
 */
import { readBackupFile, unlockBackup } from '../../src/backup/readBackup';
import { createBackupFile } from '../../src/backup/writeBackup';
import { assertSnapshotAdmissible } from '../../src/ledger/snapshot/canonical';
import { householdWallet } from '../../src/ledger/testing/household';
import { testEntry, testWallet } from '../../src/ledger/testing/records';
import { testSnapshot } from '../../src/ledger/testing/TestVault';
import type { Transaction, VaultSnapshot, Wallet } from '../../src/ledger/types';
import { bytesToBase64 } from '../../src/platform/base64';
import { giveTurn } from '../../src/platform/pacer';
import { createVaultKeys } from '../../src/vault/keys';
import { eachTurnOf, longestFreeze } from '../longestFreeze';
import { mediansInTurns } from '../median';
import type { Measurement } from '../run';

const MB = 1_048_576;
/** What a wallet can hold in all. */
const RECEIPTS_PER_WALLET = 10;

/**
 * Writes and reads the backup of 10,000 entries and 50 MB of receipts. It may take three times as long as the device's
 * AES-GCM over the same bytes in one call, for the format has every receipt digested, too. `memoryInUse` is left out
 * where nobody can tell it.
 */
export async function measureBackupFile(place: string, memoryInUse?: () => number): Promise<Measurement[]> {
  const { dataKey, header, recoveryPhrase } = await createVaultKeys('seven quiet herons cross the bay');
  const snapshot = photographedHousehold();
  assertSnapshotAdmissible(snapshot); // as it is after every unlock
  const write = () => createBackupFile(header, dataKey, snapshot);
  const writingFreeze = await longestFreeze(write);
  // `longestFreeze` gives back only a duration, so the file needs a write of its own.
  const file = await write();
  // With the recovery phrase, because a passphrase is slow on purpose.
  const read = () => unlockBackup(readBackupFile(file), recoveryPhrase, true);
  const readingFreeze = await longestFreeze(read);

  const bare = await bareCipher(file);
  // The names follow the order of the works. A swap would hold a duration against the wrong bare
  // cipher. If the bare seal takes 40 ms, writing may take 120 ms.
  const [seal, bareSeal, open, bareOpen] = await mediansInTurns([write, bare.seal, read, bare.open]);
  const size = file.length / MB;
  const measured = (name: string, value: number, unit: string, limit: number): Measurement => ({
    name: `${name}, ${place}`,
    value,
    unit,
    limit: Math.round(limit),
  });
  return [
    measured(`Writing a backup of ${size.toFixed(0)} MB`, seal, 'ms', 3 * bareSeal),
    measured('Reading it', open, 'ms', 3 * bareOpen),
    measured('Longest freeze while writing', writingFreeze, 'ms', 100),
    measured('Longest freeze while reading', readingFreeze, 'ms', 100),
    ...(memoryInUse
      ? [
          measured('Most memory while writing', (await mostMemory(write, memoryInUse)) / MB, 'MB', 3 * size),
          measured('Most memory while reading', (await mostMemory(read, memoryInUse)) / MB, 'MB', 3 * size),
        ]
      : []),
  ];
}

/**
 * Key and first ciphertext are made once, outside the timed calls, so `seal` and `open` cost
 * little more than the cipher itself.
 */
async function bareCipher(file: Uint8Array) {
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  const algorithm = { name: 'AES-GCM', iv: new Uint8Array(12) };
  const seal = () => crypto.subtle.encrypt(algorithm, key, file as BufferSource);
  const sealed = await seal();
  return { seal, open: () => crypto.subtle.decrypt(algorithm, key, sealed) };
}

/** Beyond what is in use before. */
async function mostMemory(work: () => Promise<unknown>, memoryInUse: () => number): Promise<number> {
  await giveTurn(); // the results of earlier work go only then
  const before = memoryInUse();
  let most = 0;
  // Memory is read only when the work gives up its turn, so a peak within one uninterrupted step
  // goes unnoticed. Starting from 0, the result is never negative.
  await eachTurnOf(work, () => {
    most = Math.max(most, memoryInUse() - before);
  });
  return most;
}

/**
 * Five wallets with ten receipts each: the household, and four small ones because a single wallet
 * cannot hold all fifty. `first` keeps the numbers apart: the household has receipts 0 to 9, the
 * others 10 to 49.
 */
function photographedHousehold(): VaultSnapshot {
  const household = householdWallet({ years: 10, entries: 10_000 });
  // The first ten entries are copied before they get a receipt, so the entries passed in stay
  // unchanged. Later ones are passed on as they are.
  const photographed = (entries: readonly Transaction[], first: number): Transaction[] =>
    entries.map((entry, index) =>
      index < RECEIPTS_PER_WALLET ? { ...entry, receipts: [receipt(first + index)] } : entry,
    );
  const others = [10, 20, 30, 40].map((first): Wallet => {
    const entries = Array.from({ length: RECEIPTS_PER_WALLET }, (_, index) =>
      testEntry({ id: `photo-${first + index}` }),
    );
    return testWallet({ walletId: `wallet-${first}` }, { transactions: photographed(entries, first) });
  });
  const home = { ...household, transactions: photographed(household.transactions, 0) };
  return testSnapshot(home, [...others, home]);
}

function receipt(index: number) {
  const bytes = new Uint8Array(MB);
  // `getRandomValues` refuses more than 65,536 bytes at once, so a receipt takes 16 calls.
  // `subarray` shares the memory of `bytes`, where `slice` would fill a copy.
  for (let offset = 0; offset < MB; offset += 65_536) crypto.getRandomValues(bytes.subarray(offset, offset + 65_536));
  // Has to follow the random fill, which would overwrite these eight bytes at the start.
  bytes.set(new TextEncoder().encode('%PDF-1.7'));
  return { id: `receipt-${index}`, name: 'Receipt', mimeType: 'application/pdf', data: bytesToBase64(bytes) } as const;
}
