import { expect, test } from 'vitest';
import { testEntry, testRule, testWallet } from '../../../ledger/testing/records';
import type { Wallet, WalletSettings } from '../../../ledger/types';
import { currentStep } from './quickStart';

const confirmed = { openingBalanceConfirmed: true };
const lunch = testEntry();

test.each<[string | undefined, string, Partial<WalletSettings>, Partial<Wallet>]>([
  ['balance', 'a new wallet', {}, {}],
  ['balance', 'a balance that nobody has confirmed', { openingBalanceConfirmed: false }, { openingBalance: 5 }],
  ['expense', 'a wallet from before balances were confirmed', {}, { openingBalance: 5 }],
  ['expense', 'a transfer', confirmed, { transactions: [{ ...lunch, action: 'moved' }] }],
  ['expense', 'a purchase still to come', confirmed, { transactions: [{ ...lunch, status: 'pending_confirmation' }] }],
  ['expense', 'a bill before the first purchase', confirmed, { recurringEntries: [testRule()] }],
  ['bill', 'a purchase', confirmed, { transactions: [lunch] }],
  [undefined, 'everything', confirmed, { transactions: [lunch], recurringEntries: [testRule()] }],
  [undefined, 'a wish to hear no more', { quickStartDismissed: true }, {}],
])('next is %s after %s', (step, _, settings, records) => {
  expect(currentStep(testWallet(settings, records))).toBe(step);
});
