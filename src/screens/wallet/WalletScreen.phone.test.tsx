import { beforeEach, expect, jest, test } from '@jest/globals';
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { addCalendarDays, dateKey } from '../../ledger/dates';
import { testEntry, testWallet } from '../../ledger/testing/records';
import { configureFormatting } from '../../localization/formattingStore';
import { ContentWidthContext } from '../../ui/layout/screenArea';
import { SettingsStack } from '../../ui/pages/SettingsStack';
import { WalletScreen, type WalletScreenProps } from './WalletScreen';

beforeEach(() => configureFormatting('en-IE', 'EUR'));

const today = dateKey(new Date());
const transactions = [
  testEntry({ id: 'lunch', date: today }),
  testEntry({
    id: 'rent',
    title: 'Rent',
    date: addCalendarDays(today, 3),
    amount: 60_000,
    status: 'pending_confirmation',
  }),
  testEntry({ id: 'shoes', title: 'Shoes', date: addCalendarDays(today, -1), amount: 5000 }),
];

function page({ width = 390, ...props }: Partial<WalletScreenProps> & { readonly width?: number }) {
  return (
    <NavigationContainer>
      <SettingsStack>
        <ContentWidthContext value={width}>
          <WalletScreen
            state={testWallet({}, { openingBalance: 10_000, transactions })}
            onOpenAdd={jest.fn()}
            {...props}
          />
        </ContentWidthContext>
      </SettingsStack>
    </NavigationContainer>
  );
}

test('shows the balance and the entries by day, plans behind their fold', async () => {
  const onOpenTransaction = jest.fn();
  await render(page({ onOpenTransaction }));
  expect(await screen.findByText('€37.50')).toBeTruthy();
  expect(await screen.findByText('Today')).toBeTruthy();
  expect(screen.getByText('Yesterday')).toBeTruthy();
  expect(screen.queryByText('Rent')).toBeNull();

  await fireEvent.press(screen.getByRole('button', { name: '1 planned, -€600.00' }));
  expect(screen.getByText('Rent')).toBeTruthy();
  expect(screen.getByText('Planned')).toBeTruthy();

  await fireEvent.press(screen.getByRole('button', { name: /^Lunch, .*, Eating out, -€12.50$/ }));
  expect(onOpenTransaction).toHaveBeenCalledWith(expect.objectContaining({ id: 'lunch' }));

  await fireEvent.press(screen.getByRole('button', { name: 'Hide balance' }));
  expect(screen.queryByText('€37.50')).toBeNull();
});

test('a hidden balance stays hidden when the phone is turned', async () => {
  await render(page({}));
  await fireEvent.press(screen.getByRole('button', { name: 'Hide balance' }));
  await screen.rerender(page({ width: 1700 })); // the tests' letters are twice as large as usual
  expect(screen.getByText('••••••')).toBeTruthy();
});

test('an empty wallet asks for its first entry', async () => {
  const onOpenAdd = jest.fn();
  await render(page({ state: testWallet(), onOpenAdd }));
  await fireEvent.press(await screen.findByText('Add transaction'));
  expect(onOpenAdd).toHaveBeenCalledTimes(1);
});
