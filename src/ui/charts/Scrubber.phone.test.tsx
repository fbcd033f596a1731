import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { configureFormatting } from '../../localization/formattingStore';
import { type ChartTouch, Scrubber } from './Scrubber';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  configureFormatting('en-IE', 'EUR', 'en');
});

const slide = ({ along }: ChartTouch, down: ChartTouch) => 4 + Math.round((along - down.along) / 10);

function Chart({ holdMs = 0 }: { readonly holdMs?: number }) {
  const [scrubbed, setScrubbed] = useState<number>();
  const [read, setRead] = useState(4);
  return (
    <Scrubber
      label="Spending by day"
      count={7}
      position={read}
      valueText={`day ${read}`}
      tickAt={slide}
      holdMs={holdMs}
      onScrub={setScrubbed}
      onRead={(tick) => setRead(tick ?? 4)}
    >
      <Text>{scrubbed === undefined ? 'at rest' : `finger on ${scrubbed}`}</Text>
    </Scrubber>
  );
}

const chart = () => screen.getByRole('adjustable');
const finger = (event: string, pageX: number) =>
  fireEvent(chart(), event, { nativeEvent: { pageX, locationX: 0, locationY: 0 } });

test('a finger reads tick by tick once it has rested, never beyond the ends, and leaves the chart at rest', async () => {
  await render(<Chart holdMs={220} />);
  await finger('responderGrant', 100);
  await finger('responderMove', 130);
  expect(screen.getByText('at rest')).toBeTruthy();
  await act(async () => jest.advanceTimersByTime(220));
  expect(screen.getByText('finger on 4')).toBeTruthy();
  await finger('responderMove', 90);
  expect(screen.getByText('finger on 3')).toBeTruthy();
  await finger('responderMove', 500);
  expect(screen.getByText('finger on 6')).toBeTruthy();
  await finger('responderRelease', 500);
  expect(screen.getByText('at rest')).toBeTruthy();
});

test('an Arabic reader slides to the left to go on', async () => {
  configureFormatting('ar-EG', 'EUR', 'ar');
  await render(<Chart />);
  await finger('responderGrant', 100);
  await finger('responderMove', 80);
  expect(screen.getByText('finger on 6')).toBeTruthy();
});

test('a screen reader steps through the same ticks', async () => {
  await render(<Chart />);
  const step = (actionName: string) => fireEvent(chart(), 'accessibilityAction', { nativeEvent: { actionName } });
  for (let press = 0; press < 4; press++) await step('increment');
  expect(chart()).toHaveAccessibilityValue({ text: 'day 6' });
  await step('decrement');
  expect(chart()).toHaveAccessibilityValue({ text: 'day 5' });
});
