import { Keyboard, Platform, StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { tr } from '../../localization/translate';
import { normalizedPhrase } from '../../vault/normalizedPhrase';
import { secretInputProps } from '../interaction/secretInputProps';
import { type } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';
import { fieldWidth, LONGEST_SECRET } from './SecretInput';
import { invalidProps, useFieldStyles } from './TextField';

const PHRASE_WORDS = 12;

interface PhraseInputProps extends Pick<TextInputProps, 'autoFocus'> {
  readonly accessibilityLabel: string;
  readonly value: string;
  readonly onChangeText: (text: string) => void;
  readonly invalid?: boolean;
  readonly disabled?: boolean;
  /** The return key of a phone puts the keyboard away and begins no new line. */
  readonly dismissOnSubmit?: boolean;
  /** Enter in a browser. */
  readonly onSubmitEditing?: (() => void) | undefined;
}

/** A recovery phrase, shown in clear. Written left to right in every language. */
export function PhraseInput({
  accessibilityLabel,
  invalid = false,
  disabled = false,
  dismissOnSubmit = false,
  onSubmitEditing,
  ...field
}: PhraseInputProps) {
  const colors = useThemeColors();
  const styles = useFieldStyles();
  // Enter begins a new line until all words are there: some people write them one below the other.
  const complete = normalizedPhrase(field.value).split(' ').length === PHRASE_WORDS;
  const submits = Platform.OS === 'web' && complete && { blurOnSubmit: true, onSubmitEditing };
  return (
    <TextInput
      {...field}
      {...secretInputProps}
      {...invalidProps(invalid)}
      {...(Platform.OS === 'web' ? submits : dismissOnSubmit && returnCloses)}
      multiline
      aria-label={accessibilityLabel}
      editable={!disabled}
      maxLength={LONGEST_SECRET}
      placeholder={tr('12 recovery words…')}
      placeholderTextColor={colors.muted}
      style={[styles.input, ownStyles.phrase, invalid && styles.invalid]}
    />
  );
}

const returnCloses: TextInputProps = {
  returnKeyType: 'done',
  blurOnSubmit: true,
  onSubmitEditing: Keyboard.dismiss,
};

const ownStyles = StyleSheet.create({
  phrase: {
    ...fieldWidth,
    minHeight: 112,
    ...type.body,
    textAlign: 'left',
    textAlignVertical: 'top',
    writingDirection: 'ltr',
  },
});
