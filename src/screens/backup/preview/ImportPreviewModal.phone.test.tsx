import { expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { applyDebtAction } from '../../../ledger/debts';
import { testWallet } from '../../../ledger/testing/records';
import { testSnapshot } from '../../../ledger/testing/TestVault';
import { ImportPreviewModal } from './ImportPreviewModal';

jest.mock('expo-crypto', () => ({ randomUUID: () => 'new-debt' }));

test('a merge says beforehand that it leaves the debts in the backup', async () => {
  const local = testWallet();
  const terms = { counterparty: 'Sam', direction: 'receivable', principalText: '50', openedOn: '2025-03-10' } as const;
  const backup = applyDebtAction(local, { kind: 'create', ...terms, dueOn: '', memo: '' });
  await render(
    <ImportPreviewModal
      visible
      snapshot={testSnapshot(backup)}
      restoreScope="wallet"
      localWallet={local}
      targetWallet={local}
      busy={false}
      error=""
      onReplace={jest.fn()}
      onMerge={jest.fn()}
      onCancel={jest.fn()}
    />,
  );
  await fireEvent.press(screen.getByRole('radio', { name: /Merge with this wallet/ }));
  expect(screen.getByText('Debts from the backup are not merged.')).toBeTruthy();
});
