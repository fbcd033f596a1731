import { expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { DecimalField } from './DecimalField';

/** English as in Britain, on a phone in Germany. */
jest.mock('expo-localization', () => ({ getLocales: () => [{ languageTag: 'en-GB', decimalSeparator: ',' }] }));

function Field({ decimals }: { readonly decimals: number | undefined }) {
  const [value, setValue] = useState('');
  return <DecimalField label="Number" locale="en-GB" decimals={decimals} value={value} onChangeText={setValue} />;
}

test.each([
  ['a rate', '1,085', undefined, '1.085'],
  ['an amount with a digit too many', '12,500', 2, '12.500'],
])('%s has decimals behind the mark of the keypad, whatever the language', async (_, keys, decimals, held) => {
  await render(<Field decimals={decimals} />);
  const field = () => screen.getByLabelText('Number');
  for (const key of keys) await fireEvent.changeText(field(), field().props.value + key);
  expect(field().props.value).toBe(held);
});
