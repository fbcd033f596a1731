import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import { act, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Text } from 'react-native';
import { Appear } from './Appear';
import { Leaving } from './Leaving';

const notice = (
  <Appear>
    <Text>Saved</Text>
  </Appear>
);
const shown = () => screen.queryByText('Saved', { includeHiddenElements: true });

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

const fade = () => act(async () => jest.advanceTimersByTime(400));

test('a notice fades out where it stood, and nobody can reach it meanwhile', async () => {
  const { rerender } = await render(<Leaving>{notice}</Leaving>);
  await rerender(<Leaving>{null}</Leaving>);
  expect([screen.queryByText('Saved'), shown()]).toEqual([null, expect.anything()]);
  await fade();
  expect(shown()).toBeNull();

  await rerender(<Leaving>{notice}</Leaving>);
  await rerender(<Leaving>{null}</Leaving>);
  await rerender(<Leaving>{notice}</Leaving>);
  await fade();
  expect(screen.getByText('Saved')).toBeTruthy();
});

test('without motion it is gone at once', async () => {
  const listeners = jest.mocked(AccessibilityInfo.addEventListener).mock.calls;
  const { rerender } = await render(<Leaving>{notice}</Leaving>);
  await act(() => {
    for (const [, tell] of listeners) (tell as (reduced: boolean) => void)(true);
  });
  await rerender(<Leaving>{null}</Leaving>);
  expect(shown()).toBeNull();
});
