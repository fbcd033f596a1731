import { expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { OnboardingButton } from './OnboardingButton';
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
