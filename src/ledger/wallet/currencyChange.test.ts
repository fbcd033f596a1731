import { expect, test } from 'vitest';
import { applyDebtAction } from '../debts';
import { makeRateOrigin } from '../rates/rateOrigins';
import { saveRatePolicy } from '../rates/savedRates';
import { testEntry, testInput, testRule, testWallet } from '../testing/records';
import { TestVault } from '../testing/TestVault';
import type { Wallet } from '../types';
import {
  applyCurrencyPreview,
  assertSafeCurrencyEdits,
  currencyChangeBlockers,
  previewCurrencyChange,
} from './currencyChange';

const change = { currency: 'USD', name: 'Travel' };
const start = { ...change, newWallet: true, openingBalanceText: '-25.50' };

test('a fresh wallet changes its currency in place, saved rates and all', () => {
  const origin = makeRateOrigin('GBP', 'EUR', '1.2', 'manual');
  const review = { confirmed: true, from: 'GBP', to: 'EUR', origin, scope: 'frozen', startsOn: '2025-01-01' } as const;
  const vault = new TestVault(saveRatePolicy(testWallet(), { ...review, reviewEveryDays: 0 }));
  const preview = previewCurrencyChange(vault.wallet('wallet-a'), vault.wallets, change);
  expect(preview).toMatchObject({ mode: 'change', blockers: [], reusedCategories: 0 });
  vault.commit((wallet, wallets) => applyCurrencyPreview(wallet, wallets, preview));
  const { settings } = vault.wallet('wallet-a');
  expect(settings).toMatchObject({ baseCurrency: 'USD', financialRevision: 1 });
  expect(settings).not.toHaveProperty('ratePolicies');
  vault.commands().saveTransaction(testInput(vault.wallet('wallet-a')));
  expect(vault.snapshot.wallet.transactions[0]).toMatchObject({ baseCurrency: 'USD', amount: 1250 });
});

test('a wallet with a history stays as it is, and a new one begins', () => {
  const vault = new TestVault(testWallet({}, { transactions: [testEntry()] }));
  const preview = previewCurrencyChange(
    vault.wallet('wallet-a'),
    vault.wallets,
    { ...start, newWallet: false, reuseCategories: true },
    'new',
  );
  expect(preview).toMatchObject({ mode: 'new', blockers: ['transactions'], reusedCategories: 8, cleanOnly: false });
  vault.commit((wallet, wallets) => applyCurrencyPreview(wallet, wallets, preview));
  expect(vault.snapshot.activeWalletId).toBe('new');
  expect(vault.wallet('new')).toMatchObject({
    openingBalance: -2550,
    settings: { walletName: 'Travel', baseCurrency: 'USD', openingBalanceConfirmed: true },
  });
  expect(vault.wallet('wallet-a').transactions).toHaveLength(1);
});

const linked = testWallet({ walletId: 'b' }, { transactions: [testEntry({ linkedWalletId: 'wallet-a' })] });

const owed = {
  kind: 'create',
  counterparty: 'Neighbour',
  direction: 'payable',
  principalText: '100',
  openedOn: '2025-03-01',
  dueOn: '',
  memo: '',
} as const;

test.each<[string, Wallet]>([
  ['openingBalance', testWallet({ openingBalanceConfirmed: true })],
  ['openingBalance', testWallet({}, { openingBalance: 1 })],
  ['schedules', testWallet({}, { recurringEntries: [testRule()] })],
  ['transfers', testWallet()],
  ['history', testWallet({ cachedRates: { 'USD/EUR': { rate: 1, timestamp: '' } } })],
  ['history', testWallet({ transactionReminderSequence: 1 })],
  ['history', applyDebtAction(testWallet(), owed)],
])('%s fixes a wallet’s currency', (blocker, wallet) => {
  expect(currencyChangeBlockers(wallet, blocker === 'transfers' ? [wallet, linked] : [wallet])).toEqual([blocker]);
});

test.each<[string, object, string | undefined, string]>([
  ['its own currency', { currency: 'EUR' }, undefined, 'Choose another currency or create a new wallet.'],
  ['an unavailable currency', { currency: 'MUR' }, undefined, 'Choose a currency available for new wallets.'],
  ['no fresh id', start, 'wallet-a', 'Please reopen the new wallet preview.'],
  ['no starting balance', { ...start, openingBalanceText: ' ' }, 'new', 'Enter the starting balance.'],
])('a preview with %s is refused', (_, request, id, message) => {
  const wallet = testWallet();
  expect(() => previewCurrencyChange(wallet, [wallet], { ...change, ...request }, id)).toThrow(message);
});

test('whoever reuses the categories keeps the formats, too', () => {
  const wallet = testWallet({ formattingScope: 'wallet', regionMode: 'fixed', locale: 'en-US' });
  const settingsOf = (reuseCategories: boolean) =>
    previewCurrencyChange(wallet, [wallet], { ...start, reuseCategories }, 'new').destination.settings;
  expect(settingsOf(true)).toMatchObject({ formattingScope: 'wallet', regionMode: 'fixed', locale: 'en-US' });
  expect(settingsOf(false)).toMatchObject({ formattingScope: 'device' });
});

test('categories with stray colours are not taken over', () => {
  const wallet = testWallet({}, { categoryColors: { income: {}, expense: { Gone: '#123456' } } });
  const preview = previewCurrencyChange(wallet, [wallet], { ...start, reuseCategories: true }, 'new');
  expect(preview).toMatchObject({ cleanOnly: true, reusedCategories: 0 });
});

test('a preview of an earlier state is not applied', () => {
  const wallet = testWallet();
  const preview = previewCurrencyChange(wallet, [wallet], change);
  const edited = { ...wallet, transactions: [testEntry()] };
  expect(() => applyCurrencyPreview(edited, [edited], preview)).toThrow('Review the new wallet preview again.');
  const tampered = { ...preview, destination: { ...preview.destination, openingBalance: 5 } };
  expect(() => applyCurrencyPreview(wallet, [wallet], tampered)).toThrow('Review the new wallet preview again.');
});

const precision = { version: 1, origin: 'standard', overrides: { EUR: 3 } } as const;

test.each<[string, Wallet, Wallet, string | undefined, string | undefined]>([
  [
    'other digits',
    testWallet(),
    testWallet({ currencyPrecision: precision }),
    undefined,
    'The saved decimal settings cannot be changed',
  ],
  [
    'digits of a currency it never met',
    testWallet(),
    testWallet({ currencyPrecision: { ...precision, overrides: { USD: 3 } } }),
    undefined,
    undefined,
  ],
  [
    'another currency unannounced',
    testWallet(),
    testWallet({ baseCurrency: 'USD' }),
    undefined,
    'Review the currency change before saving.',
  ],
  [
    'another currency under its entries',
    testWallet({}, { transactions: [testEntry()] }),
    testWallet({ baseCurrency: 'USD', financialRevision: 1 }),
    undefined,
    'This wallet has financial history.',
  ],
  ['a restore that does not count', testWallet(), testWallet(), 'wallet-a', 'Please reopen the backup preview.'],
  ['a restore', testWallet(), testWallet({ baseCurrency: 'USD', financialRevision: 1 }), 'wallet-a', undefined],
])('an edit that brings %s', (_, before, after, restoredId, message) => {
  const edit = () => assertSafeCurrencyEdits([before], [after], restoredId);
  if (message) expect(edit).toThrow(message);
  else expect(edit).not.toThrow();
});
