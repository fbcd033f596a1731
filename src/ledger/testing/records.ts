/** Small valid records for tests: each says only what it is about. */
import { ensureCategoryIdentities } from '../categories/identities';
import { omit } from '../fields';
import type { TransactionInput } from '../requests';
import type { RecurringRule, Transaction, Wallet, WalletSettings } from '../types';
import { createEmptyState } from '../wallet/create';
import { captureWalletContext } from '../walletContext';

export const TEST_TIME = '2025-01-01T08:00:00.000Z';

/** A wallet in euros with the default categories. */
export function testWallet(settings: Partial<WalletSettings> = {}, records: Partial<Wallet> = {}): Wallet {
  const defaults = { walletId: 'wallet-a', baseCurrency: 'EUR', createdAt: TEST_TIME, updatedAt: TEST_TIME };
  return ensureCategoryIdentities({ ...createEmptyState({ ...defaults, ...settings }), ...records });
}

/** A posted expense of 12.50 EUR. */
export function testEntry(fields: Partial<Transaction> = {}): Transaction {
  const originalAmount = fields.originalAmount ?? fields.amount ?? 1250;
  return {
    id: 'entry-a',
    title: 'Lunch',
    category: 'Eating out',
    type: 'expense',
    date: '2025-03-10',
    amount: originalAmount,
    originalAmount,
    originalCurrency: 'EUR',
    baseCurrency: 'EUR',
    baseMinorDigits: 2,
    originalMinorDigits: 2,
    exchangeRate: 1,
    rateText: '1',
    exchangeRateSource: 'base',
    exchangeRateTimestamp: TEST_TIME,
    createdAt: TEST_TIME,
    updatedAt: TEST_TIME,
    ...fields,
  };
}

/** A monthly expense of 12.50 EUR, recorded by itself on its day. */
export function testRule(fields: Partial<RecurringRule> = {}): RecurringRule {
  const entry = testEntry({ amount: fields.amount ?? 1250 });
  return {
    ...omit(entry, ['date', 'createdAt', 'updatedAt']),
    id: 'rule-a',
    frequency: 'monthly',
    mode: 'auto_post',
    active: true,
    revision: 1,
    startDate: '2025-01-31',
    nextDate: '2025-01-31',
    ...fields,
  };
}

/** What the editor sends for an expense of 12.50 in the wallet's currency. */
export function testInput(wallet: Wallet, fields: Partial<TransactionInput> = {}): TransactionInput {
  return {
    walletContext: captureWalletContext(wallet),
    status: 'posted',
    name: 'Lunch',
    amount: 12.5,
    currency: wallet.settings.baseCurrency,
    exchangeRate: 1,
    exchangeRateSource: 'base',
    type: 'expense',
    category: 'Eating out',
    date: '2025-03-10',
    ...fields,
  };
}
