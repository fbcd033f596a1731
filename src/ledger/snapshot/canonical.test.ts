import { expect, test } from 'vitest';
import { MAX_PORTABLE_PAYLOAD_BYTES } from '../limits';
import { makeRateOrigin } from '../rates/rateOrigins';
import { TEST_TIME, testEntry, testRule, testWallet } from '../testing/records';
import { testSnapshot } from '../testing/TestVault';
import type { RateUse, StoredReceipt, Transaction, VaultSnapshot, Wallet, WalletSettings } from '../types';
import {
  assertAllStayOpenable,
  assertCanonicalSnapshot,
  assertSnapshotAdmissible,
  canonicalSnapshotForWrite,
  isCanonicalWrite,
  minimumFinancialReader,
  portableBackupSnapshot,
  portablePayloadBytes,
  restoredPayloadBytes,
} from './canonical';

const foreign: Partial<Transaction> = { originalCurrency: 'USD', exchangeRate: 0.5, exchangeRateSource: 'manual' };
const older = (entry: Transaction) => {
  const { rateText: _, baseMinorDigits: __, originalMinorDigits: ___, ...rest } = entry;
  return rest;
};

test('the written form is complete, and its parts that already were stay the same records', () => {
  const transactions = [
    older(testEntry({ ...foreign, status: 'projected' })),
    older(testEntry({ id: 'b' })),
    testEntry({ id: 'c' }),
  ];
  const active: Wallet = { ...testWallet(), transactions };
  const other = canonicalSnapshotForWrite(testSnapshot(testWallet({ walletId: 'b' }))).wallet;
  const profile = { ...testSnapshot(active).profile, email: 'x' };
  const canonical = canonicalSnapshotForWrite({ ...testSnapshot(active, [other, active]), profile });
  expect(canonical.wallet).toBe(canonical.wallets?.[1]);
  expect(canonical.wallets?.[0]).toBe(other);
  expect(canonical.profile).not.toHaveProperty('email');
  expect(canonical.wallet.transactions[0]).toMatchObject({
    status: 'pending_confirmation',
    rateText: '0.5',
    baseMinorDigits: 2,
    rateUse: { origin: { kind: 'manual' }, retrieval: 'saved-entry' },
    categoryId: expect.stringMatching(/^cat-/),
  });
  const again = canonicalSnapshotForWrite(canonical);
  expect(again.wallet).toBe(canonical.wallet);
  expect([isCanonicalWrite(again), isCanonicalWrite(again, 'refs'), isCanonicalWrite({ ...again })]).toEqual([
    true,
    false,
    false,
  ]);
});

test.each<[string, (wallet: Wallet) => Wallet, string]>([
  [
    'its precision',
    (wallet) => ({
      ...wallet,
      openingBalance: 0.5,
      settings: { ...wallet.settings, currencyPrecision: undefined as never },
    }),
    'Review the amounts in this older backup before importing.',
  ],
  [
    'its digits',
    (wallet) => ({ ...wallet, transactions: [older(testEntry())] }),
    'This backup needs the complete amount settings.',
  ],
  [
    'the history of a rate',
    (wallet) => ({ ...wallet, transactions: [testEntry({ ...foreign, rateText: '0.5' })] }),
    'This backup needs the complete rate history.',
  ],
  [
    'its category ids',
    (wallet) => ({ ...wallet, settings: { ...wallet.settings, categoryIdentities: undefined } }),
    'This backup needs the complete category references.',
  ],
])('a backup that lacks %s is not in the written form', (_, damage, message) => {
  expect(() => assertCanonicalSnapshot(testSnapshot(damage(testWallet())))).toThrow(message);
});

const device: Partial<WalletSettings> = {
  cloud: { icloud: { account: 'a', connectedAt: TEST_TIME } },
  biometricEnabled: true,
  backupOnChanges: true,
  lastBackupAt: TEST_TIME,
  transactionsAtLastBackup: 3,
  autoLockSeconds: 60,
};

test('a backup leaves out what belongs to the device', () => {
  const wallet = testWallet(device);
  const portable = portableBackupSnapshot(testSnapshot(wallet)).wallet.settings;
  expect(portable.cloud).toEqual({});
  expect(portable).toMatchObject({
    biometricEnabled: false,
    transactionsAtLastBackup: 0,
    autoLockSeconds: 60,
  });
  expect(Object.keys(portable)).not.toContain('backupOnChanges');
  expect(portableBackupSnapshot(testSnapshot(wallet))).not.toHaveProperty('wallets');
  const two = [wallet, testWallet({ walletId: 'b' })] as const;
  expect(portableBackupSnapshot(testSnapshot(wallet, two)).wallets).toHaveLength(2);
});

test('a wallet that came without a list of deletions has an empty one', () => {
  const { tombstones: _, ...older } = testWallet();
  expect(portableBackupSnapshot(testSnapshot(older as Wallet)).wallet.tombstones).toEqual([]);
});

const jsonBytes = (value: unknown) => new TextEncoder().encode(JSON.stringify(value)).length;

test('the size is that of the backup’s text, also after entries came and went', () => {
  const entries = ['Café', 'طعام', '🍜\n"soup"', 'plain'].map((title, index) =>
    testEntry({ id: String(index), title }),
  );
  const sizeIsExact = (snapshot: VaultSnapshot) =>
    expect(portablePayloadBytes(snapshot)).toBe(jsonBytes(portableBackupSnapshot(snapshot)));
  const wallet = testWallet(device, { transactions: entries, recurringEntries: [testRule()] });
  sizeIsExact(testSnapshot(wallet));
  sizeIsExact(testSnapshot({ ...wallet, transactions: [testEntry({ id: 'new' }), ...wallet.transactions.slice(2)] }));
  sizeIsExact(
    testSnapshot({ ...wallet, transactions: [] }, [{ ...wallet, transactions: [] }, testWallet({ walletId: 'b' })]),
  );
});

test('a receipt that the cloud holds is measured as the text that a restore makes of it', () => {
  const bill = { id: 'bill', name: 'Café', mimeType: 'application/pdf' } as const;
  const vault = (receipt: StoredReceipt) => {
    const wallet = testWallet({}, { transactions: [testEntry(), testEntry({ id: 'b', receipts: [receipt] })] });
    return testSnapshot(wallet, [wallet, testWallet({ walletId: 'b' })]);
  };
  const inline = vault({ ...bill, data: 'JVBERi0xLjQK' });
  expect(restoredPayloadBytes(vault({ ...bill, size: 9, sha256: 'a'.repeat(64) }))).toBe(portablePayloadBytes(inline));
});

test('a vault that one backup could no longer carry is refused, to the byte', () => {
  // No rule looks at this setting, so it fills a vault in no time.
  const vault = (bytes: number) => testSnapshot(testWallet({ quickStartDismissed: 'm'.repeat(bytes) as never }));
  const room = MAX_PORTABLE_PAYLOAD_BYTES - portablePayloadBytes(vault(0));
  expect(() => assertSnapshotAdmissible(vault(room))).not.toThrow();
  expect(() => assertSnapshotAdmissible(vault(room + 1))).toThrow('The vault is too large for a recoverable backup.');
}, 30_000);

test('no change locks the largest wallet away, and where one already has, the others go on', () => {
  const filled = (walletId: string, share: number) =>
    testWallet({ walletId, quickStartDismissed: 'm'.repeat(share * MAX_PORTABLE_PAYLOAD_BYTES) as never });
  const [home, trip, longTrip] = [filled('home', 0.6), filled('trip', 0), filled('trip', 0.1)] as const;
  expect(() => assertAllStayOpenable([home], [home, trip])).toThrow('The vault is too large for a recoverable backup.');
  expect(() => assertAllStayOpenable([home, trip], [home, longTrip])).not.toThrow();
  expect(() => assertAllStayOpenable([home], [home])).not.toThrow();
}, 30_000);

const monthly = {
  provider: 'inforeuro-via-frankfurter-v2',
} as const;
const monthlyUse = { origin: { ...makeRateOrigin('USD', 'EUR', 2, 'manual'), quote: monthly } } as unknown as RateUse;

test.each<[number, Partial<Wallet>]>([
  [3, { recurringEntries: [testRule(), testRule({ frequency: 'weekly' })] }],
  [4, { recurringEntries: [testRule({ frequency: 'daily' })] }],
  [5, { transactions: [testEntry({ rateUse: monthlyUse })], recurringEntries: [testRule({ frequency: 'daily' })] }],
  [5, { transactions: [testEntry({ receipts: [{ id: 'r' } as never] })] }],
  [6, { transactions: [testEntry({ splits: [{ category: 'a', originalAmount: 1, amount: 1 }] })] }],
])('reader %i understands the vault', (reader, records) => {
  expect(minimumFinancialReader(testSnapshot({ ...testWallet(), ...records }))).toBe(reader);
});
