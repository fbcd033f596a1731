import { expect, jest, test } from '@jest/globals';
import { act, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, type MeasureInWindowOnSuccessCallback, Platform, Text, View } from 'react-native';
import { FormScrollView } from './FormScrollView';

test('the foot of a form below a header stays above the keyboard', async () => {
  // A page of 700 under a header of 80, and a keyboard that begins at 480.
  const measure = jest.fn((tell: MeasureInWindowOnSuccessCallback) => tell(0, 80, 400, 700));
  Object.assign(View.prototype, { measureInWindow: measure });
  await render(
    <FormScrollView>
      <Text>Last field</Text>
    </FormScrollView>,
  );
  const room = () => screen.root?.props.style;
  const keyboard = { screenX: 0, screenY: 480, width: 400, height: 300 };
  await act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: keyboard }));
  expect(room()).toMatchObject([{ flex: 1 }, { paddingBottom: Platform.OS === 'android' ? 300 : 0 }]);
  await act(() => DeviceEventEmitter.emit('keyboardDidHide', null));
  expect(room()).toMatchObject([{ flex: 1 }, { paddingBottom: 0 }]);
});
