import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { tr } from '../../localization/translate';
import { leadsToField } from '../interaction/leadsToField';
import { secretInputProps } from '../interaction/secretInputProps';
import { space } from '../layout/tokens';
import { fieldWidth, LONGEST_SECRET, SecretInput } from './SecretInput';
import { FieldMessage, useFieldStyles } from './TextField';

interface SecretFieldProps extends Pick<TextInputProps, 'autoFocus'> {
  /** English source text. */
  readonly label: string;
  readonly placeholder?: string;
  readonly value: string;
  readonly onChangeText: (text: string) => void;
  /** A recovery phrase, shown in clear, in place of a passphrase. */
  readonly recovery?: boolean;
  readonly newPassphrase?: boolean;
  readonly disabled?: boolean;
  readonly dismissOnSubmit?: boolean;
  /** Stands beside the field. */
  readonly submit?: ReactNode;
  readonly onSubmit?: (() => void) | undefined;
  /** What is wrong with the text. With "", nothing is, and the message's line is kept. */
  readonly error?: string;
  /** Marks the field, for a message that stands elsewhere. */
  readonly invalid?: boolean;
  /** Says something about the text where no error stands. */
  readonly note?: string;
}

/** Always written left to right. */
export function SecretField({
  label,
  recovery = false,
  submit,
  error,
  invalid = false,
  note,
  ...props
}: SecretFieldProps) {
  const styles = useFieldStyles();
  const { value, onChangeText, disabled = false, dismissOnSubmit = false, onSubmit } = props;
  return (
    <View style={styles.field}>
      <Text {...leadsToField} style={styles.label}>
        {tr(label)}
      </Text>
      <View style={ownStyles.row}>
        {recovery ? (
          <TextInput
            {...secretInputProps}
            {...(dismissOnSubmit && returnCloses)}
            aria-label={tr(label)}
            value={value}
            onChangeText={onChangeText}
            editable={!disabled}
            maxLength={LONGEST_SECRET}
            multiline
            style={[styles.input, ownStyles.phrase]}
          />
        ) : (
          <SecretInput
            accessibilityLabel={tr(label)}
            placeholder={props.placeholder}
            invalid={invalid || Boolean(error)}
            value={value}
            onChangeText={onChangeText}
            newPassphrase={props.newPassphrase}
            disabled={disabled}
            autoFocus={props.autoFocus}
            onSubmitEditing={onSubmit}
          />
        )}
        {submit}
      </View>
      <FieldMessage error={error} note={note} />
    </View>
  );
}

const returnCloses: TextInputProps = {
  returnKeyType: 'done',
  blurOnSubmit: true,
  onSubmitEditing: Keyboard.dismiss,
};

const ownStyles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', gap: space.md },
  phrase: { ...fieldWidth, minHeight: 110, textAlign: 'left', textAlignVertical: 'top', writingDirection: 'ltr' },
});
