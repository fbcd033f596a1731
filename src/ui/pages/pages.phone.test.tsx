import { expect, jest, test } from '@jest/globals';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactNode, useState } from 'react';
import { Text } from 'react-native';
import { SecretField } from '../controls/SecretField';
import { SettingsRow } from '../controls/SettingsRow';
import { SubmitArrow } from '../controls/SubmitArrow';
import { DateStrip } from '../dates/DateStrip';
import { AmountStepper } from '../inputs/AmountStepper';
import { CurrencyPickerModal } from '../inputs/CurrencyPickerModal';
import { RecurringFrequencyControl } from '../inputs/RecurringFrequencyControl';
import { SettingsPicker } from '../inputs/SettingsPicker';
import { AccessibleModal } from './AccessibleModal';
import { Editor } from './Editor';
import { SettingsPanePresentation } from './pageContexts';
import { SettingsStack } from './SettingsStack';

const noop = () => {};

interface LockSettingProps {
  readonly onSave?: () => Promise<void>;
  readonly onRemoved?: () => void;
  readonly onDismiss?: () => void;
}

function LockSetting({ onSave, onRemoved, onDismiss }: LockSettingProps) {
  const [open, setOpen] = useState(false);
  const [seconds, setSeconds] = useState('60');
  const remove = () => {
    onRemoved?.();
    setOpen(false);
  };
  return (
    <>
      <SettingsRow icon="lock-closed-outline" label="Auto-lock" value={seconds} onPress={() => setOpen(true)} />
      <AccessibleModal visible={open} onRequestClose={remove} onDismiss={onDismiss}>
        <SettingsPicker
          title="Auto-lock"
          options={[
            { value: '60', label: '1 minute' },
            { value: '300', label: '5 minutes' },
          ]}
          selected={seconds}
          onSelect={async (value) => {
            await onSave?.();
            setSeconds(value);
          }}
          onClose={() => setOpen(false)}
        />
      </AccessibleModal>
    </>
  );
}

async function openPicker(setting: ReactNode, modalHost = false) {
  const navigation = createNavigationContainerRef();
  await render(
    <NavigationContainer ref={navigation}>
      <SettingsStack modalHost={modalHost}>{setting}</SettingsStack>
    </NavigationContainer>,
  );
  await fireEvent.press(screen.getByRole('button', { name: 'Auto-lock, 60' }));
  return navigation;
}

test.each([false, true])('a picker saves and goes (modal host: %s)', async (modalHost) => {
  await openPicker(<LockSetting />, modalHost);
  await fireEvent.press(screen.getByRole('radio', { name: '5 minutes' }));
  await fireEvent.press(screen.getByLabelText('Done'));
  expect(screen.getByRole('button', { name: 'Auto-lock, 300' })).toBeTruthy();
  expect(screen.queryByRole('radio')).toBeNull();
});

test('a page that the user removes tells its owner once', async () => {
  const onRemoved = jest.fn();
  const onDismiss = jest.fn();
  const navigation = await openPicker(<LockSetting onRemoved={onRemoved} onDismiss={onDismiss} />);
  await act(async () => navigation.goBack());
  expect(screen.queryByRole('radio')).toBeNull();
  expect(onRemoved).toHaveBeenCalledTimes(1);
  expect(onDismiss).not.toHaveBeenCalled();
});

test('a page that is saving stays until its owner closes it', async () => {
  const onRemoved = jest.fn();
  const onDismiss = jest.fn();
  let finish = noop;
  const saving = new Promise<void>((resolve) => {
    finish = resolve;
  });
  const navigation = await openPicker(
    <LockSetting onSave={() => saving} onRemoved={onRemoved} onDismiss={onDismiss} />,
  );
  await fireEvent.press(screen.getByLabelText('Done'));
  await act(async () => navigation.goBack());
  expect(screen.getAllByRole('radio')).toHaveLength(2);

  await act(async () => finish());
  expect(screen.queryByRole('radio')).toBeNull();
  expect(onRemoved).not.toHaveBeenCalled();
  expect(onDismiss).toHaveBeenCalledTimes(1);
});

function Steps() {
  const [step, setStep] = useState(2);
  return (
    <AccessibleModal nativeEditor visible={step > 0} stepsBack={step > 1} onRequestClose={() => setStep(step - 1)}>
      <Text>Step {step}</Text>
    </AccessibleModal>
  );
}

test('a page with a step back inside stays until that is taken', async () => {
  const navigation = createNavigationContainerRef();
  await render(
    <NavigationContainer ref={navigation}>
      <SettingsStack modalHost>
        <Steps />
      </SettingsStack>
    </NavigationContainer>,
  );
  await act(async () => navigation.goBack());
  expect(screen.getByText('Step 1')).toBeTruthy();
  await act(async () => navigation.goBack());
  expect(screen.queryByText(/Step/)).toBeNull();
});

test('a section stands in the pane of a wide screen, and what it opens on a page', async () => {
  const section = (active: boolean) => (
    <NavigationContainer>
      <SettingsStack>
        <SettingsPanePresentation value={{ inline: true, active }}>
          <AccessibleModal visible>
            <LockSetting />
          </AccessibleModal>
        </SettingsPanePresentation>
      </SettingsStack>
    </NavigationContainer>
  );
  await render(section(true));
  await fireEvent.press(screen.getByRole('button', { name: 'Auto-lock, 60' }));
  expect(screen.getAllByRole('radio')).toHaveLength(2);

  await screen.rerender(section(false));
  expect(screen.queryByRole('button', { name: 'Auto-lock, 60' })).toBeNull();
});

test('the controls of a form draw', async () => {
  await render(
    <Editor title="New transaction" onClose={noop} saveAction={{ label: 'Done', onPress: noop }}>
      <SecretField
        label="Passphrase"
        value=""
        onChangeText={noop}
        submit={<SubmitArrow label="Unlock" onPress={noop} />}
      />
      <DateStrip selectedDate="2026-03-31" onChange={noop} />
      <DateStrip selectedDate="2026-03-31" onChange={noop} persistent />
      <AmountStepper accessibilityLabel="Amount" value="12.5" onChangeText={noop} />
      <RecurringFrequencyControl frequency="custom" onChange={noop} />
      <CurrencyPickerModal visible locale="en" selected="SEK" onClose={noop} onSelect={noop} />
    </Editor>,
  );
  expect(screen.getByText('Swedish Krona')).toBeTruthy();
});
