import { asyncProperty, assert as holdsFor } from 'fast-check';
import { beforeEach, expect, test, vi } from 'vitest';
import { anyWallets } from '../../ledger/testing/generatedWallets';
import { TEST_TIME, testEntry, testWallet } from '../../ledger/testing/records';
import { testSnapshot } from '../../ledger/testing/TestVault';
import type { Wallet } from '../../ledger/types';
import { openDatabase } from '../../platform/database';
import type { SqlDatabase } from '../../platform/databaseContract';
import { errorMessage } from '../../platform/errorMessage';
import { loadRelationalSnapshot } from './readLedger';
import { prepareSchema } from './schema';
import { writeLedger } from './writeLedger';

let connection: SqlDatabase;
let count = 0;

beforeEach(async () => {
  count += 1;
  connection = await openDatabase(`ledger-${count}.db`);
  await connection.exec('PRAGMA foreign_keys = ON');
  await prepareSchema(connection);
});

const write = (...wallets: readonly [Wallet, ...Wallet[]]) =>
  writeLedger(connection, testSnapshot(wallets[0], wallets));

test('an expense abroad is two postings that balance in the wallet’s currency', async () => {
  const entry = testEntry({
    originalAmount: 500,
    originalCurrency: 'USD',
    amount: 600,
    rateText: '1.2',
    exchangeRate: 1.2,
  });
  const wallet = testWallet({}, { transactions: [entry], openingBalance: 900 });
  await write(wallet);
  const categoryId = wallet.settings.categoryIdentities?.find(({ name }) => name === 'Eating out')?.id;
  const postings = await connection.all(
    `SELECT account_id, amount_minor, currency, base_amount_minor, rate_numerator || '/' || rate_denominator AS rate
      FROM postings ORDER BY id`,
  );
  expect(postings.map((row) => Object.values(row as object))).toEqual([
    ['wallet-a:asset:primary', -500, 'USD', -600, '6/5'],
    [`wallet-a:expense:${categoryId}`, 600, 'EUR', 600, '1/1'],
    ['wallet-a:asset:primary', 900, 'EUR', 900, '1/1'],
    ['wallet-a:system:equity:opening', -900, 'EUR', -900, '1/1'],
  ]);
});

test('the postings of every entry balance, whatever people enter', async () => {
  const balance = asyncProperty(anyWallets, async (wallets) => {
    await write(...(wallets as [Wallet, ...Wallet[]]));
    const sums = await connection.all<{ sum: number; sides: number }>(
      'SELECT SUM(base_amount_minor) AS sum, COUNT(*) AS sides FROM postings GROUP BY entry_id',
    );
    expect(sums.length).toBeGreaterThanOrEqual(wallets.flatMap(({ transactions }) => transactions).length);
    expect(sums.filter(({ sum, sides }) => sum !== 0 || sides < 2)).toEqual([]);
  });
  await holdsFor(balance, { numRuns: 50 });
});

test('a wallet that leaves takes all its rows along, and can come back', async () => {
  const wallet = testWallet({ walletId: 'wallet-b' }, { transactions: [testEntry()], openingBalance: 5 });
  await write(testWallet(), wallet);
  await write(testWallet());
  const tables = ['entries', 'postings', 'entry_rate_details', 'ledger_accounts', 'wallet_documents', 'app_metadata'];
  for (const table of tables) {
    expect(JSON.stringify(await connection.all(`SELECT * FROM ${table}`)), table).not.toMatch(/wallet-b|entry-a/);
  }
  await write(testWallet(), { ...wallet, transactions: [testEntry({ id: 'entry-b' })] });
  const back = (await loadRelationalSnapshot(connection))?.wallets?.[1];
  expect(back?.transactions.map(({ id }) => id)).toEqual(['entry-b']);
  expect(back?.tombstones).toEqual([]);
});

test('the store keeps a record of what left a wallet, above every earlier revision', async () => {
  await write(testWallet({}, { transactions: [testEntry({ revision: 4 }), testEntry({ id: 'entry-b' })] }));
  const own = { walletId: 'wallet-a', entityType: 'entry', entityId: 'entry-b', deletedAt: TEST_TIME } as const;
  await write(testWallet({}, { tombstones: [{ ...own, revision: 9, deviceId: 'elsewhere' }] }));
  const deletions = await connection.all('SELECT entity_id, revision, device_id FROM tombstones ORDER BY entity_id');
  expect(deletions).toEqual([
    { entity_id: 'entry-a', revision: 5, device_id: 'vault' },
    { entity_id: 'entry-b', revision: 9, device_id: 'vault' },
  ]);
});

test('an entry that changes its wallet stays', async () => {
  const empty = testWallet();
  const other = testWallet({ walletId: 'wallet-b' });
  await write(empty, { ...other, transactions: [testEntry()] });
  await write({ ...empty, transactions: [testEntry()] }, other);
  const wallets = (await loadRelationalSnapshot(connection))?.wallets;
  expect(wallets?.map(({ transactions }) => transactions.length)).toEqual([1, 0]);
});

test('a save that fails changes nothing, and the next one writes all that it had begun', async () => {
  await write(testWallet());
  const first = testEntry({ occurrenceKey: 'rule:2025-03-10' });
  const clashing = testWallet({}, { transactions: [first, { ...first, id: 'entry-b' }] });
  const failure = await write(clashing).catch((error: unknown) => error);
  expect(failure).toMatchObject({ message: expect.stringMatching(/^Could not persist the movement record: ./) });
  expect(errorMessage(failure, 'what people read')).toBe('what people read');
  expect(await connection.all('SELECT id FROM entries')).toEqual([]);
  await write(testWallet({}, { transactions: [first] }));
  expect((await loadRelationalSnapshot(connection))?.wallet.transactions).toHaveLength(1);
});

test('the receipts of a whole wallet never stand in one statement', async () => {
  const run = vi.spyOn(connection, 'run');
  const data = 'JVBERi0xLjQK'.repeat(30_000);
  const receipts = [{ id: 'r', name: 'Bill', mimeType: 'application/pdf', data }] as const;
  await write(testWallet({}, { transactions: ['a', 'b', 'c', 'd'].map((id) => testEntry({ id, receipts })) }));
  const longest = Math.max(...run.mock.calls.map(([, params]) => String(params?.[0]).length));
  expect(longest).toBeGreaterThan(data.length);
  expect(longest).toBeLessThan(2 * data.length);
});

test('two wallets, or two entries anywhere, do not share an id', async () => {
  await expect(write(testWallet(), testWallet())).rejects.toThrow('Duplicate wallet identity.');
  const entries = { transactions: [testEntry()] };
  await expect(write(testWallet({}, entries), testWallet({ walletId: 'wallet-b' }, entries))).rejects.toThrow(
    'Duplicate record identity.',
  );
});
