import { Platform } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { SecretField } from '../../../ui/controls/SecretField';
import type { PassphraseStrength } from '../../../vault/passphrase';
import type { PassphraseForm } from './usePassphraseForm';

interface PassphraseFieldsProps {
  readonly form: PassphraseForm;
  readonly busy: boolean;
  /** The current one was wrong. */
  readonly refused: boolean;
  readonly onSubmit: () => void;
}

export function PassphraseFields({ form, busy, refused, onSubmit }: PassphraseFieldsProps) {
  const { typed, strength, change } = form;
  const field = { disabled: busy, onSubmit: Platform.OS === 'web' ? onSubmit : undefined };
  const differs = typed.confirmation !== '' && typed.confirmation !== typed.next;
  return (
    <>
      <SecretField
        {...field}
        label={text('Current passphrase')}
        value={typed.current}
        invalid={refused}
        onChangeText={(current) => change({ current })}
      />
      <SecretField
        {...field}
        newPassphrase
        label={text('New passphrase')}
        value={typed.next}
        onChangeText={(next) => change({ next })}
        note={strengthLine(strength)}
      />
      <SecretField
        {...field}
        newPassphrase
        label={text('Confirm new passphrase')}
        value={typed.confirmation}
        onChangeText={(confirmation) => change({ confirmation })}
        error={differs ? tr('Passphrases do not match.') : ''}
      />
    </>
  );
}

function strengthLine({ label, checks: [advice] }: PassphraseStrength): string {
  return advice ? `${label}, ${advice}` : label;
}
