import type { ComponentProps } from 'react';
import { Platform, StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { fieldSide, inputDirectionStyle } from '../../localization/presentation';
import { keepsFocus } from '../interaction/browserEnter';
import { LiveText } from '../interaction/LiveText';
import { leadsToField } from '../interaction/leadsToField';
import { wholeInView } from '../interaction/wholeInView';
import { layout, radius, space, type } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';

interface TextFieldProps extends Omit<ComponentProps<typeof TextInput>, 'aria-label' | 'placeholderTextColor'> {
  /** Stands above the field, which is called the same unless `accessibilityLabel` says more. */
  readonly label: string;
  /** Beside the label, such as "(optional)". */
  readonly aside?: string;
  /** What is wrong with the text. With "", nothing is, and the message's line is kept so that nothing jumps. */
  readonly error?: string | undefined;
  /** Says something about the field where no error stands. */
  readonly note?: string | undefined;
  /** Marks the field, for a message that stands elsewhere. */
  readonly invalid?: boolean;
}

/** A text to type, with its label and the line for its message. */
export function TextField({
  label,
  aside,
  error,
  note,
  invalid = Boolean(error),
  accessibilityLabel = label,
  style,
  ...field
}: TextFieldProps) {
  const colors = useThemeColors();
  const styles = useFieldStyles();
  return (
    <View style={styles.field}>
      <Text {...leadsToField} style={styles.label}>
        {label}
        {aside ? <Text style={styles.aside}> {aside}</Text> : null}
      </Text>
      <TextInput
        {...keepsFocus}
        autoComplete="off" // or browsers write what is typed to the disk, to fill the field again after a crash
        {...(field.multiline && wholeInView)}
        {...field}
        {...invalidProps(invalid)}
        aria-label={accessibilityLabel}
        placeholderTextColor={colors.muted}
        style={[
          styles.input,
          field.multiline && styles.lines,
          inputDirectionStyle(),
          { textAlign: fieldSide() },
          invalid && styles.invalid,
          style,
        ]}
      />
      <FieldMessage error={error} note={note} />
    </View>
  );
}

/** The line below a field. */
export function FieldMessage({ error, note = error }: Pick<TextFieldProps, 'error' | 'note'>) {
  const styles = useFieldStyles();
  if (error) {
    return (
      <LiveText urgent style={[styles.message, styles.error]}>
        {error}
      </LiveText>
    );
  }
  return note === undefined ? null : <Text style={styles.message}>{note}</Text>;
}

/** Browsers tell that a field is wrong; phones have no word for it. */
export function invalidProps(invalid: boolean): TextInputProps {
  return (Platform.OS === 'web' && invalid ? { 'aria-invalid': true } : {}) as TextInputProps;
}

/** For fields that are more than a text to type. */
export const useFieldStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    field: { gap: space.sm },
    /** Around a choice that is refused. It takes no room. */
    flawed: { borderRadius: radius.control, boxShadow: `0 0 0 2px ${colors.expense}` },
    label: { color: colors.ink, ...type.label },
    aside: { color: colors.muted, fontWeight: '400' },
    input: {
      minHeight: 52,
      paddingHorizontal: layout.cardInset,
      paddingVertical: space.md,
      borderWidth: 1,
      borderColor: colors.border,
      borderRadius: radius.control,
      backgroundColor: colors.surface,
      color: colors.ink,
      fontSize: type.body.fontSize,
    },
    lines: { minHeight: 92, textAlignVertical: 'top' },
    invalid: { borderColor: colors.expense },
    message: { minHeight: type.caption.lineHeight, color: colors.muted, ...type.caption },
    error: { color: colors.expense },
  }),
);
