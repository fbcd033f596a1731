import { expect, jest, test } from '@jest/globals';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { makeRateOrigin } from '../../ledger/rates/rateOrigins';
import { testWallet } from '../../ledger/testing/records';
import type { RatePolicy } from '../../ledger/types';
import { RateChoice } from './RateChoice';

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('in the settings a saved rate shows its days and its reminder, and the page confirms it', async () => {
  const saved: RatePolicy = {
    version: 1,
    id: 'rate-a',
    revision: 1,
    from: 'USD',
    to: 'EUR',
    origin: makeRateOrigin('USD', 'EUR', '0.9', 'manual'),
    scope: 'week',
    startsOn: '2025-03-10',
    endsOn: '2025-03-16',
    reviewEveryDays: 14,
    lastReviewedOn: '2025-03-10',
  };
  const wallet = testWallet({ ratePolicies: [saved] });
  const onConfirm = jest.fn();
  const onEdit = jest.fn();
  const submit = createRef<() => void>();
  const rate = { wallet, from: 'USD', date: '2025-03-10', text: '0.9' } as const;
  await render(
    <RateChoice {...rate} allowTransaction={false} onEdit={onEdit} onConfirm={onConfirm} submitRef={submit} />,
  );
  expect(screen.getByText(/^Replaces the saved rate/)).toBeTruthy();
  await fireEvent.changeText(screen.getByDisplayValue('14'), '400');
  await act(async () => submit.current?.());
  expect(screen.getByText('Choose a reminder interval from 0 to 366 days.')).toBeTruthy();

  await press('Review reminder, Custom');
  await fireEvent.press(screen.getByRole('menuitem', { name: 'Weekly' }));
  expect(screen.queryByLabelText('Review interval in days')).toBeNull();
  await press('Use this rate for, One week');
  await fireEvent.press(screen.getByRole('menuitem', { name: 'Until I change it' }));
  await act(async () => submit.current?.());
  expect(onEdit).toHaveBeenCalledTimes(3);
  expect(onConfirm.mock.calls).toMatchObject([[{}, { scope: 'frozen', reviewEveryDays: 7, expectedRevision: 1 }]]);
});
