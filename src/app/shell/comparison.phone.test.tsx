import { expect, test } from '@jest/globals';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { addMonthsClamped, dateKey, monthOf } from '../../ledger/dates';
import { testEntry, testWallet } from '../../ledger/testing/records';
import { createRoot } from '../root';
import type { UnlockedVault } from '../rootState';
import { ComparisonSurface } from './ComparisonSurface';
import { openComparison } from './comparison';
import { createShell } from './shell';
import { RootContext } from './useOpenVault';
import { ShellContext } from './useShell';

test('the comparison begins with the month that it was opened from', async () => {
  const lastMonth = addMonthsClamped(dateKey(new Date()), -1);
  const wallet = testWallet({}, { transactions: [testEntry({ date: lastMonth, amount: 4200 })] });
  const root = createRoot();
  root.state.set({ vault: { mode: 'unlocked', wallet, wallets: [wallet] } as Partial<UnlockedVault> as UnlockedVault });
  const shell = createShell(root);
  await render(
    <RootContext value={root}>
      <ShellContext value={shell}>
        <ComparisonSurface />
      </ShellContext>
    </RootContext>,
  );
  expect(screen.queryByText('Compare periods')).toBeNull();

  await act(async () => openComparison(shell, monthOf(lastMonth)));
  expect(screen.getByRole('radio', { name: 'Last month' })).toBeChecked();
  expect(await screen.findByLabelText('Current period, Spending after refunds, $42.00')).toBeTruthy();
  expect(screen.getByLabelText('Previous period, Spending after refunds, $0.00')).toBeTruthy();

  await fireEvent.press(screen.getByRole('button', { name: 'Back to Insights' }));
  expect(screen.queryByText('Compare periods')).toBeNull();
});
