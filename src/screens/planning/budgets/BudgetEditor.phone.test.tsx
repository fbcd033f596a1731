import { beforeEach, expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { dateKey } from '../../../ledger/dates';
import { budgetPeriodStart } from '../../../ledger/rollover';
import { testEntry, testWallet } from '../../../ledger/testing/records';
import type { Budget } from '../../../ledger/types';
import { configureFormatting } from '../../../localization/formattingStore';
import { addMessages, tr } from '../../../localization/translate';
import { BudgetEditor } from './BudgetEditor';

beforeEach(() => configureFormatting('en-IE', 'EUR'));

const today = dateKey(new Date());
const budget = (category: string, fields: Partial<Budget> = {}): Budget => ({
  id: category,
  category,
  limit: 10_000,
  currency: 'EUR',
  period: 'monthly',
  ...fields,
});
const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

/** Shows the wallet as its changes leave it. */
async function edit(...budgets: readonly Budget[]) {
  const transactions = [testEntry({ date: today, amount: 12_000, category: 'Bills' })];
  let wallet = testWallet({}, { budgets, transactions });
  const page = () => <BudgetEditor state={wallet} onUpdateBudgets={onUpdateBudgets} onClose={jest.fn()} />;
  const onUpdateBudgets = async (next: readonly Budget[]) => {
    wallet = { ...wallet, budgets: next };
    await rerender(page());
  };
  const { rerender } = await render(page());
  return { stored: () => wallet.budgets };
}

test('a limit is set, overspent, changed and removed, and the others stay as they are', async () => {
  const yearly = budget('Bills', { id: 'year', period: 'yearly' });
  const { stored } = await edit(yearly, budget('Eating out'));
  await press('Add a budget');
  expect(screen.getByRole('switch', { name: 'Carry balance forward' })).toBeTruthy();
  await fireEvent.press(screen.getByRole('radio', { name: 'Bills' }));
  await type('Budget limit for Bills in EUR', '100');
  await press('Save budget');
  await press('Bills, €120.00 of €100.00');
  expect(screen.getByLabelText('Budget limit for Bills in EUR').props.value).toBe('100.00');

  await type('Budget limit for Bills in EUR', '-5');
  await press('Save budget');
  expect(await screen.findByText('Bills: Enter zero or a positive limit. Leave blank to remove it.')).toBeTruthy();
  await type('Budget limit for Bills in EUR', '150');
  await fireEvent.press(screen.getByRole('switch', { name: 'Rollover for Bills, monthly' }));
  await press('Save budget');
  const start = budgetPeriodStart('monthly', today);
  expect(stored()).toMatchObject([
    { id: 'year' },
    { id: 'Eating out', limit: 10_000 },
    { category: 'Bills', limit: 15_000, rollover: { since: start, limits: [{ start, limit: 15_000 }] } },
  ]);

  await press('Bills, €120.00 of €150.00');
  await press('Save budget');
  expect(stored()[2]).toHaveProperty('rollover');
  await press('Bills, €120.00 of €150.00');
  await press('Remove budget');
  expect(screen.getByRole('button', { name: 'Save budget' })).toBeDisabled();
  await press('Remove budget');
  expect(stored().map(({ id }) => id)).toEqual(['year', 'Eating out']);
});

test('a budget beyond all measure keeps none of its period from being mended', async () => {
  const since = budgetPeriodStart('monthly', '2020-01-01');
  const limit = Number.MAX_SAFE_INTEGER;
  const { stored } = await edit(
    budget('Bills'),
    budget('Fees', { limit, rollover: { since, limits: [{ start: since, limit }] } }),
  );
  expect(await screen.findByText(/^Budget totals are unavailable/)).toBeTruthy();
  await fireEvent(screen.getByRole('button', { name: /^Fees/ }), 'accessibilityAction', {
    nativeEvent: { actionName: 'remove' },
  });
  expect(stored()).toMatchObject([budget('Bills')]);
  expect(await screen.findByRole('button', { name: 'Bills, €120.00 of €100.00' })).toBeTruthy();
});

test('what is wrong with a limit is told in the language of the app', async () => {
  const reason = 'Enter zero or a positive limit. Leave blank to remove it.';
  addMessages({ fr: { [reason]: 'Zéro ou une limite positive.' } });
  configureFormatting('fr-FR', 'EUR', 'fr');
  const french = (key: string) => tr(key, 'fr');
  await edit(budget('Bills'));
  await fireEvent.press(await screen.findByRole('button', { name: RegExp(`^${french('Bills')}`) }));
  await fireEvent.changeText(screen.getByDisplayValue('100,00'), '-1');
  await press(french('Save budget'));
  expect(await screen.findByText(`${french('Bills')}: ${french(reason)}`)).toBeTruthy();
  expect(french(reason)).not.toBe(reason);
});
