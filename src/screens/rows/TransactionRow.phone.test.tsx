import { expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { addCalendarDays, dateKey } from '../../ledger/dates';
import { testEntry } from '../../ledger/testing/records';
import { configureFormatting, formatDate } from '../../localization/formattingStore';
import { TransactionRow } from './TransactionRow';

configureFormatting('en-IE', 'EUR');

const today = dateKey(new Date());
const day = formatDate(today, { month: 'short', day: 'numeric' });
const lunch = testEntry({ date: today, category: 'Eating out' });
const paidAbroad = { originalCurrency: 'CHF', originalAmount: 4800 };

test.each([
  ['a recorded entry', lunch, { showDate: false }, 'Lunch, Eating out, −€12.50'],
  ['its day where the list does not tell it', lunch, {}, `Lunch, ${day}, Eating out, −€12.50`],
  [
    'its year where it is another one',
    { ...lunch, date: '2019-03-10' as const },
    {},
    'Lunch, 10 Mar 2019, Eating out, −€12.50',
  ],
  [
    'a recorded entry of tomorrow',
    { ...lunch, date: addCalendarDays(today, 1) },
    { showDate: false },
    'Lunch, Eating out, −€12.50',
  ],
  [
    'a forecast that is due',
    { ...lunch, status: 'projected' as const },
    { showDate: false },
    'Lunch, Eating out, Needs confirmation, −€12.50',
  ],
  [
    'what was paid in another currency',
    { ...lunch, ...paidAbroad },
    { showDate: false },
    'Lunch, Eating out, −€12.50, Originally CHF\u00a048.00, rate frozen',
  ],
])('reads out %s', async (_case, transaction, props, label) => {
  await render(<TransactionRow transaction={transaction} categoryColor="#2878D0" onPress={jest.fn()} {...props} />);
  expect(screen.getAllByRole('button').map((button) => button.props.accessibilityLabel)).toEqual([label]);
});

test('opens the entry, its day and its category from targets of their own', async () => {
  const [onPress, onDatePress, onCategoryPress] = [jest.fn(), jest.fn(), jest.fn()];
  await render(
    <TransactionRow transaction={lunch} categoryColor="#2878D0" {...{ onPress, onDatePress, onCategoryPress }} />,
  );
  await fireEvent.press(screen.getByRole('button', { name: `View ${day} in Calendar` }));
  await fireEvent.press(screen.getByRole('button', { name: /^Filter Activity by .*Eating out/ }));
  expect(onPress).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByRole('button', { name: /^Lunch/ }));
  expect([onPress, onDatePress, onCategoryPress].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 1]);
});
