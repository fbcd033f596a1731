import { beforeEach, expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { replaceRecurringRules } from '../../../ledger/recurring/schedules';
import { testRule, testWallet } from '../../../ledger/testing/records';
import type { RecurringRule } from '../../../ledger/types';
import { configureFormatting } from '../../../localization/formattingStore';
import type { DeadlineReminderState } from '../../../reminders/reminderSwitch';
import { RecurringScreen } from './RecurringScreen';

beforeEach(() => configureFormatting('en-IE', 'EUR'));

const DATES = { startDate: '2999-01-31', nextDate: '2999-01-31' } as const;
const rule = (title: string, fields: Partial<RecurringRule> = {}) =>
  testRule({ id: title, title, ...DATES, ...fields });
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const card = (title: string) => within(screen.getByLabelText(title));

const reminders: DeadlineReminderState = {
  available: true,
  enabled: false,
  busy: false,
  error: '',
  scheduledDays: 0,
  deferredDays: 0,
  needsReview: [],
  onChange: async () => undefined,
  onRetry: () => undefined,
  onTest: async () => undefined,
};

/** Shows the wallet as its changes leave it. */
async function open(rules: readonly RecurringRule[], deadlineReminders = reminders) {
  let wallet = testWallet({}, { recurringEntries: rules });
  const save = jest.fn(async (next: readonly RecurringRule[]) => {
    wallet = replaceRecurringRules(wallet, next);
    await rerender(page());
  });
  const page = () => (
    <RecurringScreen
      presented
      state={wallet}
      deadlineReminders={deadlineReminders}
      onUpdate={save}
      onAdd={jest.fn()}
      onClose={jest.fn()}
    />
  );
  const { rerender } = await render(page());
  return { save, stored: () => wallet.recurringEntries };
}

test('a new price is typed like every other amount, can be taken back, and leaves the other schedules alone', async () => {
  const rent = rule('Rent');
  const { stored } = await open([rent, rule('Music')]);
  await fireEvent.press(card('Music').getByText('Edit schedule'));
  const amount = () => screen.getByLabelText('Amount for Music in EUR');
  expect(amount().props.value).toBe('12.50');
  await fireEvent.changeText(amount(), '0');
  await press('Save changes');
  expect(await screen.findByText('Enter an amount greater than zero.')).toBeTruthy();
  await fireEvent.changeText(amount(), '1,000');
  await press('Save changes');
  expect(stored()).toMatchObject([rent, { amount: 1250, priceChanges: [{ amount: 100_000 }] }]);
  expect(screen.queryByLabelText('Amount for Music in EUR')).toBeNull();

  await press('Remove scheduled price change');
  expect(card('Rent').getByRole('switch')).toBeDisabled();
  await press('Remove price change');
  expect(stored()).toMatchObject([rent, { priceChanges: [] }]);
});

test('a removal that fails stays open and tells why on its own card', async () => {
  const { save, stored } = await open([rule('Rent'), rule('Music')]);
  await fireEvent.press(card('Music').getByText('Remove'));
  save.mockRejectedValueOnce(new Error('The schedules changed. Review them and try again.'));
  await press('Remove schedule');
  expect(card('Music').getByText('The schedules changed. Review them and try again.')).toBeTruthy();
  await press('Remove schedule');
  expect(stored().map(({ id }) => id)).toEqual(['Rent']);
});

test('a question about a schedule that another device removes goes with it', async () => {
  const { save, stored } = await open([rule('Rent'), rule('Music')]);
  await fireEvent.press(card('Music').getByText('Remove'));
  expect(card('Rent').getByRole('switch')).toBeDisabled();
  await save(stored().slice(0, 1));
  expect(card('Rent').getByRole('switch')).toBeEnabled();
});

test('an ended schedule rests, and one that cannot be added up can still be repaired', async () => {
  const ended = rule('Gym', { endDate: '2999-01-30' });
  await open([ended, rule('Broken', { amount: -1 })]);
  expect(card('Gym').getByText(/Ended 30 Jan 2999/)).toBeTruthy();
  expect(card('Gym').getByText('Missed dates will be skipped when resumed.')).toBeTruthy();
  expect(card('Gym').getByRole('switch')).toBeDisabled();
  expect(screen.getByText(/^Active schedules: 1/)).toBeTruthy();
  expect(screen.queryByText('Average monthly cost')).toBeNull();
  expect(card('Broken').getByText('Edit schedule')).toBeTruthy();
});

test('a payment in another currency does not promise to log itself at a rate that nobody saved', async () => {
  await open([rule('Rent'), rule('Hosting', { originalCurrency: 'USD' })]);
  expect(card('Rent').getByText('Auto-logs on due date')).toBeTruthy();
  expect(card('Hosting').getByText('Asks you to confirm')).toBeTruthy();
  expect(card('Hosting').getByText(/unless you add them with a saved exchange rate/)).toBeTruthy();
  await fireEvent.press(card('Hosting').getByText('Asks you to confirm'));
  expect(card('Hosting').queryByText(/unless you add them with a saved exchange rate/)).toBeNull();
});

test('reminders tell how they stand, and a test of them only that it failed', async () => {
  const onTest = async () => {
    throw new Error('Notification permission is required.');
  };
  await open([], { ...reminders, enabled: true, deferredDays: 2, needsReview: ['2025-01-01'], onTest });
  expect(screen.getByText('No repeating transactions')).toBeTruthy();
  expect(screen.getByText(/^More dates are waiting/)).toBeTruthy();
  await fireEvent.press(screen.getByText('Reminder settings'));
  await press('Test reminder');
  expect(await screen.findByText(/^Could not schedule the test/)).toBeTruthy();
});
