import { expect, test } from 'vitest';
import { testRule } from '../../ledger/testing/records';
import type { Budget } from '../../ledger/types';
import { unlockedVault } from '../root';
import { openedVault } from '../testing/testRoot';
import { updateBudgets, updateRecurring } from './planning';

test('budgets that have changed since they were shown are not replaced', async () => {
  const { root } = await openedVault();
  const stored = () => unlockedVault(root)?.wallet.budgets ?? [];
  const currency = unlockedVault(root)?.wallet.settings.baseCurrency ?? '';
  const budget = (id: string): Budget => ({ id, category: 'Groceries', limit: 100, currency, period: 'monthly' });
  const shown = stored();
  const first = updateBudgets(root, [budget('first')], shown);
  const second = updateBudgets(root, [budget('second')], shown);
  await first;
  await expect(second).rejects.toThrow('The budgets changed. Review them and try again.');
  expect(stored().map(({ id }) => id)).toEqual(['first']);
});

test('schedules that have changed since they were shown are not replaced', async () => {
  const { root } = await openedVault();
  const stored = () => unlockedVault(root)?.wallet.recurringEntries ?? [];
  const baseCurrency = unlockedVault(root)?.wallet.settings.baseCurrency ?? '';
  const rule = testRule({
    baseCurrency,
    originalCurrency: baseCurrency,
    startDate: '2999-01-01',
    nextDate: '2999-01-01',
  });
  await updateRecurring(root, [rule], []);
  await expect(updateRecurring(root, [], [])).rejects.toThrow('The schedules changed. Review them and try again.');
  expect(stored()).toMatchObject([{ id: rule.id }]);
  await updateRecurring(root, [], stored());
  expect(unlockedVault(root)?.wallet).toMatchObject({ recurringEntries: [], tombstones: [{ entityId: rule.id }] });
});
