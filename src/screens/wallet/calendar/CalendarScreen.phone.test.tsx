import { expect, jest, test } from '@jest/globals';
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { testEntry, testWallet } from '../../../ledger/testing/records';
import { configureFormatting } from '../../../localization/formattingStore';
import { ContentWidthContext } from '../../../ui/layout/screenArea';
import { NativeTabRoot } from '../../../ui/tabs/NativeTabRoot';
import { CalendarScreen } from './CalendarScreen';

configureFormatting('en-GB', 'EUR');

const state = testWallet(
  {},
  { transactions: [testEntry(), testEntry({ id: 'pay', type: 'income', date: '2025-03-01' })] },
);

test.each([
  { columns: 'one column', width: 390, month: false },
  { columns: 'two', width: 1700, month: true }, // the tests' letters are twice as large as usual
])('shows a day in $columns and opens its entries', async ({ width, month }) => {
  const [onOpenTransaction, onSelectedDateChange] = [jest.fn(), jest.fn()];
  await render(
    <NavigationContainer>
      <NativeTabRoot>
        <ContentWidthContext value={width}>
          <CalendarScreen state={state} selectedDate="2025-03-10" {...{ onOpenTransaction, onSelectedDateChange }} />
        </ContentWidthContext>
      </NativeTabRoot>
    </NavigationContainer>,
  );
  expect(await screen.findByText('Total: 1')).toBeTruthy();
  expect(screen.queryByText('March in') !== null).toBe(month);
  await fireEvent.press(screen.getByRole('button', { name: 'Lunch, Eating out, −€12.50' }));
  expect(onOpenTransaction).toHaveBeenCalledWith(expect.objectContaining({ id: 'entry-a' }));
  await fireEvent.press(screen.getByRole('button', { name: /\b9 March/ }));
  expect(onSelectedDateChange).toHaveBeenCalledWith('2025-03-09');
});
