import { expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { addCalendarDays, dateKey } from '../../../ledger/dates';
import { testEntry, testWallet } from '../../../ledger/testing/records';
import { configureFormatting } from '../../../localization/formattingStore';
import { NeedsAttentionScreen } from './NeedsAttentionScreen';

configureFormatting('en-GB', 'EUR');

const today = dateKey(new Date());
const rent = testEntry({ title: 'Rent', status: 'pending_confirmation', action: 'moved' });
const later = { ...rent, id: 'later', title: 'Holiday', date: addCalendarDays(today, 3) };

test.each([
  ['what is due', [rent, later], 'Choose an entry to review.'],
  ['plans alone', [later], 'No entries due today. Your future plans are below.'],
  ['nothing', [], 'No entries to review or planned for later.'],
])('tells what to do with %s', async (_case, transactions, introduction) => {
  const onOpenEntry = jest.fn();
  const wallet = testWallet({}, { transactions });
  await render(<NeedsAttentionScreen wallet={wallet} onClose={jest.fn()} onOpenEntry={onOpenEntry} />);
  expect(screen.getByText(introduction)).toBeTruthy();
  expect(screen.queryAllByText(/^(Past due|Planned)$/)).toHaveLength(transactions.length);
  for (const { title } of transactions)
    await fireEvent.press(screen.getByRole('button', { name: RegExp(`^${title}`) }));
  expect(onOpenEntry.mock.calls).toEqual(wallet.transactions.map((entry) => [entry]));
});

test('an entry is read with all that its row shows', async () => {
  await render(
    <NeedsAttentionScreen
      wallet={testWallet({}, { transactions: [rent] })}
      onClose={jest.fn()}
      onOpenEntry={jest.fn()}
    />,
  );
  expect(screen.getByRole('button', { name: 'Rent, 10 Mar 2025, Eating out, Transfer out, −€12.50' })).toBeTruthy();
});
