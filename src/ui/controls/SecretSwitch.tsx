import { StyleSheet } from 'react-native';
import { text } from '../../localization/translate';
import { layout, space, type } from '../layout/tokens';
import { TextButton } from './TextButton';

interface SecretSwitchProps {
  /** The recovery phrase is asked for now. */
  readonly recovery: boolean;
  readonly disabled: boolean;
  readonly onPress: () => void;
}

/** Leads whoever has forgotten the passphrase to the recovery phrase, and back. Stands beside a secret's label. */
export function SecretSwitch({ recovery, ...button }: SecretSwitchProps) {
  return (
    <TextButton
      {...button}
      label={recovery ? text('Use passphrase') : text('Forgot passphrase?')}
      style={styles.button}
    />
  );
}

/** A finger needs more height than the label beside it has. Below it the field begins, so most of that lies above. */
const ABOVE = layout.controlHeight - type.label.lineHeight - space.sm;

const styles = StyleSheet.create({
  button: {
    flexShrink: 1,
    paddingTop: ABOVE,
    marginTop: -ABOVE,
    paddingBottom: space.sm,
    marginBottom: -space.sm,
  },
});
