import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { TextField } from '../../../ui/controls/TextField';
import { keypadNumber } from '../../../ui/inputs/keypadNumber';
import { browserEnter } from '../../../ui/interaction/browserEnter';
import { useThemeColors } from '../../../ui/theme/appearance';
import type { EntryField } from '../draft/entryIssue';
import type { EntryForm } from '../useEntryForm';

interface NumberFieldProps extends Omit<ComponentProps<typeof TextField>, 'ref' | 'style'> {
  readonly value: string;
  readonly onChangeText: (text: string) => void;
  readonly form: EntryForm;
  /** The place that a refusal sends the person to. */
  readonly field: EntryField;
}

/** An amount or a rate. Numbers run from left to right in every language. */
export function NumberField({ form, field, value, onChangeText, editable = true, ...props }: NumberFieldProps) {
  const { inkSoft, surfaceMuted } = useThemeColors();
  return (
    <TextField
      {...props}
      ref={form.register(field)}
      keyboardType="decimal-pad"
      value={value}
      invalid={form.isFlawed(field)}
      onChangeText={(typed) => onChangeText(keypadNumber(typed, value, form.context.locale))}
      editable={editable && !form.saving}
      {...browserEnter(form.save)}
      style={[styles.number, !editable && { color: inkSoft, backgroundColor: surfaceMuted }]}
    />
  );
}

const styles = StyleSheet.create({ number: { writingDirection: 'ltr', fontVariant: ['tabular-nums'] } });
