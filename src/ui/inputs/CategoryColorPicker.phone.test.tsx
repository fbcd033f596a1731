import { expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { CategoryColorPicker } from './CategoryColorPicker';

test('a colour is chosen from the palette, typed, or found on the bar', async () => {
  const onChange = jest.fn();
  await render(<CategoryColorPicker value="2878d0" onChange={onChange} palette={['#2878D0', '#5EAD37']} />);
  expect(screen.getByRole('button', { name: 'Category color #2878D0' })).toBeSelected();
  await fireEvent.press(screen.getByRole('button', { name: 'Category color #5EAD37' }));
  await fireEvent.changeText(screen.getByLabelText('Custom category color in hexadecimal'), '#28d');

  const bar = screen.getByLabelText('Pick any color');
  const slide = (locationX: number) => fireEvent(bar, 'responderMove', { nativeEvent: { locationX } });
  await slide(50); // nothing is laid out yet
  await fireEvent(bar, 'layout', { nativeEvent: { layout: { width: 200 } } });
  for (const x of [250, -20]) await slide(x);
  for (const actionName of ['decrement', 'decrement', 'increment']) {
    await fireEvent(bar, 'accessibilityAction', { nativeEvent: { actionName } });
  }
  expect(onChange.mock.calls.flat()).toEqual('#5EAD37 #28d #C52628 #C52626 #C52675 #C526C5 #C52675'.split(' '));
});

test('a disabled colour stays', async () => {
  const onChange = jest.fn();
  await render(<CategoryColorPicker disabled value="" onChange={onChange} palette={['#2878D0']} />);
  await fireEvent.press(screen.getByRole('button', { name: 'Category color #2878D0' }));
  const action = { nativeEvent: { actionName: 'increment' } };
  await fireEvent(screen.getByLabelText('Pick any color'), 'accessibilityAction', action);
  expect(onChange).not.toHaveBeenCalled();
});
