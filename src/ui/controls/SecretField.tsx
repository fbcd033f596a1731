import { type ReactNode, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { tr } from '../../localization/translate';
import { Icon } from '../icons/Icon';
import { layout, space } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';
import { passphraseInputProps, secretInputProps } from './secretInputProps';
import { useSharedStyles } from './useSharedStyles';

const LONGEST_SECRET = 1024;

interface SecretFieldProps {
  /** English source text. */
  readonly label: string;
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
}

/** Always written left to right. Give it another key when `recovery` changes, so that a passphrase starts masked. */
export function SecretField(props: SecretFieldProps) {
  const { label, value, onChangeText, recovery = false, disabled = false, submit } = props;
  const styles = useSharedStyles();
  const [shown, setShown] = useState(false);
  const masked = !recovery && !shown;

  return (
    <View>
      <Text style={styles.subsection}>{tr(label)}</Text>
      <View style={ownStyles.row}>
        <View style={styles.flex}>
          <TextInput
            {...(recovery ? secretInputProps : passphraseProps(props.newPassphrase))}
            {...returnKeyProps(props)}
            aria-label={tr(label)}
            value={value}
            onChangeText={onChangeText}
            editable={!disabled}
            maxLength={LONGEST_SECRET}
            multiline={recovery}
            secureTextEntry={masked}
            style={[styles.input, styles.ltrInput, recovery ? ownStyles.phrase : ownStyles.passphrase]}
          />
          {recovery ? null : <ShowButton shown={shown} disabled={disabled} onPress={() => setShown(!shown)} />}
        </View>
        {submit}
      </View>
    </View>
  );
}

function ShowButton({ shown, disabled, onPress }: { shown: boolean; disabled: boolean; onPress: () => void }) {
  const colors = useThemeColors();
  return (
    <Pressable
      role="button"
      aria-label={shown ? tr('Hide passphrase') : tr('Show passphrase')}
      aria-expanded={shown}
      disabled={disabled}
      hitSlop={4}
      onPress={onPress}
      style={ownStyles.show}
    >
      <Icon name={shown ? 'eye-off-outline' : 'eye-outline'} size={21} color={colors.muted} />
    </Pressable>
  );
}

function passphraseProps(isNew = false): TextInputProps {
  return isNew
    ? { ...passphraseInputProps, autoComplete: 'new-password', textContentType: 'newPassword' }
    : passphraseInputProps;
}

function returnKeyProps({ recovery, dismissOnSubmit, onSubmit }: SecretFieldProps): TextInputProps {
  if (onSubmit && !recovery) return { returnKeyType: 'go', blurOnSubmit: true, onSubmitEditing: onSubmit };
  if (dismissOnSubmit) return { returnKeyType: 'done', blurOnSubmit: true, onSubmitEditing: Keyboard.dismiss };
  return {};
}

const ownStyles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  phrase: { minHeight: 110, textAlignVertical: 'top' },
  passphrase: { paddingRight: 52 },
  // Right in every language, since the text always runs left to right.
  show: {
    position: 'absolute',
    right: 2,
    top: 2,
    width: layout.controlHeight,
    height: layout.controlHeight,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
