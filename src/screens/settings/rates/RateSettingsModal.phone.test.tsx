import { expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { addCalendarDays, dateKey } from '../../../ledger/dates';
import { makeRateOrigin } from '../../../ledger/rates/rateOrigins';
import type { RateSettingsAction } from '../../../ledger/requests';
import { testWallet } from '../../../ledger/testing/records';
import type { RatePolicy, Wallet } from '../../../ledger/types';
import { configureFormatting } from '../../../localization/formattingStore';
import { RateSettingsModal } from './RateSettingsModal';

const press = (name: RegExp | string) => fireEvent.press(screen.getByRole('button', { name }));
const today = dateKey(new Date());

function savedRate(from: string, days: Partial<RatePolicy>): RatePolicy {
  return {
    version: 1,
    id: `rate-${from}`,
    revision: 3,
    from,
    to: 'EUR',
    origin: makeRateOrigin(from, 'EUR', '0.9', 'manual'),
    scope: 'frozen',
    startsOn: addCalendarDays(today, -30),
    reviewEveryDays: 7,
    lastReviewedOn: addCalendarDays(today, -7),
    ...days,
  };
}

async function openRates(ratePolicies: readonly RatePolicy[], onAction: (action: RateSettingsAction) => Promise<void>) {
  const reminders = {
    available: true,
    scheduled: 0,
    enabled: false,
    busy: false,
    error: '',
    deferred: 0,
    openRequested: false,
    onChange: jest.fn(async () => undefined),
    onRetry: jest.fn(),
    onDismiss: jest.fn(),
  };
  const pageWith = (wallet: Wallet) => (
    <RateSettingsModal
      wallet={wallet}
      wallets={[wallet]}
      reminders={reminders}
      onSwitchWallet={jest.fn(async () => undefined)}
      onAction={onAction}
      onClearEstimates={jest.fn(async () => undefined)}
      onClose={jest.fn()}
    />
  );
  const walletWith = (rates: readonly RatePolicy[]) => testWallet({ baseCurrency: 'EUR', ratePolicies: rates });
  const { rerender } = await render(pageWith(walletWith(ratePolicies)));
  return { changeRates: (rates: readonly RatePolicy[]) => rerender(pageWith(walletWith(rates))) };
}

test('a saved rate says what is due, is confirmed or removed, and keeps its page open when that fails', async () => {
  const onAction = jest.fn(async (_action: RateSettingsAction) => undefined);
  onAction.mockRejectedValueOnce(new Error('Your saved rate changed. Review it again.'));
  await openRates(
    [
      savedRate('USD', {}),
      savedRate('CHF', { lastReviewedOn: addCalendarDays(today, -6) }),
      savedRate('GBP', { scope: 'day', endsOn: addCalendarDays(today, -1), startsOn: addCalendarDays(today, -1) }),
    ],
    onAction,
  );
  expect(screen.getByText(/Review due/)).toBeTruthy();
  expect(screen.getByText(/Expired/)).toBeTruthy();

  await press(/^1 USD = 0.9 EUR/);
  await press('Checked, keep this rate');
  expect(await screen.findByText('Your saved rate changed. Review it again.')).toBeTruthy();
  await press('Stop using this saved rate');
  await press('Confirm removal');
  expect(onAction.mock.calls).toEqual([
    [{ kind: 'reviewed', id: 'rate-USD', revision: 3, confirmed: true }],
    [{ kind: 'remove', id: 'rate-USD', revision: 3, confirmed: true }],
  ]);
  expect(screen.queryByText('Confirm removal')).toBeNull();
});

test('a rate that another device saves meanwhile is not replaced unseen', async () => {
  const onAction = jest.fn(async (_action: RateSettingsAction) => undefined);
  const { changeRates } = await openRates([savedRate('USD', {})], onAction);
  await press(/^1 USD = 0.9 EUR/);
  await changeRates([savedRate('USD', { revision: 4, origin: makeRateOrigin('USD', 'EUR', '0.8', 'manual') })]);
  await press('Save this rate choice');
  expect(onAction.mock.calls).toMatchObject([[{ kind: 'save', review: { expectedRevision: 3 } }]]);
});

test('a new rate is read as it is written where its owner lives', async () => {
  configureFormatting('fr-FR', 'EUR');
  const onAction = jest.fn(async (_action: RateSettingsAction) => undefined);
  await openRates([], onAction);
  await press('Add an exchange rate');
  await press(/USD/);
  await fireEvent.changeText(screen.getByLabelText('Exchange rate'), '1 000,5');
  await press('Save this rate choice');
  expect(onAction).not.toHaveBeenCalled();
  await fireEvent.changeText(screen.getByLabelText('Exchange rate'), '0,92');
  await press('Save this rate choice');
  expect(onAction.mock.calls).toMatchObject([
    [{ kind: 'save', review: { from: 'USD', to: 'EUR', origin: { rateText: '0.92' }, startsOn: today } }],
  ]);
});
