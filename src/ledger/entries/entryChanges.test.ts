import { expect, test } from 'vitest';
import { reconcileWallet } from '../balanceCheck';
import { applyCategoryAction } from '../categories/actions';
import { renameCategory } from '../categories/identities';
import { sharedCategoryItems } from '../categories/sharedCategories';
import { makeRateOrigin } from '../rates/rateOrigins';
import { saveRatePolicy } from '../rates/savedRates';
import type { TransactionInput } from '../requests';
import { TEST_TIME, testInput, testWallet } from '../testing/records';
import { TestVault } from '../testing/TestVault';
import type { EntryType, Transaction, Wallet } from '../types';
import { captureWalletContext } from '../walletContext';

const EUR = 'wallet-a';
const USD = 'wallet-b';

type CategoryStep = readonly [kind: 'rename' | 'remove', from: string, to?: string];

/** Two wallets, the one in euros being open. */
const openVault = () =>
  new TestVault(testWallet(), testWallet({ walletId: USD, walletName: 'Dollars', baseCurrency: 'USD' }));

/** 100 EUR of which 108 USD arrive, with a fee of 1.50 EUR. */
function transfer(vault: TestVault, fields: Partial<TransactionInput> = {}, from = EUR): TransactionInput {
  const other = vault.wallet(from === EUR ? USD : EUR);
  return testInput(vault.wallet(from), {
    action: 'moved',
    name: 'Savings',
    category: 'Transfer',
    amountText: '100',
    destinationWalletId: other.settings.walletId,
    destinationContext: captureWalletContext(other),
    destinationAmount: 108,
    destinationAmountText: '108',
    transferFee: 1.5,
    transferFeeText: '1.50',
    ...fields,
  });
}

const splits = [
  { category: 'Groceries', amountText: '10' },
  { category: 'Treats', amountText: '2.50' },
];

const briefly = ({ action, type, category, amount, date, status }: Transaction) =>
  `${date} ${status} ${action} ${type} ${category} ${amount}`;
const entries = (vault: TestVault, id: string) => vault.wallet(id).transactions;

test('a transfer with a fee stands in both wallets and is edited from either', () => {
  const vault = openVault();
  vault.commands().saveTransaction(transfer(vault));
  expect(entries(vault, EUR).map(briefly)).toEqual([
    '2025-03-10 posted spent expense Fees 150',
    '2025-03-10 posted moved expense Transfer 10000',
  ]);
  expect(entries(vault, USD).map(briefly)).toEqual(['2025-03-10 posted moved income Transfer 10800']);

  const [, sent] = entries(vault, EUR) as [Transaction, Transaction];
  const fromSender = { amountText: '90', status: 'pending_confirmation', date: '2025-03-11' } as const;
  vault.commands().updateTransaction(sent.id, transfer(vault, fromSender), false);
  const [received] = entries(vault, USD) as [Transaction];
  const fromReceiver = {
    amountText: '99',
    destinationAmount: 91,
    destinationAmountText: '91',
    date: '2025-03-12',
  } as const;
  vault.commands(USD).updateTransaction(received.id, transfer(vault, fromReceiver, USD), false);

  expect(entries(vault, EUR).map(briefly)).toEqual([
    '2025-03-12 posted spent expense Fees 150',
    '2025-03-12 posted moved expense Transfer 9100',
  ]);
  expect(entries(vault, USD).map(briefly)).toEqual(['2025-03-12 posted moved income Transfer 9900']);
});

test('the receiving wallet moves the day of a transfer whatever rates the sending one has saved since', () => {
  const vault = openVault();
  const typed = { currency: 'GBP', rateText: '1.1', exchangeRate: 1.1, exchangeRateSource: 'manual' } as const;
  vault.commands().saveTransaction(transfer(vault, { ...typed, rateConfirmed: true }));
  const origin = makeRateOrigin('GBP', 'EUR', '1.2', 'manual');
  const period = { scope: 'frozen', startsOn: '2025-01-01', reviewEveryDays: 0 } as const;
  const review = { confirmed: true, from: 'GBP', to: 'EUR', origin, ...period };
  vault.commit((wallet) => ({ wallet: saveRatePolicy(wallet, review) }));
  const [received] = entries(vault, USD) as [Transaction];
  const edit = { amountText: '108', destinationAmount: 100, destinationAmountText: '100', date: '2025-03-12' } as const;
  vault.commands(USD).updateTransaction(received.id, transfer(vault, edit, USD), false);
  const { id, revision } = vault.wallet(EUR).settings.ratePolicies?.[0] ?? {};
  expect(entries(vault, EUR)[1]).toMatchObject({
    date: '2025-03-12',
    rateText: '1.1',
    rateUse: { retrieval: 'saved-entry', overridePolicy: { id, revision } },
  });
});

test('the rate of an old entry is not the last one used because the entry has another name', () => {
  const vault = openVault();
  const dollars = (rateText: string) =>
    testInput(vault.wallet(EUR), {
      currency: 'USD',
      rateText,
      exchangeRate: Number(rateText),
      exchangeRateSource: 'manual',
      rateConfirmed: true,
    });
  const lastRate = () => vault.wallet(EUR).settings.cachedRates['USD/EUR']?.rateText;
  const commands = vault.commands();
  commands.saveTransaction(dollars('0.8'));
  commands.saveTransaction(dollars('0.9'));
  const [, old] = entries(vault, EUR) as [Transaction, Transaction];
  commands.updateTransaction(old.id, { ...dollars('0.8'), name: 'Supper' }, false);
  expect(lastRate()).toBe('0.9');
  commands.updateTransaction(old.id, dollars('0.7'), false);
  expect(lastRate()).toBe('0.7');
});

test('a fee in a foreign currency is paid at the rate of the money sent', () => {
  const vault = openVault();
  const origin = makeRateOrigin('GBP', 'EUR', '1.2', 'manual', undefined, TEST_TIME);
  const scope = { scope: 'day', startsOn: '2025-03-10', reviewEveryDays: 0 } as const;
  const ratePolicyReview = { confirmed: true, from: 'GBP', to: 'EUR', origin, ...scope };
  const typed = { currency: 'GBP', rateText: '1.1', exchangeRate: 1.1, exchangeRateSource: 'manual' } as const;
  vault.commands().saveTransaction(transfer(vault, { ...typed, ratePolicyReview }));
  expect(entries(vault, EUR).map(briefly)).toEqual([
    '2025-03-10 posted spent expense Fees 180',
    '2025-03-10 posted moved expense Transfer 12000',
  ]);
  expect(vault.wallet(EUR).settings.cachedRates['GBP/EUR']).toMatchObject({ rateText: '1.2', timestamp: TEST_TIME });
});

test('a fee of nothing is no entry', () => {
  const vault = openVault();
  vault.commands().saveTransaction(transfer(vault, { transferFee: 0, transferFeeText: '0.00' }));
  expect(entries(vault, EUR)).toHaveLength(1);
});

test.each<[string, Partial<TransactionInput>]>([
  ['Choose a different wallet and enter the amount received.', { destinationWalletId: EUR }],
  ['Choose a different wallet and enter the amount received.', { destinationAmount: 0 }],
  ['This wallet or its currency changed.', { destinationContext: undefined }],
  ['Enter a valid transfer amount.', { transferFee: -1, transferFeeText: '-1' }],
  ['Enter a valid transfer amount.', { destinationAmountText: 'much' }],
])('%s (%#)', (message, fields) => {
  const vault = openVault();
  expect(() => vault.commands().saveTransaction(transfer(vault, fields))).toThrow(message);
  expect(vault.wallets.flatMap(({ transactions }) => transactions)).toEqual([]);
});

test('what was entered as a transfer stays one, and nothing else becomes one', () => {
  const vault = openVault();
  const commands = vault.commands();
  commands.saveTransaction(testInput(vault.wallet(EUR)));
  const [lunch] = entries(vault, EUR) as [Transaction];
  const moveLunch = () => commands.updateTransaction(lunch.id, transfer(vault), false);
  expect(moveLunch).toThrow('Delete this entry and add a new transfer instead.');

  commands.saveTransaction(transfer(vault));
  const [, sent] = entries(vault, EUR) as [Transaction, Transaction];
  const spend = () => commands.updateTransaction(sent.id, testInput(vault.wallet(EUR)), false);
  expect(spend).toThrow('Keep this as a transfer.');
  const redirect = () => commands.updateTransaction(sent.id, transfer(vault, { destinationWalletId: EUR }), false);
  expect(redirect).toThrow('To move this transfer to another wallet');
});

test('fees and balance checks go on after their categories have taken other names', () => {
  const vault = openVault();
  const rename = (type: EntryType, from: string, to: string) =>
    vault.commit((wallet) => {
      const identity = wallet.settings.categoryIdentities?.find(
        ({ name, ...other }) => name === from && other.type === type,
      );
      return { wallet: renameCategory(wallet, identity?.id ?? '', to) };
    });
  const check = (amountText: string) =>
    vault.commit((wallet) => ({ wallet: reconcileWallet(wallet, amountText, '2025-03-10', '2025-03-10') }));
  check('-5');
  rename('expense', 'Fees', 'Charges');
  rename('expense', 'Balance correction', 'Adjustments');
  check('-7');
  vault.commands().saveTransaction(transfer(vault));
  expect(entries(vault, EUR).map(({ category }) => category)).toEqual([
    'Charges',
    'Transfer',
    'Adjustments',
    'Adjustments',
  ]);
  const typed = () => vault.commands().saveTransaction(testInput(vault.wallet(EUR), { category: 'Fees' }));
  expect(typed).toThrow('Some category names or references conflict.');

  rename('expense', 'Bills', 'Fees'); // another category under the old name changes nothing
  vault.commands().saveTransaction(transfer(vault));
  expect(entries(vault, EUR)[0]?.category).toBe('Charges');
});

test('a split entry is whole again after its categories merge', () => {
  const vault = openVault();
  vault.commands().saveTransaction(testInput(vault.wallet(EUR), { splits }));
  expect(entries(vault, EUR)[0]).toMatchObject({ category: 'Groceries', splits: [{ amount: 1000 }, { amount: 250 }] });
  vault.commit((wallet) => {
    const id = (name: string) =>
      wallet.settings.categoryIdentities?.find((identity) => identity.name === name && identity.type === 'expense')
        ?.id ?? '';
    const merge = { kind: 'merge', id: id('Groceries'), targetId: id('Treats'), shared: true } as const;
    return { wallet: applyCategoryAction(wallet, { ...merge, basis: JSON.stringify(wallet) }) };
  });
  const [merged] = entries(vault, EUR);
  expect(merged).toMatchObject({ category: 'Treats', amount: 1250, revision: 2 });
  expect(merged).not.toHaveProperty('splits');
  expect(vault.wallet(EUR).categories.expense).not.toContain('Groceries');
});

test('a split expense can turn out to be income', () => {
  const vault = openVault();
  vault.commands().saveTransaction(testInput(vault.wallet(EUR), { splits }));
  const [{ id }] = entries(vault, EUR) as [Transaction];
  vault.commands().updateTransaction(id, testInput(vault.wallet(EUR), { type: 'income' }), false);
  expect(vault.wallet(EUR).categories.income.slice(-2)).toEqual(['Groceries', 'Treats']);
});

test('the colour of another category does not spill onto a split entry', () => {
  const vault = openVault();
  vault.commands().saveTransaction(testInput(vault.wallet(EUR), { splits }));
  const [{ id }] = entries(vault, EUR) as [Transaction];
  const edit = testInput(vault.wallet(EUR), { category: 'Noodles', categoryColor: '#000000' });
  vault.commands().updateTransaction(id, edit, false);
  expect(vault.wallet(EUR).categoryColors.expense).toMatchObject({ Groceries: '#C05BCB' });
});

test('a repeated expense starts its schedule, an edited one starts none', () => {
  const vault = openVault();
  const monthly = { recurringFrequency: 'monthly', recurringMode: 'remind_only' } as const;
  const commands = vault.commands();
  commands.saveTransaction(testInput(vault.wallet(EUR), monthly));
  const [rule] = vault.wallet(EUR).recurringEntries;
  expect(rule).toMatchObject({ startDate: '2025-03-10', nextDate: '2025-04-10', mode: 'remind_only' });
  const [first] = entries(vault, EUR) as [Transaction];
  expect(first).toMatchObject({ recurringEntryId: rule?.id, occurrenceKey: `${rule?.id}:2025-03-10` });

  const dearer = testInput(vault.wallet(EUR), { ...monthly, amountText: '15', recurringMode: 'auto_post' });
  commands.updateTransaction(first.id, dearer, true);
  expect(vault.wallet(EUR).recurringEntries).toMatchObject([{ amount: 1500, mode: 'auto_post', revision: 2 }]);
});

test('a rate reviewed with an entry is saved and used', () => {
  const vault = openVault();
  const origin = makeRateOrigin('GBP', 'EUR', '1.2', 'manual', undefined, TEST_TIME);
  const scope = { scope: 'year', startsOn: '2025-03-10', reviewEveryDays: 30 } as const;
  const ratePolicyReview = { confirmed: true, from: 'GBP', to: 'EUR', origin, ...scope };
  const rate = { exchangeRate: 1.1, rateText: '1.1', exchangeRateSource: 'manual' } as const;
  vault.commands().saveTransaction(testInput(vault.wallet(EUR), { currency: 'GBP', ...rate, ratePolicyReview }));
  const [policy] = vault.wallet(EUR).settings.ratePolicies ?? [];
  expect(entries(vault, EUR)[0]).toMatchObject({
    amount: 1500,
    rateUse: { retrieval: 'saved-policy', policyId: policy?.id, policyRevision: 1 },
  });
});

test('a new category takes its colour, or another that can be told apart', () => {
  const vault = openVault();
  const save = (category: string, fields: Partial<TransactionInput> = {}) =>
    vault.commands().saveTransaction(testInput(vault.wallet(EUR), { category, ...fields }));
  save('Garden', { categoryColor: '#b07a22' });
  save('Pets', { categoryColor: '#B07A23' });
  save('Salary');
  const { categoryColors, categories } = vault.wallet(EUR);
  expect(categories.expense.slice(-3)).toEqual(['Garden', 'Pets', 'Salary']);
  expect(categoryColors.expense).toMatchObject({ Garden: '#B07A22', Pets: '#4C7A6A', Salary: '#5EAD37' });
});

test('receipts are attached to the entry as it was seen', () => {
  const vault = openVault();
  const commands = vault.commands();
  commands.saveTransaction(testInput(vault.wallet(EUR)));
  const [{ id }] = entries(vault, EUR) as [Transaction];
  const pdf = { id: 'r', name: 'Receipt', mimeType: 'application/pdf', data: 'JVBERi0x' } as const;
  const attach = (revision: number, receipts: readonly (typeof pdf)[]) =>
    commands.updateReceipts(captureWalletContext(vault.wallet(EUR)), id, revision, receipts);
  attach(1, [pdf]);
  expect(entries(vault, EUR)).toMatchObject([{ receipts: [pdf], revision: 2 }]);
  expect(() => attach(1, [])).toThrow('This entry changed.');
  expect(() => attach(2, [pdf, pdf])).toThrow('Use JPEG, PNG, WebP or PDF receipts');
  attach(2, []);
  expect(entries(vault, EUR)[0]).not.toHaveProperty('receipts');
});

test('only the last deletion can be undone, and once', () => {
  const vault = openVault();
  const commands = vault.commands();
  commands.saveTransaction(testInput(vault.wallet(EUR)));
  commands.saveTransaction(transfer(vault));
  const [fee, , lunch] = entries(vault, EUR) as [Transaction, Transaction, Transaction];
  const [received] = entries(vault, USD) as [Transaction];
  commands.deleteTransaction(lunch.id, false);
  vault.commands(USD).deleteTransaction(received.id, false);
  expect(vault.wallets.flatMap(({ transactions }) => transactions)).toEqual([]);

  expect(() => commands.restoreTransaction(lunch)).toThrow('Undo is no longer available.');
  commands.restoreTransaction(received);
  expect(vault.wallets.map(({ transactions }) => transactions.length)).toEqual([2, 1]);
  expect(entries(vault, EUR).find(({ id }) => id === fee.id)?.revision).toBe(3);
  expect(() => commands.restoreTransaction(received)).toThrow('Undo is no longer available.');
});

test.each<[string, readonly CategoryStep[], string]>([
  ['was renamed', [['rename', 'Charges', 'Costs']], 'Costs'],
  [
    'gave its name to another',
    [
      ['rename', 'Charges', 'Costs'],
      ['rename', 'Fees', 'Charges'],
    ],
    'Costs',
  ],
  ['was removed', [['remove', 'Charges']], 'Charges'],
  [
    'was removed and another took its name',
    [
      ['remove', 'Charges'],
      ['rename', 'Fees', 'Charges'],
    ],
    'Charges',
  ],
])('an entry and its schedule come back to their category after it %s', (_, steps, expected) => {
  const vault = openVault();
  const change = ([kind, from, name = '']: CategoryStep) =>
    vault.commit((wallet) => {
      const id = sharedCategoryItems(wallet).find((item) => item.name === from)?.id ?? '';
      return { wallet: applyCategoryAction(wallet, { kind, id, name, shared: true, basis: JSON.stringify(wallet) }) };
    });
  const commands = vault.commands();
  commands.saveTransaction(testInput(vault.wallet(EUR), { category: 'Bills', recurringFrequency: 'monthly' }));
  change(['rename', 'Bills', 'Charges']);
  const [bill] = entries(vault, EUR) as [Transaction];
  commands.deleteTransaction(bill.id, true);
  steps.forEach(change);
  commands.restoreTransaction(bill);
  const { transactions, recurringEntries, categories } = vault.wallet(EUR);
  expect([...transactions, ...recurringEntries].map(({ category }) => category)).toEqual([expected, expected]);
  expect(categories.expense.filter((name) => name === expected)).toHaveLength(1);
});

test('a form that was filled in for another currency is refused', () => {
  const vault = openVault();
  const stale: Wallet = testWallet({ financialRevision: 1 });
  expect(() => vault.commands().saveTransaction(testInput(stale))).toThrow('This wallet or its currency changed.');
});
