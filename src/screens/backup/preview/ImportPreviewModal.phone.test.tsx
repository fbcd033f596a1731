import { expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { applyDebtAction } from '../../../ledger/debts';
import { testEntry, testWallet } from '../../../ledger/testing/records';
import { testSnapshot } from '../../../ledger/testing/TestVault';
import type { Wallet } from '../../../ledger/types';
import { ImportPreviewModal } from './ImportPreviewModal';

const local = testWallet();

const showPreview = (backup: Wallet) =>
  render(
    <ImportPreviewModal
      visible
      snapshot={testSnapshot(backup)}
      restoreScope="wallet"
      vault={{ wallet: local, wallets: [local] }}
      targetWallet={local}
      busy={false}
      error=""
      onReplace={jest.fn()}
      onMerge={jest.fn()}
      onCancel={jest.fn()}
    />,
  );

test('a merge says beforehand that it leaves the debts in the backup', async () => {
  const terms = { counterparty: 'Sam', direction: 'receivable', principalText: '50', openedOn: '2025-03-10' } as const;
  await showPreview(applyDebtAction(local, { kind: 'create', ...terms, dueOn: '', memo: '' }));
  await fireEvent.press(screen.getByRole('radio', { name: /Merge with this wallet/ }));
  expect(screen.getByText('Debts from the backup are not merged.')).toBeTruthy();
});

test('a way that the transfers of the backup close is closed as soon as it is chosen', async () => {
  const link = { action: 'moved', transferGroupId: 'group', linkedWalletId: 'elsewhere' } as const;
  await showPreview(testWallet({}, { transactions: [testEntry(link)] }));
  for (const way of [/^Merge with this wallet/, /^Replace current wallet/]) {
    await fireEvent.press(screen.getByRole('radio', { name: way }));
    expect(screen.getByText(/Choose “Add separate wallets” instead\.$/)).toBeTruthy();
    expect(screen.queryByRole('button', { name: /^(Merge|Choose|Review|Replace)/ })).toBeNull();
  }
});
