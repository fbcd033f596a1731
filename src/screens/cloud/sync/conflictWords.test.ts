/*
 * Checks the words that let a person tell conflicting versions apart. The first test sends a
 * remote value through `groupConflicts` against a device's wallet and looks for a phrase in the
 * resulting lines. The second checks how cloud copies are named and numbered.
 */
import { expect, test } from 'vitest';
import { SyncContent } from '../../../cloud/sync/SyncContent';
import { groupConflicts, type SyncAlternative } from '../../../cloud/sync/syncReview';
import { testEntry, testRule, testWallet } from '../../../ledger/testing/records';
import type { RatePolicy, ReceiptRef } from '../../../ledger/types';
import { walletUnits } from '../../../vault/syncUnits';
import { alternativeLabel, valueLines } from './conflictWords';

/**
 * `reviewEveryDays` has to be there even as 0: `valueLines` knows a list of rates by the presence
 * of that field, not by its value.
 */
const rate: Partial<RatePolicy> = {
  from: 'USD',
  to: 'EUR',
  origin: { version: 1, kind: 'manual', rateText: '0.95', from: 'USD', to: 'EUR', confirmedAt: '' },
  scope: 'frozen',
  startsOn: '2026-03-01',
  reviewEveryDays: 0,
};
const photo = { name: 'Harbour.jpg' } as ReceiptRef;

// Each row has the path below the wallet, the remote value and a phrase that its lines must
// contain.
test.each([
  ['openingBalance', 150_000, '¥15,000.0'],
  ['budget/food', { category: 'Food', limit: 5000, currency: 'JPY', period: 'monthly' }, '¥500.0'],
  ['settings/ratePolicies', [rate], '1 USD = 0.95 EUR, From'],
  ['schedule/gym', testRule({ trialEndsOn: '2026-03-01' }), 'Trial ends: Mar 1, 2026'],
  ['entry/lunch', testEntry({ receipts: [photo] }), 'Receipts: Harbour.jpg'],
  ['entry/lunch', testEntry({ type: 'income', action: 'received' }), 'Income, €12.50'],
  ['entry/lunch', testEntry({ status: 'pending_confirmation' }), 'Status: Needs confirmation'],
] as const)('a version of %s can be told from another one', async (place, remote, words) => {
  // Yen usually have no decimals; one digit here proves that the wallet's own precision is used.
  // 150,000 minor units then read ¥15,000.0 and not ¥150,000.
  const currencyPrecision = { version: 1, origin: 'reviewed-import', overrides: { JPY: 1 } } as const;
  const wallet = testWallet({ walletId: 'one', baseCurrency: 'JPY', currencyPrecision });
  const device = new SyncContent(new Map(walletUnits(wallet)));
  const [conflict] = await groupConflicts([{ path: `wallet/one/${place}`, remote }], device);
  // Without a conflict the lines are empty, and the expectation below fails.
  const lines = conflict ? valueLines(conflict, remote) : [];
  // Takes out the invisible Unicode marks that isolate text direction, which would otherwise split
  // the expected phrase.
  expect(lines.join('\n').replace(/[\u2068\u2069]/g, '')).toContain(words);
});

test('copies in the cloud have numbers where there are several, also of what is new to this device', () => {
  const labels = (...sources: SyncAlternative['source'][]) => {
    const alternatives = sources.map((source, place) => ({ id: `${place}`, source }));
    return sources.map((_, place) => alternativeLabel({ path: 'profile', fingerprint: '', alternatives }, place));
  };
  expect(labels('local', 'cloud')).toEqual(['Keep this device’s version', 'Keep the cloud version']);
  expect(labels('local', 'cloud', 'cloud').slice(1)).toEqual(['Keep cloud copy 1', 'Keep cloud copy 2']);
  // With no local version the first copy is still number 1.
  expect(labels('cloud', 'cloud')).toEqual(['Keep cloud copy 1', 'Keep cloud copy 2']);
});
