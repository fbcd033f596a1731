import { expect, jest, test } from '@jest/globals';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { applyCategoryAction, type CategoryAction } from '../../../ledger/categories/actions';
import { sharedCategoryItems } from '../../../ledger/categories/sharedCategories';
import { testEntry, testWallet } from '../../../ledger/testing/records';
import type { CategoryIdentity, Wallet } from '../../../ledger/types';
import { untilDrawn } from '../../../platform/pacer';
import { CategoryManagementModal } from './CategoryManagementModal';
import { CategoryMerge } from './CategoryMerge';
import { WalletCurrencyModal } from './WalletCurrencyModal';
import { WalletManagementModal } from './WalletManagementModal';
import { WalletNameModal } from './WalletNameModal';

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const saved = async () => undefined;

test('a wallet gets its new name without the space around it, and the sheet stays open when that fails', async () => {
  const onSave = jest.fn(saved);
  const onClose = jest.fn();
  await render(<WalletNameModal name="Everyday" onSave={onSave} onClose={onClose} />);
  await type('Wallet name', ' Everyday ');
  expect(screen.getByRole('button', { name: 'Save wallet name' })).toBeDisabled();

  await type('Wallet name', 'n'.repeat(101));
  await press('Save wallet name');
  expect(await screen.findByText('Keep the wallet name to 100 characters or fewer.')).toBeTruthy();
  expect(onSave).not.toHaveBeenCalled();

  await type('Wallet name', ' Travel ');
  await press('Save wallet name');
  expect(onSave.mock.calls).toEqual([['Travel']]);
  expect(onClose).toHaveBeenCalledTimes(1);
});

/** Shows the wallet as its changes leave it. */
async function manageCategories(start: Wallet): Promise<{ wallet: Wallet }> {
  const held = { wallet: start };
  const sheet = () => <CategoryManagementModal wallet={held.wallet} onChange={onChange} onClose={jest.fn()} />;
  const onChange = async (action: CategoryAction) => {
    held.wallet = applyCategoryAction(held.wallet, action);
    await rerender(sheet());
  };
  const { rerender } = await render(sheet());
  return held;
}

test('categories are renamed, merged with all they hold, and removed when nothing uses them', async () => {
  const entries = [testEntry({ category: 'Bills' }), testEntry({ id: 'b', category: 'Eating out' })];
  const held = await manageCategories(testWallet({}, { transactions: entries }));
  await press('Bills');
  expect(screen.getByText('1 entry')).toBeTruthy();
  expect(screen.queryByText('Remove unused category')).toBeNull();
  await type('Category name', 'Fees');
  await press('Save category');
  expect(await screen.findByText('That category already exists.')).toBeTruthy();
  await type('Category name', 'Charges');
  expect(screen.queryByText('That category already exists.')).toBeNull();
  await press('Save category');
  await press('New category');
  await type('Category name', 'Bills');
  await press('Save category');
  expect(await screen.findByText('Another category used to have this name. Choose a different one.')).toBeTruthy();
  await press('Back');

  await press('Charges');
  await press('Merge into another category');
  await fireEvent.press(screen.getByRole('radio', { name: 'Eating out' }));
  await press('Confirm category merge');
  expect(held.wallet.transactions.map(({ category }) => category)).toEqual(['Eating out', 'Eating out']);

  await press('Fees');
  await press('Remove unused category');
  await press('Confirm category removal');
  expect(screen.queryByText('Fees')).toBeNull();
});

test('a category merges into none that a search has hidden since', async () => {
  const expense = Array.from({ length: 14 }, (_, index) => `Trip ${index}`);
  const wallet = testWallet({}, { categories: { income: [], expense } });
  const [category] = sharedCategoryItems(wallet) as [CategoryIdentity];
  await render(
    <CategoryMerge wallet={wallet} category={category} busy={false} onConfirm={jest.fn()} onCancel={jest.fn()} />,
  );
  await fireEvent.press(screen.getByRole('radio', { name: 'Trip 2' }));
  expect(screen.getByText('Confirm category merge')).toBeTruthy();
  await fireEvent.changeText(screen.getByPlaceholderText('Search categories'), 'Trip 3');
  expect(screen.queryByText('Confirm category merge')).toBeNull();
});

test('what income is called stands under income, also once it was renamed or is new', async () => {
  await manageCategories(testWallet());
  const tab = (name: string) => fireEvent.press(screen.getByText(name));
  await tab('Income');
  await press('Salary');
  await type('Category name', 'Wages');
  await press('Save category');
  await press('New category');
  await type('Category name', 'Tips');
  await press('Save category');
  for (const name of ['Wages', 'Tips']) expect(screen.getByRole('button', { name })).toBeTruthy();
  expect(screen.queryByText('Groceries')).toBeNull();
  await tab('Expenses');
  for (const name of ['Groceries', 'Wages', 'Tips']) expect(screen.getByRole('button', { name })).toBeTruthy();
});

test('a wallet with a history keeps its currency and leads to a new wallet', async () => {
  const wallet = testWallet(
    {},
    { transactions: [testEntry()], categoryColors: { income: {}, expense: { Gone: '#123456' } } },
  );
  const onConfirm = jest.fn(async (_preview: object) => undefined);
  await render(
    <WalletCurrencyModal
      state={wallet}
      wallets={[wallet]}
      newWallet={false}
      onConfirm={onConfirm}
      onClose={jest.fn()}
    />,
  );
  expect(screen.queryByRole('button', { name: 'Change currency' })).toBeNull();
  await press('Create a wallet in another currency');
  await type('New wallet name', 'Travel');
  await press('Create wallet');
  expect(await screen.findByText('Enter the starting balance. Enter 0 only when the balance is zero.')).toBeTruthy();

  await type('Starting balance', '0');
  await fireEvent.press(screen.getByRole('switch'));
  await press('Create wallet');
  expect(
    await screen.findByText('Category names could not be reused safely. Create a clean wallet instead.'),
  ).toBeTruthy();
  expect(screen.getByRole('switch')).not.toBeChecked();
  await press('Create wallet');
  expect(onConfirm.mock.calls).toMatchObject([[{ mode: 'new', destination: { settings: { walletName: 'Travel' } } }]]);
});

test('a wallet goes as it was reviewed, and only when its owner knows the passphrase and what it means', async () => {
  const wallets = [
    testWallet({ walletId: 'b' }),
    testWallet({}, { transactions: [testEntry({ linkedWalletId: 'b' })] }),
  ];
  const onDeleteOne = jest.fn(async (..._review: unknown[]) =>
    Promise.reject(new Error('The passphrase is incorrect.')),
  );
  const onClose = jest.fn();
  const actions = { onDeleteOne, onClose, onShareOne: saved, onDeleteAll: jest.fn(), onSaveBackup: jest.fn() };
  const sheet = (wallet: Wallet) => (
    <WalletManagementModal {...actions} mode="delete" wallet={wallet} wallets={wallets} />
  );
  const [other, open] = wallets as [Wallet, Wallet];
  const { rerender } = await render(sheet(open));
  expect(screen.getByText(/their link to this wallet is removed/)).toBeTruthy();
  await type('Current passphrase', 'violet harbour');
  expect(screen.getByRole('button', { name: 'Permanently delete this wallet' })).toBeDisabled();
  await fireEvent.press(screen.getByRole('checkbox'));
  await rerender(sheet(other));
  await act(async () => {
    await press('Permanently delete this wallet');
    await untilDrawn();
  });
  expect(screen.getByText('The passphrase is incorrect.')).toBeTruthy();
  expect(onDeleteOne.mock.calls).toMatchObject([[{ walletId: open.settings.walletId }, 'violet harbour', true]]);
  expect(onClose).not.toHaveBeenCalled();
});
