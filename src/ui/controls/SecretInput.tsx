import { useState } from 'react';
import {
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
} from 'react-native';
import { tr } from '../../localization/translate';
import { Icon } from '../icons/Icon';
import { pressedDim } from '../interaction/pressedDim';
import { passphraseInputProps } from '../interaction/secretInputProps';
import { iconSize, layout, space } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';
import { invalidProps, useFieldStyles } from './TextField';

/** Leaves room for the round button beside a secret, which would otherwise go to a line of its own. */
export const fieldWidth = { flexGrow: 1, flexShrink: 1, flexBasis: 200, minWidth: 0 } as const;
/** No passphrase is longer, and no recovery phrase. */
export const LONGEST_SECRET = 1024;

interface SecretInputProps extends Pick<TextInputProps, 'autoFocus' | 'placeholder' | 'value' | 'onChangeText'> {
  readonly accessibilityLabel: string;
  readonly newPassphrase?: boolean | undefined;
  /** It opens a copy or a backup. Browsers would offer to keep it in place of the vault's. */
  readonly opensCopy?: boolean | undefined;
  readonly invalid?: boolean;
  readonly disabled?: boolean;
  /** Without it the return key only puts the keyboard away. */
  readonly onSubmitEditing?: (() => void) | undefined;
  readonly style?: StyleProp<TextStyle>;
}

/** A passphrase, masked until its owner wants to see it. Written left to right in every language. */
export function SecretInput({
  accessibilityLabel,
  newPassphrase = false,
  opensCopy = false,
  invalid = false,
  disabled = false,
  onSubmitEditing,
  style,
  ...field
}: SecretInputProps) {
  const colors = useThemeColors();
  const styles = useFieldStyles();
  const [visible, setVisible] = useState(false);
  return (
    <View style={ownStyles.field}>
      <TextInput
        {...field}
        {...(newPassphrase ? newPassphraseProps : passphraseInputProps)}
        {...(opensCopy && Platform.OS === 'web' && { autoComplete: 'one-time-code' })} // "off" keeps no browser from it
        {...(visible && { autoComplete: 'off' })} // browsers write what can be read to the disk, to fill it in again
        {...invalidProps(invalid)}
        aria-label={accessibilityLabel}
        editable={!disabled}
        maxLength={LONGEST_SECRET}
        secureTextEntry={!visible}
        returnKeyType={onSubmitEditing ? 'go' : 'done'}
        blurOnSubmit={Platform.OS !== 'web'} // a mistyped passphrase is corrected at once
        onSubmitEditing={onSubmitEditing}
        placeholderTextColor={colors.muted}
        style={[styles.input, ownStyles.secret, invalid && styles.invalid, style]}
      />
      <Pressable
        role="button"
        aria-label={visible ? tr('Hide passphrase') : tr('Show passphrase')}
        aria-expanded={visible}
        disabled={disabled}
        hitSlop={{ left: 8, right: 8 }}
        onPress={() => setVisible(!visible)}
        style={(state) => [ownStyles.reveal, pressedDim(state, disabled)]}
      >
        <Icon name={visible ? 'eye-off-outline' : 'eye-outline'} size={iconSize.header} color={colors.muted} />
      </Pressable>
    </View>
  );
}

const newPassphraseProps = {
  ...passphraseInputProps,
  autoComplete: 'new-password',
  textContentType: 'newPassword',
} as const satisfies TextInputProps;

const ownStyles = StyleSheet.create({
  field: { ...fieldWidth, justifyContent: 'center' },
  // Left and right in every language, since the text always runs left to right.
  secret: { paddingRight: layout.controlHeight + space.sm, textAlign: 'left', writingDirection: 'ltr' },
  reveal: {
    position: 'absolute',
    right: space.xs,
    width: layout.controlHeight,
    height: layout.controlHeight,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
