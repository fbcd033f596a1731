import { expect, jest, test } from '@jest/globals';
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { Dimensions, Text } from 'react-native';
import { OnboardingButton } from '../../controls/OnboardingButton';
import { OnboardingLayout } from './OnboardingLayout';

test('the frame shows the form, its actions and the way back', async () => {
  const back = jest.fn();
  const next = jest.fn();
  await render(
    <OnboardingLayout direction="ltr" onBack={back} actions={<OnboardingButton label="Continue" onPress={next} />}>
      <Text>Name your wallet</Text>
    </OnboardingLayout>,
  );

  expect(screen.getByText('Name your wallet')).toBeTruthy();
  await fireEvent.press(screen.getByRole('button', { name: 'Continue' }));
  expect(next).toHaveBeenCalledTimes(1);
  await fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(back).toHaveBeenCalledTimes(1);
});

test('a form has all of a phone that lies on its side', async () => {
  const hold = (width: number, height: number) =>
    act(() => Dimensions.set({ window: { width, height, scale: 2, fontScale: 1 } }));
  const layout = (
    <OnboardingLayout direction="ltr" hero={<Text>Picture</Text>} actions={<Text>Continue</Text>}>
      <Text>Name your wallet</Text>
    </OnboardingLayout>
  );
  const scrolled = () => within(screen.getByTestId('onboarding-form-pane'));
  await hold(390, 844);
  await render(layout);
  expect([scrolled().queryByText('Picture'), scrolled().queryByText('Continue')]).toEqual([expect.anything(), null]);
  await hold(844, 390);
  expect([scrolled().queryByText('Picture'), scrolled().queryByText('Continue')]).toEqual([null, expect.anything()]);
});
