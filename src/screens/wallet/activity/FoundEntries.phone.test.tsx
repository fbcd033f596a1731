import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import { act, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { FoundEntries } from './FoundEntries';
import type { Activity } from './useActivity';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
});

test('what a search has left is said aloud once nobody types any more', async () => {
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mockClear();
  const said = () => announce.mock.calls.map(([message]) => message);
  const found = (key: string, count: number, narrowed = true) => {
    const activity = { key, result: { count }, searched: true } as Activity;
    return <FoundEntries activity={activity} narrowed={narrowed} />;
  };
  await render(found('', 40, false));
  const type = async (key: string, count: number) => {
    await screen.rerender(found(key, count));
    await act(() => jest.advanceTimersByTime(400));
  };
  for (const [typed, count] of [
    ['l', 12],
    ['lu', 3],
    ['lunch', 1],
  ] as const)
    await type(typed, count);
  expect(said()).toEqual([]);
  await act(() => jest.advanceTimersByTime(1000));
  expect(said()).toEqual(['1 entry']);
  await type('lunches', 0);
  await act(() => jest.advanceTimersByTime(1000));
  await screen.rerender(found('lunches', 0));
  expect(said()).toEqual(['1 entry', 'No matching entries']);
});
