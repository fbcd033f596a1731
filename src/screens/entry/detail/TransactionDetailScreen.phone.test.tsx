import { expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { reconnectGoogle } from '../../../cloud/storage/googleConnection';
import { testEntry, testWallet } from '../../../ledger/testing/records';
import type { StoredReceipt, Transaction } from '../../../ledger/types';
import { pickDocument } from '../../../platform/pickers';
import { TransactionDetailScreen } from './TransactionDetailScreen';

jest.mock('../../../platform/pickers', () => ({ pickDocument: jest.fn(async () => undefined) }));

async function open(transaction: Transaction) {
  const actions = {
    onClose: jest.fn(),
    onEdit: jest.fn(),
    onDelete: jest.fn(),
    onEditCategoryColor: jest.fn(async (_: string) => {}),
    onSaveReceipts: jest.fn(async (_: readonly StoredReceipt[]) => {}),
    onDownloadReceipt: jest.fn(async () => {}),
    onViewCategory: jest.fn(),
    onViewDate: jest.fn(),
  };
  const page = (shown: Transaction) => (
    <TransactionDetailScreen transaction={shown} state={testWallet()} actionError="" {...actions} />
  );
  const { rerender } = await render(page(transaction));
  return { ...actions, show: (changed: Transaction) => rerender(page(changed)) };
}

test('a category gets another colour, and a refusal is gone with the next attempt', async () => {
  const { onEditCategoryColor } = await open(testEntry({ category: 'Eating out' }));
  await fireEvent.press(screen.getByText('Edit category color'));
  const code = screen.getByLabelText('Custom category color in hexadecimal');
  await fireEvent.changeText(code, 'green');
  await fireEvent.press(screen.getByLabelText('Save category color'));
  expect(screen.getByRole('alert')).toHaveTextContent('Enter a color code such as #2878D0.');
  await fireEvent.changeText(code, '000');
  expect(screen.queryByRole('alert')).toBeNull();
  await fireEvent.press(screen.getByLabelText('Save category color'));
  expect(onEditCategoryColor).toHaveBeenCalledWith('#000000');
  expect(screen.queryByLabelText('Save category color')).toBeNull();
});

test('a transfer offers no colour, which nobody would keep', async () => {
  await open(testEntry({ action: 'moved', category: 'Transfer', transferGroupId: 'group' }));
  expect(screen.getByText('Delete Transaction')).toBeTruthy();
  expect(screen.queryByText('Edit category color')).toBeNull();
});

test.each([
  ['a planned entry offers its changes', 'pending_confirmation', 1],
  ['what a schedule will bring one day offers none, which nobody could save', 'projected', 0],
] as const)('%s', async (_, status, offers) => {
  await open(testEntry({ status, date: '2999-01-01' }));
  expect(screen.getByText('Lunch')).toBeTruthy();
  expect(screen.queryAllByLabelText('Edit Transaction')).toHaveLength(offers);
  for (const change of ['Add photo', 'Delete Transaction']) expect(screen.queryAllByText(change)).toHaveLength(offers);
});

test('a double tap takes one photo off an entry, though the next lies under the finger then', async () => {
  jest.useFakeTimers({ now: 0 });
  const photos = ['1', '2', '3'].map((id) => ({ id, name: id, mimeType: 'image/jpeg', data: '/9j/' }) as const);
  const { onSaveReceipts, show } = await open(testEntry({ receipts: photos }));
  const tapFirstBin = () => fireEvent.press(screen.getAllByLabelText(/^Remove receipt/)[0] as never);
  await tapFirstBin();
  await show(testEntry({ receipts: photos.slice(1) }));
  jest.setSystemTime(500);
  await tapFirstBin();
  await fireEvent.press(screen.getByText('Add file')); // which takes the place of the last photo
  expect(pickDocument).not.toHaveBeenCalled();
  expect(onSaveReceipts).toHaveBeenCalledTimes(1);
  jest.setSystemTime(700);
  await tapFirstBin();
  expect(onSaveReceipts).toHaveBeenLastCalledWith(photos.slice(2));
  jest.useRealTimers();
});

test('a photo that Google refuses comes with the way to a new sign-in', async () => {
  const photo = { id: '1', name: 'Bill', mimeType: 'image/jpeg', sha256: 'a'.repeat(64), size: 1 } as const;
  const { onDownloadReceipt } = await open(testEntry({ receipts: [photo] }));
  expect(screen.queryByText('Connect Google Drive')).toBeNull();
  onDownloadReceipt.mockRejectedValue(reconnectGoogle());
  await fireEvent.press(screen.getByText('Preview receipt'));
  expect(screen.getByText('Connect Google Drive')).toBeTruthy();
});
