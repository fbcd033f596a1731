import { expect, test } from 'vitest';
import { testEntry } from '../testing/records';
import { assertWalletContext, captureWalletContext, walletContextKey } from '../walletContext';
import { createEmptyState, normalizeWalletState, type StoredWallet } from './create';

const CREATED = '2024-01-02T03:04:05.000Z';
const stored = (settings: object = {}): StoredWallet => ({
  settings: { walletName: 'Home', baseCurrency: 'EUR', createdAt: CREATED, ...settings },
  transactions: [],
  categories: { income: [], expense: ['Groceries'] },
});

test('a new wallet has every default', () => {
  const wallet = createEmptyState({ walletName: '  Home ' });
  expect(wallet.settings).toMatchObject({
    walletId: expect.stringMatching(/^wallet-\d{4}-.*Z-[0-9a-z]+$/),
    walletName: 'Home',
    baseCurrency: 'USD',
    numberStyle: 'auto',
    currencyPrecision: { version: 1, origin: 'standard', overrides: {} },
    builtInCategories: wallet.categories,
  });
  expect(wallet.categories.expense).toHaveLength(6);
  expect(createEmptyState().settings.walletName).toBe('My Wallet');
  expect(() => createEmptyState({ walletName: ' ' })).toThrow('Enter a wallet name.');
});

test('an older wallet is completed with what its gaps meant back then', () => {
  const wallet = normalizeWalletState(stored({ language: 'en' }));
  expect(wallet).toMatchObject({ openingBalance: 0, tombstones: [], budgets: [], recurringEntries: [] });
  expect(wallet.settings).toMatchObject({
    walletId: `wallet-${CREATED}`,
    createdAt: CREATED,
    numberStyle: 'latn',
    builtInCategories: { income: [], expense: [] },
    currencyPrecision: { origin: 'legacy-device' },
  });
  expect(normalizeWalletState(wallet)).toEqual(wallet);
  expect(normalizeWalletState(stored({ createdAt: undefined })).settings.walletId).toBe('wallet-legacy');
});

test.each([
  [{ language: 'fr' }, { language: 'fr', languageOverride: 'app', numberStyle: 'latn' }],
  [{ language: 'de' }, { language: 'en', languageOverride: 'de' }],
  [{ language: 'ar' }, { numberStyle: 'auto' }],
  [{ language: 'fr', languageOverride: 'en' }, { languageOverride: 'en' }],
])('the language settings %j become %j', (settings, normalized) => {
  expect(normalizeWalletState(stored(settings)).settings).toMatchObject(normalized);
});

test('a wallet without a language follows none', () => {
  const { settings } = normalizeWalletState(stored());
  expect(settings.language).toBe('en');
  expect(settings).not.toHaveProperty('languageOverride');
});

test('names of earlier sign-ins are forgotten', () => {
  const cloud = {
    apple: { user: 'u' },
    google: { subject: 's', email: 'a@b.c', displayName: 'A' },
    automaticBackups: false,
  };
  expect(normalizeWalletState(stored({ cloud })).settings.cloud).toEqual({
    google: { subject: 's' },
    automaticBackups: false,
  });
});

test('a form is refused when the wallet means something else by now', () => {
  const wallet = createEmptyState();
  const context = captureWalletContext(wallet);
  assertWalletContext({ ...wallet, transactions: [testEntry()] }, context);
  assertWalletContext(wallet, { ...context, precisionKey: undefined });
  const precise = createEmptyState({
    ...wallet.settings,
    currencyPrecision: { version: 1, origin: 'standard', overrides: { USD: 3 } },
  });
  expect(walletContextKey(precise)).not.toBe(walletContextKey(wallet));
  for (const stale of [undefined, { ...context, baseCurrency: 'EUR' }, { ...context, financialRevision: 1 }]) {
    expect(() => assertWalletContext(wallet, stale)).toThrow('This wallet or its currency changed.');
  }
  expect(() => assertWalletContext(precise, context)).toThrow('This wallet or its currency changed.');
});
