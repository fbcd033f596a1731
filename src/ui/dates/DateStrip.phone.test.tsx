import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DateStrip } from './DateStrip';

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2026, 2, 31, 23, 59, 59) });
});
afterEach(() => {
  jest.useRealTimers();
});

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('another month can be looked at without choosing a day of it', async () => {
  const onChange = jest.fn();
  const onMonthChange = jest.fn();
  await render(<DateStrip selectedDate="2026-03-31" persistent onChange={onChange} onMonthChange={onMonthChange} />);
  expect(screen.queryByRole('button', { name: 'Today' })).toBeNull();
  await press('March 2026, Choose month and year');
  await press('Next year');
  await press('February 2027');
  expect(onMonthChange.mock.calls).toEqual([['2026-03'], ['2027-03'], ['2027-02']]);
  expect(onChange).not.toHaveBeenCalled();

  await press('Sunday, February 28, 2027');
  await press('Today');
  expect(onChange.mock.calls).toEqual([['2027-02-28'], ['2026-03-31']]);
});

test('a disabled control chooses nothing', async () => {
  const onChange = jest.fn();
  await render(<DateStrip selectedDate="2026-03-31" disabled onChange={onChange} />);
  await press('March 30, 2026');
  expect(onChange).not.toHaveBeenCalled();
});

test('a surface opens as it was last used', async () => {
  const strip = (surface: string) => <DateStrip selectedDate="2026-03-31" surface={surface} onChange={() => {}} />;
  const { unmount } = await render(strip('entry'));
  await fireEvent.press(screen.getByRole('radio', { name: 'Month' }));
  await unmount();
  await render(strip('entry'));
  expect(screen.getByLabelText('March 2026, Choose month and year')).toBeTruthy();
  await render(strip('balance-check'));
  expect(screen.getByLabelText('March 30, 2026')).toBeTruthy();
});

test('today moves on at midnight', async () => {
  await render(<DateStrip selectedDate="2026-04-01" persistent onChange={() => {}} />);
  expect(screen.getByRole('button', { name: 'Today' })).toBeTruthy();
  await act(async () => jest.advanceTimersByTime(1000));
  expect(screen.queryByRole('button', { name: 'Today' })).toBeNull();
});
