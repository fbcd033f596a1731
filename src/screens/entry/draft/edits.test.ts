import { describe, expect, test } from 'vitest';
import { CHECK_NOTE } from '../../../ledger/balanceCheck';
import { testEntry, testWallet } from '../../../ledger/testing/records';
import { TestVault } from '../../../ledger/testing/TestVault';
import type { EntryAction, Transaction } from '../../../ledger/types';
import { addMessages } from '../../../localization/translate';
import { shownFacts, storedFacts } from '../testing/formFacts';
import { noodles } from '../testing/playedVault';
import { TypedEntry } from '../testing/TypedEntry';
import { changeRate, changeWalletAmount, switchConversion } from './conversionChanges';
import {
  changeAction,
  changeAmount,
  changeCurrency,
  changeDate,
  changeReceivedAmount,
  chooseCategory,
  type DraftChange,
} from './draftChanges';
import { offeredActions } from './draftMeaning';

const correction = testEntry({ action: 'adjusted', type: 'income', amount: 250, category: 'Balance correction' });
const returned = testEntry({ action: 'moved', type: 'income', externalTransfer: true, category: 'Transfer' });

function open(edited: Transaction, includeFollowing = false): TypedEntry {
  const vault = new TestVault(testWallet({}, { openingBalance: 100_000, transactions: [edited] }));
  return new TypedEntry(vault, { edited, includeFollowing });
}

test.each<[string, Transaction, ...DraftChange[]]>([
  ['another type', returned, changeAction('spent'), changeAction('moved')],
  ['another type', correction, changeAction('spent'), changeAction('adjusted')],
  ['the balance', noodles(), changeAction('adjusted'), changeAction('spent')],
  ['the wallet amount', noodles(), switchConversion('amount'), switchConversion('rate')],
  ['another day', noodles(), changeDate('2025-03-11'), changeDate('2025-03-10')],
  ['another currency', noodles(), changeCurrency('USD'), changeCurrency('JPY')],
])('a look at %s leaves an entry as it is (%#)', (_, edited, ...look) => {
  const entry = open(edited).change(...look, chooseCategory(edited.category));
  expect(shownFacts(entry)).toEqual(storedFacts(entry.vault, edited));
});

test.each([
  ['1.500', 'EUR', 150],
  ['12.000', 'JPY', 12],
])('an entry of %s dinars turns out to be in %s', (amount, currency, expected) => {
  const vault = new TestVault(testWallet({ baseCurrency: 'KWD' }));
  const lunch = [{ name: 'Lunch' }, chooseCategory('Eating out')] as const;
  const [edited] = new TypedEntry(vault).change(...lunch, changeAmount(amount)).save().transactions;
  const corrected = new TypedEntry(vault, { edited }).change(changeCurrency(currency), changeWalletAmount('7'));
  expect(corrected.save().transactions[0]).toMatchObject({ originalCurrency: currency, originalAmount: expected });
});

test('a balance does not become income, and the difference no balance', () => {
  expect(open(correction).draft.amountText).toBe('1002.50');
  const income = open(correction).change(changeAction('received'), chooseCategory('Salary')).save();
  expect(income.transactions[0]).toMatchObject({ amount: 250, type: 'income' });
  expect(open(testEntry()).change(changeAction('adjusted')).draft.amountText).toBe('');
});

test.each(['2025-01-01', '2025-01-06', '2025-03-01'] as const)(
  'a correction keeps its amount when it moves to %s',
  (date) => {
    const day = (on: Transaction['date'], amount: number) => testEntry({ id: on, date: on, amount });
    const edited = { ...correction, id: 'correction', date: '2025-01-10' } as const;
    const transactions = [day('2025-01-03', 1000), day('2025-01-08', 100), edited, day('2025-02-01', 50)];
    const vault = new TestVault(testWallet({}, { openingBalance: 100_000, transactions }));
    const { transactions: saved } = new TypedEntry(vault, { edited }).change(changeDate(date)).save();
    expect(saved.find(({ id }) => id === 'correction')).toMatchObject({ date, amount: 250, type: 'income' });
  },
);

test('another category takes the place of a split, and a new total alone does not fit it', () => {
  const splits = [
    { category: 'Eating out', originalAmount: 1000, amount: 1000 },
    { category: 'Groceries', originalAmount: 250, amount: 250 },
  ];
  const meal = () => open(testEntry({ splits }));
  expect(meal().change({ name: 'Market' }).save().transactions[0]?.splits).toHaveLength(2);
  expect(() => meal().change(changeAmount('15')).save()).toThrow('Review each split amount');
  const [whole] = meal().change(changeAmount('15'), chooseCategory('Bills')).save().transactions;
  expect(whole).toMatchObject({ category: 'Bills', amount: 1500 });
  expect(whole).not.toHaveProperty('splits');
});

describe('the amount received', () => {
  const wallets = () =>
    new TestVault(
      testWallet(),
      testWallet({ walletId: 'savings' }),
      testWallet({ walletId: 'tokyo', baseCurrency: 'JPY' }),
    );
  const to = (destinationWalletId: string) => ({ destinationWalletId });
  const moved = [changeAction('moved'), { name: 'Savings' }, changeAmount('100')] as const;

  test.each<[string, ...DraftChange[]]>([
    ['100', ...moved],
    ['', ...moved, to('tokyo')], // 100 euros are not 100 yen
    ['100', ...moved, to('tokyo'), to('savings')],
    ['', ...moved, changeCurrency('USD')],
    ['99', ...moved, changeReceivedAmount('99'), changeAmount('120')],
    ['', ...moved, changeReceivedAmount('99'), to('tokyo')], // nor are 99
    ['99', ...moved, to('tokyo'), changeReceivedAmount('99'), changeAmount('120')],
    ['100', ...moved, to('tokyo'), changeReceivedAmount('99'), to('savings')],
    ['120', ...moved, changeReceivedAmount(''), changeAmount('120')],
  ])('is "%s" (%#)', (received, ...changes) => {
    expect(new TypedEntry(wallets()).change(...changes).draft.destinationAmountText).toBe(received);
  });

  test('follows a correction unless something was lost on the way', () => {
    for (const [sent, then, arrived] of [
      ['100', '10', 1000],
      ['99', '98', 9900],
    ] as const) {
      const vault = wallets();
      const [entry] = new TypedEntry(vault).change(...moved, changeReceivedAmount(sent)).save().transactions;
      new TypedEntry(vault, { edited: entry }).change(changeAmount(then)).save();
      expect(vault.wallet('savings').transactions[0]?.amount).toBe(arrived);
    }
  });
});

test.each<[EntryAction[], Partial<Transaction>, following?: boolean]>([
  [['spent', 'received', 'refunded', 'adjusted'], {}],
  [['spent', 'received'], { recurringEntryId: 'rule-a' }, true],
  [[], { action: 'moved', transferGroupId: 'group-a', linkedWalletId: 'wallet-b' }],
  [[], { action: 'moved', externalTransfer: true }],
  [[], { action: 'spent', transferGroupId: 'group-a' }], // a fee
])('what can be saved is offered: %j', (actions, fields, includeFollowing = false) => {
  expect(offeredActions({ ...open(testEntry()).context, edited: testEntry(fields), includeFollowing })).toEqual(
    actions,
  );
});

test('an entry that changed while it was open is left alone', () => {
  const entry = open(testEntry()).change({ name: 'Dinner' });
  const again = new TypedEntry(entry.vault, { edited: testEntry() }).change({ name: 'Supper' });
  entry.save();
  expect(() => again.save()).toThrow('This entry changed. Close its details and open it again.');
  expect(entry.vault.snapshot.wallet.transactions[0]?.title).toBe('Dinner');
});

test('typing the rate again keeps no amount that came from another one', () => {
  const entry = open(noodles()).change(switchConversion('amount'), switchConversion('rate'), changeRate(''));
  expect(entry.change(switchConversion('amount')).draft.walletAmountText).toBe('');
});

test('the words of a balance check are edited in the owner’s language and kept as they were', () => {
  addMessages({ en: { 'Balance correction': 'Put right', [CHECK_NOTE]: 'Counted.' } });
  const words = { title: 'Balance correction', memo: CHECK_NOTE };
  const entry = open({ ...correction, ...words });
  expect(entry.draft).toMatchObject({ name: 'Put right', memo: 'Counted.' });
  expect(entry.save().transactions[0]).toMatchObject(words);
});
