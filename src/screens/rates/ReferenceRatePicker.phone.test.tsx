import { afterEach, expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { referenceQuote } from '../../cloud/rates/referenceRates';
import { addCalendarDays, dateKey } from '../../ledger/dates';
import { LookUpRateContext } from './lookUpRate';
import { ReferenceRatePicker } from './ReferenceRatePicker';

const today = dateKey(new Date());
const month = `${today.slice(0, 7)}-01`;
const press = (name: string) => fireEvent.press(screen.getByText(name));

/** The service answers after so long, unless nobody waits any more. */
function serviceAnswers(quote: string, key: string, date: string, afterMs: number) {
  const answer = new Response(JSON.stringify([{ base: 'EUR', quote, providers: [{ key, date, rate: 4 }] }]));
  return jest.spyOn(globalThis, 'fetch').mockImplementation(
    (_, request) =>
      new Promise((resolve, reject) => {
        const timer = setTimeout(() => resolve(answer), afterMs);
        request?.signal?.addEventListener('abort', () => {
          clearTimeout(timer);
          reject(new Error('aborted'));
        });
      }),
  );
}

const wrapper = ({ children }: { readonly children: ReactNode }) => (
  <LookUpRateContext value={referenceQuote}>{children}</LookUpRateContext>
);

afterEach(() => {
  jest.restoreAllMocks();
});

test('an estimate is looked up when asked for, can be cancelled, and is used only when its reader says so', async () => {
  const service = serviceAnswers('AED', 'INFOREURO', month, 60_000);
  const onApply = jest.fn();
  await render(<ReferenceRatePicker from="AED" to="EUR" date={today} onApply={onApply} />, { wrapper });
  await press('Find an estimate');
  expect(screen.getByText('Monthly accounting estimate, not a daily market rate.')).toBeTruthy();
  expect(service).not.toHaveBeenCalled();

  await press('Load dated estimate');
  await press('Cancel lookup');
  serviceAnswers('AED', 'INFOREURO', month, 200);
  await press('Load dated estimate');
  expect(await screen.findByText('1 AED = 0.25 EUR')).toBeTruthy();
  expect(onApply).not.toHaveBeenCalled();
  await press('Use this estimate');
  expect(onApply.mock.calls).toMatchObject([[{ rateText: '0.25', effectiveDate: month }, 'network']]);
  expect(screen.queryByText('Load dated estimate')).toBeNull();
});

test('another date ends the lookup and closes it', async () => {
  const service = serviceAnswers('USD', 'ECB', today, 60_000);
  const rate = { from: 'USD', to: 'EUR', onApply: jest.fn() };
  const { rerender } = await render(<ReferenceRatePicker {...rate} date={today} />, { wrapper });
  await press('Find an estimate');
  await press('Load dated estimate');
  await rerender(<ReferenceRatePicker {...rate} date={addCalendarDays(today, -1)} />);
  expect(service.mock.calls[0]?.[1]?.signal?.aborted).toBe(true);
  expect(screen.getByRole('button')).toBeCollapsed();
});

test.each([
  ['NOK', today, 'No estimate for this pair. Enter the wallet amount or rate.'],
  ['USD', addCalendarDays(today, 1), 'For a future payment, enter an estimated amount or rate.'],
])('nothing is looked up for %s on %s', async (from, date, reason) => {
  await render(<ReferenceRatePicker from={from} to="EUR" date={date} onApply={jest.fn()} />);
  expect(screen.getByText(reason)).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
});
