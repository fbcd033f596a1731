import { Platform, Pressable, StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { passphraseInputProps } from '../../ui/controls/secretInputProps';
import { Icon } from '../../ui/icons/Icon';
import { layout, space } from '../../ui/layout/tokens';
import { useThemeColors } from '../../ui/theme/appearance';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';

interface SecretInputProps extends Pick<TextInputProps, 'autoFocus' | 'placeholder' | 'value' | 'onChangeText'> {
  readonly accessibilityLabel: string;
  readonly newPassphrase?: boolean;
  /** The large field of the unlock page. */
  readonly prominent?: boolean;
  readonly invalid?: boolean;
  readonly visible: boolean;
  readonly onToggle: () => void;
  readonly revealLabel: string;
  /** Without it the return key only puts the keyboard away. */
  readonly onSubmitEditing?: (() => void) | undefined;
}

/** A passphrase, masked until its owner wants to see it. Written left to right in every language. */
export function SecretInput({
  accessibilityLabel,
  newPassphrase = false,
  prominent = false,
  invalid = false,
  visible,
  onToggle,
  revealLabel,
  onSubmitEditing,
  ...field
}: SecretInputProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  return (
    <View style={[styles.shell, prominent && styles.wide]}>
      <TextInput
        {...field}
        {...(newPassphrase ? newPassphraseProps : passphraseInputProps)}
        {...invalidProps(invalid)}
        aria-label={accessibilityLabel}
        secureTextEntry={!visible}
        returnKeyType={onSubmitEditing ? 'go' : 'done'}
        blurOnSubmit={Platform.OS !== 'web'} // a mistyped passphrase is corrected at once
        onSubmitEditing={onSubmitEditing}
        placeholderTextColor={colors.muted}
        style={[styles.field, prominent && styles.prominent, invalid && styles.invalid]}
      />
      <Pressable
        role="button"
        aria-label={revealLabel}
        aria-expanded={visible}
        hitSlop={{ left: 8, right: 8 }}
        onPress={onToggle}
        style={styles.reveal}
      >
        <Icon name={visible ? 'eye-off-outline' : 'eye-outline'} size={22} color={colors.muted} />
      </Pressable>
    </View>
  );
}

const newPassphraseProps = {
  ...passphraseInputProps,
  autoComplete: 'new-password',
  textContentType: 'newPassword',
} as const satisfies TextInputProps;

/** Browsers tell that a field is wrong; phones have no word for it. */
export function invalidProps(invalid: boolean): TextInputProps {
  return (Platform.OS === 'web' ? { 'aria-invalid': invalid } : {}) as TextInputProps;
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    shell: { justifyContent: 'center' },
    wide: { flex: 1 },
    field: {
      minHeight: 52,
      paddingLeft: space.lg,
      paddingRight: layout.controlHeight + space.sm,
      borderWidth: 1,
      borderColor: colors.border,
      borderRadius: 12,
      backgroundColor: colors.surface,
      color: colors.ink,
      fontSize: 16,
      textAlign: 'left',
      writingDirection: 'ltr',
    },
    prominent: { minHeight: 58, borderRadius: 16 },
    invalid: { borderColor: colors.expense },
    // Right in every language, since the text always runs left to right.
    reveal: {
      position: 'absolute',
      right: space.xs,
      width: layout.controlHeight,
      height: layout.controlHeight,
      alignItems: 'center',
      justifyContent: 'center',
    },
  }),
);
