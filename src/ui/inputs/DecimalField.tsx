import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { TextField } from '../controls/TextField';
import { keypadNumber } from './keypadNumber';

interface DecimalFieldProps extends ComponentProps<typeof TextField> {
  readonly value: string;
  readonly onChangeText: (text: string) => void;
  /** In which the number is typed. */
  readonly locale: string;
  /** The most that an amount can have. A rate has as many as it likes. */
  readonly decimals?: number;
}

/** An amount or a rate to type. Numbers run from left to right in every language. */
export function DecimalField({ locale, decimals, value, onChangeText, style, ...props }: DecimalFieldProps) {
  return (
    <TextField
      keyboardType="decimal-pad"
      {...props}
      value={value}
      onChangeText={(typed) => onChangeText(keypadNumber({ typed, before: value, locale, decimals }))}
      style={[styles.number, style]}
    />
  );
}

const styles = StyleSheet.create({ number: { writingDirection: 'ltr', fontVariant: ['tabular-nums'] } });
