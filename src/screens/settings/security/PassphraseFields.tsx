import { Platform } from 'react-native';
import { listed, text, tr } from '../../../localization/translate';
import { SecretField } from '../../../ui/controls/SecretField';
import { SecretSwitch } from '../../../ui/controls/SecretSwitch';
import { onlyField } from '../../../ui/interaction/onlyField';
import type { PassphraseStrength } from '../../../vault/passphrase';
import type { PassphraseForm } from './usePassphraseForm';

interface PassphraseFieldsProps {
  readonly form: PassphraseForm;
  readonly busy: boolean;
  /** The current one was wrong. */
  readonly refused: boolean;
  /** Given where the recovery phrase serves as well as the current passphrase. Hears that the other one is typed now. */
  readonly onSwitch?: () => void;
  readonly onSubmit: () => void;
}

export function PassphraseFields({ form, busy, refused, onSwitch, onSubmit }: PassphraseFieldsProps) {
  const { typed, strength, change } = form;
  const { recovery } = typed;
  const field = { disabled: busy, onSubmit: Platform.OS === 'web' ? onSubmit : undefined };
  const switchSecret = () => {
    change({ recovery: !recovery });
    onSwitch?.();
  };
  const differs = typed.confirmation !== '' && typed.confirmation !== typed.next;
  return (
    <>
      <SecretField
        {...field}
        {...(recovery && onlyField())}
        label={recovery ? text('Recovery phrase') : text('Current passphrase')}
        recovery={recovery}
        aside={onSwitch ? <SecretSwitch recovery={recovery} disabled={busy} onPress={switchSecret} /> : null}
        value={form.secret}
        invalid={refused}
        onChangeText={(secret) => change(recovery ? { phrase: secret } : { current: secret })}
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
  return listed(label, advice);
}
