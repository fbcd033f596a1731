import { expect, test } from 'vitest';
import { testEntry, testRule, testWallet } from '../testing/records';
import { testSnapshot } from '../testing/TestVault';
import type { InlineReceipt, VaultSnapshot, Wallet, WalletSettings } from '../types';
import { validateSnapshot } from './validate';

const pdf: InlineReceipt = { id: 'r', name: 'Bill', mimeType: 'application/pdf', data: 'JVBERi0x' };
const budget = { id: 'b', category: 'Bills', limit: 1, currency: 'EUR', period: 'monthly' } as const;

/** A wallet with one of everything. */
const wallet = testWallet(
  {},
  { transactions: [testEntry({ receipts: [pdf] })], recurringEntries: [testRule()], budgets: [budget] },
);
const changed = (fields: object): Wallet => ({ ...wallet, ...fields });
const withSettings = (fields: { [Field in keyof WalletSettings]?: unknown }) =>
  changed({ settings: { ...wallet.settings, ...fields } });
const inOtherWallet = (fields: object = {}) =>
  testWallet({ walletId: 'wallet-b' }, { transactions: [testEntry({ id: 'other' })], ...fields });
const issueOf = (snapshot: unknown, purpose?: 'refs') => {
  try {
    return validateSnapshot(snapshot, purpose);
  } catch (error) {
    return (error as Error).message;
  }
};

test('a whole vault passes, listed or alone', () => {
  expect(issueOf(testSnapshot(wallet, [wallet, inOtherWallet()]))).toBeUndefined();
  const { profile, savedAt } = testSnapshot(wallet);
  expect(issueOf({ profile, savedAt, wallet: withSettings({ walletId: undefined }) })).toBeUndefined();
  const { settings } = wallet;
  const older = { ...settings, formattingScope: undefined, language: undefined, financialRevision: undefined };
  expect(issueOf(testSnapshot(changed({ settings: older, tombstones: undefined })))).toBeUndefined();
  const colors = { income: {}, expense: { Bills: '#abc', Fees: 'ABCDEF', Old: '#12345678' } };
  expect(issueOf(testSnapshot(changed({ categoryColors: colors })))).toBeUndefined();
});

const damaged = 'The backup is incomplete or damaged.';
const invalidWallet = 'The backup contains an invalid wallet.';
const snapshot = testSnapshot(wallet);

test.each<[string, unknown, string]>([
  ['nothing', null, damaged],
  ['a list', [], damaged],
  ['another provider', { ...snapshot, profile: { ...snapshot.profile, provider: 'cloud' } }, damaged],
  ['no time', { ...snapshot, savedAt: undefined }, damaged],
  ['a wallet of no shape', { ...snapshot, wallet: { settings: null }, wallets: undefined }, invalidWallet],
  ['an empty list', { ...snapshot, wallets: [] }, 'The backup has no wallets.'],
  ['null for a list', { ...snapshot, wallets: null }, 'The backup has no wallets.'],
  ['no wallet in the list', { ...snapshot, wallets: [wallet, null] }, invalidWallet],
  [
    'the same wallet twice',
    { ...snapshot, wallets: [wallet, wallet] },
    'The backup contains duplicate wallet identities.',
  ],
  [
    'a listed wallet without id',
    { ...snapshot, wallets: [wallet, withSettings({ walletId: undefined })] },
    invalidWallet,
  ],
  [
    'another active wallet',
    { ...snapshot, activeWalletId: 'x' },
    'The backup has an inconsistent active wallet identity. Export a fresh backup from the source device.',
  ],
  [
    'other active contents',
    { ...snapshot, wallet: changed({ openingBalance: 1 }) },
    'The backup has inconsistent active wallet contents. Export a fresh backup from the source device.',
  ],
  [
    'an entry in two wallets',
    testSnapshot(wallet, [wallet, inOtherWallet({ transactions: [testEntry()] })]),
    'The backup has too many records or identities shared across wallets.',
  ],
  [
    'a schedule in two wallets',
    testSnapshot(wallet, [wallet, inOtherWallet({ recurringEntries: [testRule()] })]),
    'The backup has too many records or identities shared across wallets.',
  ],
])('refuses a snapshot with %s', (_, value, message) => {
  expect(issueOf(value)).toBe(message);
});

const transaction = 'The backup contains an invalid or duplicate transaction.';
const schedule = 'The backup contains an invalid or duplicate recurring entry.';
const categories = 'The backup contains invalid categories or colors.';
const settings = 'The backup contains invalid wallet settings.';
const rates = 'The backup contains invalid saved exchange rates.';
const rate = { rate: 0.5, rateText: '0.5', timestamp: '2025-01-01T00:00:00Z' };
const receipts = (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    ...pdf,
    id: String(index),
    data: `JVBERi0x${'A'.repeat(2_796_192)}`,
  }));

test.each<[string, Wallet, string]>([
  ['a locale of no kind', withSettings({ locale: 'not a locale' }), invalidWallet],
  ['entries that are none', changed({ transactions: [null] }), invalidWallet],
  ['a fraction of a cent', changed({ openingBalance: 0.5 }), invalidWallet],
  [
    'an invalid goal',
    withSettings({ savingsGoals: [{}] }),
    'The saved savings goals are invalid. No changes were saved.',
  ],
  ['an invalid debt', withSettings({ debts: {} }), 'The saved debts are invalid. No changes were saved.'],
  ['an invalid saved rate', withSettings({ ratePolicies: [{}] }), 'Invalid saved exchange-rate choices.'],
  [
    'an invalid balance check',
    withSettings({ lastReconciliation: { date: '2025-02-30' } }),
    'The backup contains an invalid balance check.',
  ],
  ['an entry twice', changed({ transactions: [testEntry(), testEntry()] }), transaction],
  ['an entry in another currency', changed({ transactions: [testEntry({ baseCurrency: 'USD' })] }), transaction],
  [
    'too many receipts',
    changed({ transactions: ['a', 'b', 'c'].map((id) => testEntry({ id, receipts: receipts(id === 'c' ? 1 : 3) })) }),
    'Receipt storage is full for this wallet. Remove an attachment before adding more.',
  ],
  [
    'a schedule that ends before it starts',
    changed({ recurringEntries: [testRule({ endDate: '2025-01-30' })] }),
    schedule,
  ],
  [
    'two prices from one day',
    changed({
      recurringEntries: [
        testRule({
          priceChanges: [testRule(), testRule()].map((price) => ({ ...price, effectiveDate: '2025-02-01' })),
        }),
      ],
    }),
    schedule,
  ],
  [
    'an interval that no step has',
    changed({ recurringEntries: [testRule({ interval: { unit: 'day', count: 1 } })] }),
    schedule,
  ],
  [
    'a budget in another currency',
    changed({ budgets: [{ ...budget, currency: 'USD' }] }),
    'The backup contains an invalid budget.',
  ],
  ['a category twice', changed({ categories: { income: [], expense: ['Fees', 'Fees'] } }), categories],
  ['a colour of four digits', changed({ categoryColors: { income: {}, expense: { Fees: '#abcd' } } }), categories],
  [
    'an unknown deletion',
    changed({ tombstones: [{ entityType: 'budget' }] }),
    'The backup contains invalid deletion records.',
  ],
  ['a rate between three currencies', withSettings({ cachedRates: { 'EUR/USD/GBP': rate } }), rates],
  ['a rate that is not its text', withSettings({ cachedRates: { 'USD/EUR': { ...rate, rateText: '0.50' } } }), rates],
  ['a lock after half a minute', withSettings({ autoLockSeconds: 30 }), settings],
  ['no word on biometrics', withSettings({ biometricEnabled: undefined }), settings],
  [
    'a built-in name that is not listed',
    withSettings({ builtInCategories: { income: [], expense: ['Rent'] } }),
    settings,
  ],
  [
    'other digits than its entries',
    withSettings({ currencyPrecision: { version: 1, origin: 'standard', overrides: { EUR: 3 } } }),
    'The saved decimal settings disagree with these records. No amounts were changed.',
  ],
  [
    'totals beyond any amount',
    changed({ openingBalance: -Number.MAX_SAFE_INTEGER }),
    'This wallet’s totals exceed the supported amount range. Reduce the amount or import these records into separate wallets. No changes were saved.',
  ],
])('refuses a wallet with %s', (_, value, message) => {
  expect(issueOf(testSnapshot(value as Wallet))).toBe(message);
});

test('backups carry receipts as references, so a wallet that passed as data is judged again', () => {
  expect(issueOf(snapshot)).toBeUndefined();
  expect(issueOf(snapshot, 'refs')).toBe(transaction);
  const reference = { id: 'r', name: 'Bill', mimeType: 'application/pdf', sha256: 'a'.repeat(64), size: 6 } as const;
  const portable: VaultSnapshot = testSnapshot(changed({ transactions: [testEntry({ receipts: [reference] })] }));
  expect(issueOf(portable, 'refs')).toBeUndefined();
});
