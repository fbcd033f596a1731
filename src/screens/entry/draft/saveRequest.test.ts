import { expect, test } from 'vitest';
import { getDistinctCategoryColor } from '../../../ledger/categories/colors';
import { categoryReference, renameCategory } from '../../../ledger/categories/identities';
import { registerTransactionCategories } from '../../../ledger/categories/registration';
import { testEntry, testRule, testWallet } from '../../../ledger/testing/records';
import { TestVault } from '../../../ledger/testing/TestVault';
import { TypedEntry } from '../testing/TypedEntry';
import { changeRate, switchConversion } from './conversionChanges';
import {
  changeAction,
  changeAmount,
  changeCurrency,
  changeDate,
  changeReceivedAmount,
  chooseCategory,
  chooseNewCategory,
  type DraftChange,
} from './draftChanges';
import type { EntryIssue } from './entryIssue';
import { checkRepeat, saveRequest } from './saveRequest';

const lunch = [changeAmount('12.50'), { name: ' Lunch ' }, chooseCategory('Eating out')] as const;

test.each([
  ['12.50', 'en-US'],
  ['12,50', 'de-DE'],
  ['12.5', 'de-DE'],
  ['١٢٫٥٠', 'ar-EG-u-nu-arab'],
  ['12.50', 'ar-EG-u-nu-arab'],
])('%s in %s is a lunch of 12.50', (amount, locale) => {
  const entry = new TypedEntry(new TestVault(testWallet()), { locale }).change(...lunch, changeAmount(amount));
  const { transactions } = entry.save();
  expect(transactions).toMatchObject([
    { title: 'Lunch', category: 'Eating out', action: 'spent', status: 'posted', amount: 1250, date: '2025-03-31' },
  ]);
});

test('the first fault is told, with the field where it is mended', () => {
  const entry = new TypedEntry(new TestVault(testWallet()));
  const fault = () => {
    try {
      saveRequest(entry.draft, entry.context);
    } catch (error) {
      const { field, message } = error as EntryIssue;
      return [field, message];
    }
  };
  expect(fault()).toEqual(['name', 'Enter a transaction name.']);
  entry.change({ name: 'Lunch' });
  for (const amount of ['', '0', '-5', '1,250.00', 'twelve']) {
    expect(entry.change(changeAmount(amount)) && fault()).toEqual(['amount', 'Enter a valid amount.']);
  }
  for (const amount of ['12.505', '12.500']) {
    expect(entry.change(changeAmount(amount)) && fault()).toEqual(['amount', 'EUR supports 2 decimal places.']);
  }
  entry.change(changeAmount('12.50'));
  expect(fault()).toEqual(['category', 'Choose a category.']);
  entry.change(chooseNewCategory({ name: '🍜'.repeat(60), color: '#000000' }));
  expect(fault()).toEqual(['category', 'Keep the category name to 100 characters or fewer.']);
  entry.change(chooseNewCategory({ name: 'Bills', color: '#000000' }));
  expect(fault()).toEqual(['category', 'That category already exists. Choose it from the list instead.']);
  entry.change(chooseNewCategory({ name: 'Noodles', color: 'black' }));
  expect(fault()).toEqual(['category', 'Enter a color code such as #2878D0.']);
  entry.change(changeAction('moved'));
  expect(fault()).toEqual(['destination', 'Choose the wallet receiving this money.']);
});

test('a refusal leads to the field where it is mended', () => {
  const vault = new TestVault(testWallet(), testWallet({ walletId: 'wallet-b' }));
  const inYen = [...lunch, changeCurrency('JPY'), switchConversion('rate'), changeRate('0.0004')] as const;
  const moved = [changeAction('moved'), { transferFeeText: '1' }] as const;
  const refusal = (...changes: readonly DraftChange[]) => {
    const { draft, context } = new TypedEntry(vault).change(...changes);
    try {
      saveRequest(draft, context);
    } catch (error) {
      return [(error as EntryIssue).field, (error as EntryIssue).message];
    }
  };
  expect(refusal(...inYen)).toEqual(['amount', 'JPY supports 0 decimal places.']);
  const vanishing = 'is below the smallest unit in your wallet currency.';
  expect(refusal(...inYen, changeAmount('12'))).toEqual(['amount', `This amount ${vanishing}`]);
  expect(refusal(...inYen, changeAmount('1200'), ...moved, changeReceivedAmount('0.40'))).toEqual([
    'transferFee',
    `This fee ${vanishing}`,
  ]);
  expect(refusal(...lunch, changeAction('adjusted'), changeDate('2025-04-01'))?.[0]).toBe('date');
  const renamed = new TypedEntry(vault).change(...lunch);
  vault.commit((wallet) => ({
    wallet: renameCategory(wallet, categoryReference(wallet, 'expense', 'Eating out'), 'Out'),
  }));
  expect(() => renamed.save()).toThrow('Choose a category.');
});

test('a colour that was proposed is taken, however many there are', () => {
  const many = Array.from({ length: 40 }, (_, index) => testEntry({ category: `Category ${index}` }));
  const vault = new TestVault(registerTransactionCategories(testWallet(), many));
  const { wallet } = vault.snapshot;
  const color = getDistinctCategoryColor(wallet, 'expense');
  const entry = new TypedEntry(vault).change(...lunch, chooseNewCategory({ name: 'Noodles', color }));
  expect(() => entry.save()).toThrow('Choose a color that is easier to tell apart.');
  const saved = entry.change(chooseNewCategory({ name: 'Noodles', color, proposed: true })).save();
  expect(saved.categoryColors.expense.Noodles).toBe(color);
});

test('a new category comes with its colour, and only to the entries that have one', () => {
  const vault = new TestVault(testWallet());
  const noodles = chooseNewCategory({ name: 'Noodles', color: '000' });
  const saved = new TypedEntry(vault).change(...lunch, noodles).save();
  expect(saved.categories.expense).toContain('Noodles');
  expect(saved.categoryColors.expense.Noodles).toBe('#000000');

  const correction = new TypedEntry(vault).change(...lunch, noodles, changeAction('adjusted'));
  expect(saveRequest(correction.draft, correction.context)).not.toHaveProperty('categoryColor');
});

test('what lies ahead, or is not paid yet, waits', () => {
  const vault = new TestVault(testWallet());
  new TypedEntry(vault).change(...lunch, changeDate('2999-01-01')).save();
  new TypedEntry(vault).change(...lunch, { postedChoice: false }).save();
  const { transactions } = new TypedEntry(vault, { draft: { kind: 'income', category: ' salary ' } })
    .change({ name: 'March' }, changeAmount('900'))
    .save();
  expect(transactions.map(({ category, status }) => [category, status])).toEqual([
    ['Salary', 'posted'],
    ['Eating out', 'pending_confirmation'],
    ['Eating out', 'pending_confirmation'],
  ]);
});

test('a correction takes the actual balance, also none or a debt', () => {
  const vault = new TestVault(testWallet({}, { openingBalance: 5000 }));
  const state = (balance: string) =>
    new TypedEntry(vault).change(changeAction('adjusted'), changeAmount(balance), { name: 'Counted' }).save();
  expect(state('50').transactions).toEqual([]);
  expect(state('0').transactions).toMatchObject([{ type: 'expense', amount: 5000 }]);
  const { transactions } = state('-20');
  expect(transactions[0]).toMatchObject({ type: 'expense', amount: 2000, category: 'Balance correction' });
  // Opened again, it shows the balance that was stated.
  expect(new TypedEntry(vault, { edited: transactions[0] }).draft.amountText).toBe('-20.00');
});

test('a transfer to a wallet of the same currency arrives whole, and the fee stands beside it', () => {
  const vault = new TestVault(testWallet(), testWallet({ walletId: 'wallet-b', walletName: 'Savings' }));
  const entry = new TypedEntry(vault).change(...lunch, changeAction('moved'));
  expect(entry.draft.destinationAmountText).toBe('12.50');
  entry.change({ transferFeeText: '-1' });
  expect(() => saveRequest(entry.draft, entry.context)).toThrow('The fee cannot be negative.');
  const sender = entry.change({ transferFeeText: '0.50' }).save();
  expect(sender.transactions.map(({ amount, category }) => [amount, category])).toEqual([
    [50, 'Fees'],
    [1250, 'Transfer'],
  ]);
  const [received] = vault.wallet('wallet-b').transactions;
  expect(received).toMatchObject({ type: 'income', amount: 1250 });

  const edited = new TypedEntry(vault, { edited: sender.transactions[1] });
  expect(edited.draft.destinationAmountText).toBe('12.50');
  edited.change(changeAmount('20'), changeReceivedAmount('19')).save();
  expect(vault.wallet('wallet-b').transactions[0]?.amount).toBe(1900);
});

test.each([
  ['the fee in it', '100', '98', '2', [200, 9800]],
  ['the fee beside it', '100', '100', '2', [200, 10_000]],
  ['something else lost on the way', '100', '97', '2', [200, 10_000]],
])('a transfer is told with %s', (_, amount, received, transferFeeText, leaves) => {
  const wallets = [
    testWallet(),
    testWallet({ walletId: 'savings' }),
    testWallet({ walletId: 'usa', baseCurrency: 'USD' }),
  ] as const;
  const left = (destinationWalletId: string) =>
    new TypedEntry(new TestVault(...wallets))
      .change(...lunch, changeAction('moved'), { destinationWalletId, transferFeeText })
      .change(changeAmount(amount), changeReceivedAmount(received))
      .save()
      .transactions.map((entry) => entry.amount);
  expect(left('savings')).toEqual(leaves);
  expect(left('usa')).toEqual([200, 10_000]); // 98 dollars and 2 euros are no sum
});

test('a wallet that changed its meaning while the form was open is left alone', () => {
  const vault = new TestVault(testWallet());
  const entry = new TypedEntry(vault).change(...lunch);
  vault.commit((wallet) => ({ wallet: { ...wallet, settings: { ...wallet.settings, financialRevision: 7 } } }));
  expect(() => entry.save()).toThrow('This wallet or its currency changed.');
});

test('a repeat starts a schedule, and its interval must make sense', () => {
  const repeating = () => new TypedEntry(new TestVault(testWallet()), { repeating: true }).change(...lunch);
  const { recurringEntries } = repeating().save();
  expect(recurringEntries).toMatchObject([{ frequency: 'monthly', mode: 'remind_only', nextDate: '2025-04-30' }]);
  for (const count of [0, 367]) {
    const entry = repeating().change({ recurringFrequency: 'custom', recurringInterval: { unit: 'day', count } });
    expect(() => checkRepeat(saveRequest(entry.draft, entry.context))).toThrow('from 1 to 366');
  }
  const refund = repeating().change(changeAction('refunded'));
  expect(refund.draft).toMatchObject({ recurringFrequency: undefined, category: 'Eating out' });
  expect(refund.change(changeAction('received')).draft.category).toBe('');
});

test('editing an entry of an old schedule leaves it recording by itself', () => {
  const entry = testEntry({ recurringEntryId: 'rule-a', occurrenceKey: 'rule-a:2025-03-10' });
  const { mode: _, ...rule } = testRule({ startDate: '2025-03-10', nextDate: '2025-04-10' });
  const vault = new TestVault(testWallet({}, { transactions: [entry], recurringEntries: [rule] }));
  expect(new TypedEntry(vault, { edited: vault.snapshot.wallet.transactions[0] }).draft.recurringMode).toBe(
    'auto_post',
  );
});
