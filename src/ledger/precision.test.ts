import { expect, test } from 'vitest';
import { assertCompatibleWalletPrecision, pinLocalWalletPrecision, pinWalletPrecision } from './precision';
import { needsPrecisionReview, reviewImportedPrecision } from './precisionReview';
import { recordOriginalDigits, walletCurrencies, walletDigits } from './recordDigits';
import { TEST_TIME, testEntry, testWallet } from './testing/records';
import { testSnapshot } from './testing/TestVault';
import type { RecurringRule, Wallet } from './types';

const { baseMinorDigits: _, originalMinorDigits: __, ...older } = testEntry();
const rule: RecurringRule = {
  ...testEntry({ id: 'rule' }),
  frequency: 'monthly',
  active: true,
  nextDate: '2025-04-10',
};
const withPrecision = (overrides: Record<string, number>) => ({ version: 1, origin: 'standard', overrides }) as const;

/** A wallet from before precision was recorded. */
function olderWallet(records: Partial<Wallet> = {}, settings: object = {}): Wallet {
  const { currencyPrecision: _, ...rest } = testWallet().settings;
  return { ...testWallet({}, records), settings: { ...rest, ...settings } } as Wallet;
}

test('a pinned wallet is returned as it is', () => {
  const pinned = pinWalletPrecision(testWallet({}, { transactions: [older], recurringEntries: [rule] }));
  expect(pinned.transactions[0]).toMatchObject({ baseMinorDigits: 2, originalMinorDigits: 2 });
  expect(pinWalletPrecision(pinned)).toBe(pinned);
});

test('only records that lack their digits are copied', () => {
  const complete = { ...testEntry(), effectiveDate: '2025-05-10' } as const;
  const incomplete = { ...older, effectiveDate: '2025-06-10' } as const;
  const wallet = testWallet({}, { recurringEntries: [{ ...rule, priceChanges: [complete, incomplete] }, rule] });
  const pinned = pinWalletPrecision(wallet);
  expect(pinned.transactions).toBe(wallet.transactions);
  expect(pinned.recurringEntries[1]).toBe(wallet.recurringEntries[1]);
  expect(pinned.recurringEntries[0]?.priceChanges?.[0]).toBe(complete);
  expect(pinned.recurringEntries[0]?.priceChanges?.[1]?.baseMinorDigits).toBe(2);
});

test('digits that disagree are refused, not changed', () => {
  const wallet = testWallet({ currencyPrecision: withPrecision({ EUR: 3 }) }, { transactions: [testEntry()] });
  expect(() => pinWalletPrecision(wallet)).toThrow('The saved decimal settings disagree with these records.');
  expect(walletDigits(wallet)).toBe(3);
});

test('an older wallet on this device keeps the digits of this device for all it holds', () => {
  const cachedRates = { 'USD/EUR': { rate: 0.9, timestamp: TEST_TIME } };
  const pinned = pinLocalWalletPrecision(olderWallet({ transactions: [older] }, { cachedRates }));
  expect(walletCurrencies(pinned)).toEqual(['EUR', 'USD']);
  expect(pinned.settings.currencyPrecision).toEqual({ ...withPrecision({ EUR: 2, USD: 2 }), origin: 'legacy-device' });
  expect(pinWalletPrecision(olderWallet()).settings.currencyPrecision.origin).toBe('standard');
});

test('wallets are compatible where they share no currency of different digits', () => {
  const dollars = (overrides = {}) => testWallet({ baseCurrency: 'USD', currencyPrecision: withPrecision(overrides) });
  assertCompatibleWalletPrecision(dollars(), testWallet({ currencyPrecision: withPrecision({ USD: 3 }) }));
  expect(() => assertCompatibleWalletPrecision(dollars(), dollars({ USD: 3 }))).toThrow('different decimal settings');
});

test('an older backup means what the person says about each currency', () => {
  const snapshot = testSnapshot(olderWallet({ transactions: [older] }));
  expect(needsPrecisionReview(snapshot)).toBe(true);
  expect(() => reviewImportedPrecision(snapshot, { 'wallet-a': { USD: 2 } })).toThrow('Review the amounts');
  const reviewed = reviewImportedPrecision(snapshot, { 'wallet-a': { EUR: 3, USD: 2 } });
  expect(reviewed.wallet).toBe(reviewed.wallets?.[0]);
  expect(reviewed.wallet.settings.currencyPrecision.overrides).toEqual({ EUR: 3, USD: 2 });
  expect(reviewed.wallet.transactions[0]?.baseMinorDigits).toBe(3);
  expect(() => reviewImportedPrecision(snapshot, { 'wallet-a': { EUR: 4 } })).toThrow('decimal settings are invalid');
});

test('a record knows its own digits before the wallet does', () => {
  const wallet = testWallet({ currencyPrecision: withPrecision({ EUR: 3 }) });
  expect([
    recordOriginalDigits(testEntry(), wallet),
    recordOriginalDigits(older, wallet),
    recordOriginalDigits(older),
  ]).toEqual([2, 3, 2]);
});
