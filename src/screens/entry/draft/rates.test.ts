import { expect, test } from 'vitest';
import { makeRateOrigin } from '../../../ledger/rates/rateOrigins';
import { removeRatePolicy, saveRatePolicy } from '../../../ledger/rates/savedRates';
import type { RatePolicyReview } from '../../../ledger/requests';
import { testEntry, testWallet } from '../../../ledger/testing/records';
import { TestVault } from '../../../ledger/testing/TestVault';
import type { RatePolicy, Wallet } from '../../../ledger/types';
import { TypedEntry } from '../testing/TypedEntry';
import {
  applyReferenceRate,
  changeRate,
  changeWalletAmount,
  editConversion,
  offeredRate,
  reviewRateReuse,
  switchConversion,
  takePreviousRate,
} from './conversionChanges';
import { changeAction, changeAmount, changeCurrency, changeDate, chooseCategory } from './draftChanges';
import { entryConversion } from './entryConversion';
import { saveRequest } from './saveRequest';

const taxi = [changeCurrency('usd'), changeAmount('20'), { name: 'Taxi' }, chooseCategory('Bills')] as const;

/** One dollar is 0.9 euros in the first week of March. */
function withSavedRate(wallet: Wallet): Wallet {
  return saveRatePolicy(wallet, {
    confirmed: true,
    from: 'USD',
    to: 'EUR',
    origin: makeRateOrigin('USD', 'EUR', '0.9', 'manual'),
    scope: 'week',
    startsOn: '2025-03-01',
    reviewEveryDays: 0,
  });
}

test('two amounts are recorded as they were typed, and their rate is offered the next time', () => {
  const vault = new TestVault(testWallet());
  const first = new TypedEntry(vault).change(...taxi, changeWalletAmount('18,00'));
  expect(() => saveRequest(first.draft, first.context)).toThrow('Enter a valid decimal number.');
  first.change(changeWalletAmount('0'));
  expect(() => saveRequest(first.draft, first.context)).toThrow('Enter amounts greater than zero.');
  first.change(changeWalletAmount(''));
  expect(() => saveRequest(first.draft, first.context)).toThrow('Enter the wallet amount or exchange rate.');
  const { transactions } = first.change(changeWalletAmount('18')).save();
  expect(transactions).toMatchObject([
    { amount: 1800, originalAmount: 2000, rateText: '0.9', rateUse: { retrieval: 'entered' } },
  ]);

  const second = new TypedEntry(vault).change(...taxi);
  expect(second.draft).toMatchObject({ rateText: '', candidateOrigin: { rateText: '0.9' } });
  const again = second.change(takePreviousRate()).save();
  expect(again.transactions[0]).toMatchObject({ amount: 1800, rateUse: { retrieval: 'last-used' } });
});

test('what was worked out is carried over to the other field', () => {
  const entry = new TypedEntry(new TestVault(testWallet())).change(...taxi, changeWalletAmount('18'));
  expect(entry.change(switchConversion('rate')).draft.rateText).toBe('0.9');
  entry.change(changeRate('0.95'));
  expect(entry.change(switchConversion('amount')).draft.walletAmountText).toBe('19.00');
  entry.change(changeAction('adjusted'), changeAction('spent')); // a balance has no rate, but it takes none away
  expect(entry.save().transactions[0]).toMatchObject({ amount: 1900, originalCurrency: 'USD' });
});

test('a saved rate is applied on the days that it covers, and a person can depart from it', () => {
  const vault = new TestVault(withSavedRate(testWallet()));
  const entry = new TypedEntry(vault, { date: '2025-03-08' }).change(...taxi);
  expect(entry.draft).toMatchObject({ conversionInput: 'amount', rateText: '', heldRateUse: undefined });
  entry.change(changeDate('2025-03-07'));
  expect(entry.draft).toMatchObject({ conversionInput: 'rate', rateText: '0.9' });
  const saved = entry.save();
  expect(saved.transactions[0]).toMatchObject({
    amount: 1800,
    rateUse: { retrieval: 'saved-policy', policyRevision: 1 },
  });

  const other = entry.change(editConversion(), changeRate('0.8')).save();
  expect(other.transactions[0]).toMatchObject({ amount: 1600, rateUse: { retrieval: 'entered', overridePolicy: {} } });
});

test('a saved rate that arrives meanwhile leaves what was typed, and replaces one that was applied', () => {
  const vault = new TestVault(testWallet());
  const date = '2025-03-05';
  const typed = new TypedEntry(vault, { date }).change(...taxi, changeWalletAmount('19'));
  const offered = new TypedEntry(vault, { date }).change(...taxi, switchConversion('rate'));
  vault.commit((wallet) => ({ wallet: withSavedRate(wallet) }));
  expect(typed.change().save().transactions[0]).toMatchObject({ amount: 1900, rateUse: { overridePolicy: {} } });
  expect(offered.change({ name: 'Bus' }).draft.rateText).toBe('');

  const applied = new TypedEntry(vault, { date }).change(...taxi);
  const [{ id, revision }] = vault.snapshot.wallet.settings.ratePolicies as [RatePolicy];
  vault.commit((wallet) => ({ wallet: removeRatePolicy(wallet, id, revision, true) }));
  expect(applied.change({ name: 'Bus' }).draft).toMatchObject({ rateText: '', conversionInput: 'amount' });
});

test('the rate used last is offered until something is said about the rate', () => {
  const vault = new TestVault(testWallet());
  new TypedEntry(vault).change(...taxi, changeWalletAmount('18')).save();
  const entry = new TypedEntry(vault).change(...taxi, switchConversion('rate'), changeAmount('30'));
  expect(offeredRate(entry.draft)?.rateText).toBe('0.9');
  expect(offeredRate(entry.change(changeRate('0.8'), changeRate('')).draft)).toBeUndefined();
});

test('a rate confirmed for more than this entry is saved, and the entry uses it', () => {
  const entry = new TypedEntry(new TestVault(testWallet())).change(
    ...taxi,
    switchConversion('rate'),
    changeRate('0.9'),
  );
  const review: RatePolicyReview = {
    confirmed: true,
    from: 'USD',
    to: 'EUR',
    origin: makeRateOrigin('USD', 'EUR', '0.9', 'manual'),
    scope: 'month',
    startsOn: '2025-03-31',
    reviewEveryDays: 0,
  };
  expect(entry.change(reviewRateReuse(review), changeDate('2025-03-30')).draft.ratePolicyReview).toBeUndefined();
  const { settings, transactions } = entry.change(changeDate('2025-03-31'), reviewRateReuse(review)).save();
  expect(settings.ratePolicies).toMatchObject([{ scope: 'month', endsOn: '2025-04-29' }]);
  expect(transactions[0]?.rateUse).toMatchObject({ policyId: settings.ratePolicies?.[0]?.id });
});

test('a change of the date keeps a typed rate and drops an estimate of that date', () => {
  const entry = new TypedEntry(new TestVault(testWallet())).change(
    ...taxi,
    switchConversion('rate'),
    changeRate('0.9'),
  );
  entry.change(changeDate('2025-03-05'));
  expect(entry.draft).toMatchObject({ rateText: '0.9', quoteRetrieval: 'entered' });
  const quote = {
    version: 2,
    provider: 'ecb-via-frankfurter-v2',
    from: 'USD',
    to: 'EUR',
    requestedDate: '2025-03-05',
    effectiveDate: '2025-03-05',
    retrievedAt: '2025-03-05T18:00:00.000Z',
    rate: 0.8,
    rateText: '0.8',
    calculation: 'eur-cross-decimal12-v2',
    fromPerEuro: '1.25',
    toPerEuro: '1',
  } as const;
  entry.change(applyReferenceRate(quote, 'network'));
  expect(saveRequest(entry.draft, entry.context).rateUse).toMatchObject({ retrieval: 'network', origin: { quote } });
  entry.change(changeDate('2025-03-06'));
  expect(entry.draft).toMatchObject({ rateText: '', rateQuote: undefined, conversionInput: 'amount' });
});

/** Twenty dollars for 18.01 euros, although the rate says 18.00: another device rounded otherwise. */
const recorded = testEntry({
  title: 'Taxi',
  amount: 1801,
  originalAmount: 2000,
  originalCurrency: 'USD',
  exchangeRate: 0.9,
  rateText: '0.9',
  rateUse: { origin: makeRateOrigin('USD', 'EUR', '0.9', 'manual'), retrieval: 'entered' },
  exchangeRateSource: 'manual',
});

test('an edit keeps the recorded amount until the money changes', () => {
  const vault = new TestVault(testWallet({}, { transactions: [recorded] }));
  const entry = new TypedEntry(vault, { edited: recorded }).change({ name: 'Taxi home' });
  expect(entryConversion(entry.draft, entry.context).conversion?.amount).toBe(1801);
  const renamed = entry.save();
  expect(renamed.transactions).toMatchObject([
    { title: 'Taxi home', amount: 1801, rateUse: { retrieval: 'saved-entry' } },
  ]);

  const again = new TypedEntry(vault, { edited: renamed.transactions[0] });
  expect(again.change(changeAmount('40')).save().transactions[0]?.amount).toBe(3600);
  again.change(changeCurrency('EUR'), changeCurrency('USD'));
  expect(again.draft).toMatchObject({ rateText: '0.9', candidateOrigin: recorded.rateUse?.origin });
});

test('a rate that waits for its review can be typed over, or confirmed as it is', () => {
  const edited = { ...recorded, status: 'pending_confirmation', needsRateReview: true } as const;
  const vault = new TestVault(testWallet({}, { transactions: [edited] }));
  const entry = new TypedEntry(vault, { edited });
  expect(entry.draft.heldRateUse).toBeUndefined();
  const { transactions } = entry.save();
  expect(transactions[0]).not.toHaveProperty('needsRateReview');
  expect(transactions[0]?.rateUse).toEqual({ origin: recorded.rateUse?.origin, retrieval: 'saved-entry' });
});
