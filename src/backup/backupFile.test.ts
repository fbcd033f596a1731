import { beforeAll, expect, test, vi } from 'vitest';
import { RECEIPTS_IN_CLOUD } from '../ledger/entries/receipts';
import { canonicalSnapshotForWrite, portableBackupSnapshot } from '../ledger/snapshot/canonical';
import { TEST_TIME, testEntry, testWallet } from '../ledger/testing/records';
import { testSnapshot } from '../ledger/testing/TestVault';
import type { InlineReceipt, ReceiptRef } from '../ledger/types';
import { receiptRefsOf, referenceReceipts, sealReceipt } from '../vault/files/receiptObjects';
import { writeSealedFile } from '../vault/files/sealedFile';
import { readArchive, writeArchive } from '../vault/files/zipArchive';
import { createVaultKeys, unlockWithPassphrase, type VaultKeys } from '../vault/keys';
import { BACKUP_PURPOSE, BACKUP_UPDATE_MESSAGE } from './backupFormat';
import { type BackupError, backupReadError } from './backupReadError';
import { ReceiptUnavailableError } from './ReceiptUnavailableError';
import { type ReceiptSource, readBackupFile, unlockBackup } from './readBackup';
import { createBackupFile, createCloudBackupFile } from './writeBackup';

vi.mock('../vault/keys', { spy: true });

const PASSPHRASE = 'violet harbour tractor lemonade';
const DAMAGED = 'This backup is incomplete or damaged.';
const UNSUPPORTED = 'This is not a supported Quonda backup.';
const TOO_LARGE = 'This backup exceeds the supported file size. Choose a smaller backup.';
const LOCKED = expect.stringContaining('Could not unlock this backup.');

const bill: InlineReceipt = { id: 'bill', name: 'Bill', mimeType: 'application/pdf', data: 'JVBERi0xLjQK' };
const wallets = [
  testWallet(
    { walletName: 'Home', cloud: { automaticBackups: false }, lastBackupAt: TEST_TIME },
    {
      transactions: [testEntry({ receipts: [bill] }), testEntry({ id: 'again', receipts: [{ ...bill, id: 'copy' }] })],
    },
  ),
  testWallet(
    { walletId: 'wallet-b', walletName: 'Cash' },
    { transactions: [testEntry({ id: 'b', status: 'projected' })] },
  ),
] as const;
const snapshot = testSnapshot(wallets[1], wallets);

let keys: VaultKeys;
let file: Uint8Array;

beforeAll(async () => {
  keys = await createVaultKeys(PASSPHRASE);
  file = await createBackupFile(keys.header, keys.dataKey, snapshot);
});

const read = (bytes: Uint8Array) => unlockBackup(readBackupFile(bytes), PASSPHRASE, false);
/** What the person is told. */
const refusal = (reading: () => Promise<unknown>) =>
  Promise.resolve()
    .then(reading)
    .then(() => 'opened', backupReadError);

test('a backup opens with either secret and holds everything but what belongs to the device', async () => {
  const expected = portableBackupSnapshot(canonicalSnapshotForWrite(snapshot));
  const reading = readBackupFile(file);
  expect(reading).toMatchObject({ header: keys.header, receipts: 'embedded' });
  for (const [secret, recovery] of [
    [PASSPHRASE, false],
    [keys.recoveryPhrase, true],
  ] as const) {
    const opened = await unlockBackup(reading, secret, recovery);
    expect(opened).toEqual({ dataKey: keys.dataKey, header: keys.header, snapshot: expected });
  }
  const [home, cash] = expected.wallets ?? [];
  expect([home?.settings.cloud, home?.settings.lastBackupAt]).toEqual([{}, undefined]);
  expect(cash?.transactions[0]?.status).toBe('pending_confirmation');
  expect(Buffer.from(file).includes('Lunch')).toBe(false);
});

test('a vault of one wallet has no list', async () => {
  const { snapshot: one } = await read(await createBackupFile(keys.header, keys.dataKey, testSnapshot(wallets[0])));
  expect([one.wallet.settings.walletName, one.wallets]).toEqual(['Home', undefined]);
});

type Entries = Map<string, Uint8Array>;

/** The file with some of its parts changed, and put together again. */
function rebuilt(change: (entries: Entries) => void): Promise<Uint8Array> {
  const entries = readArchive(
    file,
    () => true,
    9,
    () => new Error('no archive'),
  );
  change(entries);
  return writeArchive([...entries]);
}

function withMeta(change: object): Promise<Uint8Array> {
  return rebuilt((entries) => {
    const meta = JSON.parse(new TextDecoder().decode(entries.get('header.json')));
    entries.set('header.json', new TextEncoder().encode(JSON.stringify({ ...meta, ...change })));
  });
}

const withTurnedByte = (part: RegExp) =>
  rebuilt((entries) => {
    const [name, bytes] = [...entries].find(([name]) => part.test(name)) ?? ['', new Uint8Array()];
    entries.set(name, bytes.with(bytes.length >> 1, ~(bytes[bytes.length >> 1] ?? 0)));
  });

const withPayload = (payload: object) =>
  writeSealedFile(
    readBackupFile(file).file.meta as never,
    keys.dataKey,
    BACKUP_PURPOSE,
    Buffer.from(JSON.stringify(payload)),
  );

test.each<[string, () => Uint8Array | Promise<Uint8Array>, string]>([
  ['empty', () => new Uint8Array(), UNSUPPORTED],
  ['a text', () => Buffer.from('date,amount\n'), UNSUPPORTED],
  ['another archive', () => writeArchive([['photo.jpg', new Uint8Array(9)]]), DAMAGED],
  ['one byte too large', () => new Uint8Array(104_857_601), TOO_LARGE],
  ['cut short', () => file.subarray(0, -1), DAMAGED],
  ['damaged in its header', () => withTurnedByte(/^header/), DAMAGED],
  ['damaged in its payload', () => withTurnedByte(/^payload/), DAMAGED],
  ['damaged in a receipt', () => withTurnedByte(/^receipts/), DAMAGED],
  ['without its receipt', () => rebuilt((entries) => entries.delete([...entries.keys()][2] ?? '')), DAMAGED],
  ['with an unknown part', () => rebuilt((entries) => entries.set('notes.txt', new Uint8Array(1))), DAMAGED],
  ['with another header over its payload', () => withMeta({ createdAt: TEST_TIME }), DAMAGED],
  ['of no known date', () => withMeta({ createdAt: 'yesterday' }), DAMAGED],
  ['with receipts nobody knows where', () => withMeta({ receipts: 'none' }), DAMAGED],
  ['with receipts here and in the cloud', () => withMeta({ receipts: 'cloud' }), DAMAGED],
  [
    'with costly keys',
    () => withMeta({ header: { ...keys.header, kdf: { ...keys.header.kdf, iterations: 99 } } }),
    DAMAGED,
  ],
  ['of another vault format', () => withMeta({ header: { format: 'vault' } }), UNSUPPORTED],
  ['of another kind', () => withMeta({ format: 'quonda-sync', version: 10 }), UNSUPPORTED],
  ['of an older version', () => withMeta({ version: 8 }), UNSUPPORTED],
  ['of a version in words', () => withMeta({ version: '9' }), UNSUPPORTED],
  ['of another writer', () => withMeta({ minimumQuondaVersion: '1.2.0' }), UNSUPPORTED],
  ['from a later version', () => withMeta({ version: '10', receipts: 'elsewhere' }), BACKUP_UPDATE_MESSAGE],
  ['for later readers', () => withMeta({ minimumReaderSchema: 10 }), BACKUP_UPDATE_MESSAGE],
  ['without its active wallet', () => withPayload({ ...snapshot, wallet: undefined, activeWalletId: 'gone' }), DAMAGED],
])('a file that is %s gets one clear sentence', async (_, damage, message) => {
  const bytes = await damage();
  expect(await refusal(() => read(bytes))).toEqual(message);
});

test('a file that somebody has made up connects nobody to their cloud', async () => {
  const strange = testWallet({ cloud: { icloud: { account: 'theirs', connectedAt: TEST_TIME } } });
  const made = await withPayload(canonicalSnapshotForWrite({ ...testSnapshot(strange), wallets: undefined }));
  expect((await read(made)).snapshot.wallet.settings.cloud).toEqual({});
});

test.each([
  ['a wrong passphrase', 'violet harbour', false],
  ['no recovery phrase', 'eleven words', true],
])('%s is told as such', async (_, secret, recovery) => {
  expect(await refusal(() => unlockBackup(readBackupFile(file), secret, recovery))).toEqual(LOCKED);
});

test('receipts in the cloud come from there, and a lost connection is no wrong passphrase', async () => {
  const backup = await createCloudBackupFile(keys.header, keys.dataKey, snapshot);
  const [[tag, body] = ['', '']] = backup.receipts;
  expect([backup.receipts.size, backup.refs.size, body]).toEqual([1, 0, bill.data]);
  const unlock = (source?: () => Promise<Uint8Array | undefined>) =>
    unlockBackup(readBackupFile(backup.bytes), PASSPHRASE, false, source);
  const opened = await unlock(() => sealReceipt(keys.header, keys.dataKey, tag, body));
  expect(opened.snapshot.wallets?.[0]?.transactions[0]?.receipts).toEqual([bill]);

  expect(await refusal(() => unlock())).toEqual(expect.stringContaining('A receipt is missing from the cloud.'));
  const lost = new Error('The connection was lost.');
  const failure = await unlock(() => Promise.reject(lost)).catch((error: Error) => error);
  expect([backupReadError(failure), (failure as BackupError).cause]).toEqual([lost.message, lost]);
});

test('a file brings the receipts that only the cloud has, or is not written', async () => {
  const { snapshot: references } = await referenceReceipts(snapshot);
  const cloud = await createCloudBackupFile(keys.header, keys.dataKey, references);
  expect([...cloud.refs.values()]).toEqual([...receiptRefsOf(references).values()]);

  const asked: ReceiptRef[] = [];
  const fetched = await createBackupFile(keys.header, keys.dataKey, references, async (ref) => {
    asked.push(ref);
    return bill.data;
  });
  expect(asked).toHaveLength(1);
  expect((await read(fetched)).snapshot.wallets?.[0]?.transactions[1]?.receipts).toEqual([{ ...bill, id: 'copy' }]);
  const offline = () => Promise.reject(new Error('offline'));
  for (const fetcher of [undefined, offline]) {
    await expect(createBackupFile(keys.header, keys.dataKey, references, fetcher)).rejects.toThrow(RECEIPTS_IN_CLOUD);
  }
});

test('a receipt that no place has any more, or only damaged, stops neither a backup nor its restore', async () => {
  const { snapshot: references } = await referenceReceipts(snapshot);
  const [lost] = receiptRefsOf(references).values();
  const file = await createBackupFile(keys.header, keys.dataKey, references, async () => {
    throw new ReceiptUnavailableError('gone');
  });
  const cloud = await createCloudBackupFile(keys.header, keys.dataKey, references);
  const sources: [Uint8Array, ReceiptSource][] = [
    [file, async () => undefined],
    [cloud.bytes, async () => undefined],
    [cloud.bytes, async () => new Uint8Array(50)],
    [cloud.bytes, () => Promise.reject(new ReceiptUnavailableError('too large'))],
  ];
  for (const [bytes, source] of sources) {
    const opened = await unlockBackup(readBackupFile(bytes), PASSPHRASE, false, source);
    expect(opened.snapshot.wallets?.[0]?.transactions[0]?.receipts).toEqual([{ ...lost, id: 'bill' }]);
  }
});

test('what no vault could take back is not written', async () => {
  const photographed = (walletId: string) => {
    const photos = Array.from({ length: 6 }, (_, index): ReceiptRef => {
      const sha256 = `${walletId}${index}`.padStart(64, '0');
      return { id: `r${index}`, name: 'Photo', mimeType: 'image/jpeg', size: 2_000_000, sha256 };
    });
    const transactions = photos.map((photo) => testEntry({ id: photo.sha256, receipts: [photo] }));
    return testWallet({ walletId }, { transactions });
  };
  const write = (first: string, ...others: string[]) => {
    const active = photographed(first);
    return createCloudBackupFile(
      keys.header,
      keys.dataKey,
      testSnapshot(active, [active, ...others.map(photographed)]),
    );
  };
  await expect(write('a', 'b', 'c', 'd', 'e')).resolves.toBeTruthy();
  await expect(write('a', 'b', 'c', 'd', 'e', 'f')).rejects.toThrow('too large for a recoverable backup');
});

test('a refused backup leaves no key in memory', async () => {
  const damaged = await withTurnedByte(/^receipts/);
  await expect(read(damaged)).rejects.toThrow(DAMAGED);
  const unwrapped = await vi.mocked(unlockWithPassphrase).mock.results.at(-1)?.value;
  expect(unwrapped).toEqual(new Uint8Array(32));
});
