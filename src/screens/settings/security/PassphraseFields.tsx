import { Platform } from 'react-native';
import { listed, text, tr } from '../../../localization/translate';
import { NO_PASSPHRASE, repetitionIssue, SecretField } from '../../../ui/controls/SecretField';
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
  const { secret, typed, strength, flawsTold, retelling, change } = form;
  const { recovery, next, confirmation } = typed;
  const field = { disabled: busy, onSubmit: Platform.OS === 'web' ? onSubmit : undefined };
  const switchSecret = () => {
    change({ recovery: !recovery });
    onSwitch?.();
  };
  const line = strengthLine(strength);
  const missing = recovery ? text('Enter your 12-word recovery phrase.') : NO_PASSPHRASE;
  const same = next === secret ? tr('The new passphrase is the same as the current one.') : undefined;
  return (
    <>
      <SecretField
        {...field}
        {...(recovery && onlyField())}
        label={recovery ? text('Recovery phrase') : text('Current passphrase')}
        recovery={recovery}
        aside={onSwitch ? <SecretSwitch recovery={recovery} disabled={busy} onPress={switchSecret} /> : null}
        value={secret}
        invalid={refused}
        error={flawsTold && secret === '' ? tr(missing) : ''}
        onChangeText={(typed) => change(recovery ? { phrase: typed } : { current: typed })}
      />
      <SecretField
        {...field}
        newPassphrase
        label={text('New passphrase')}
        value={next}
        onChangeText={(typed) => change({ next: typed })}
        error={flawsTold ? (strength.valid ? same : line) : undefined}
        note={line}
      />
      <SecretField
        {...field}
        newPassphrase
        label={text('Confirm new passphrase')}
        value={confirmation}
        onChangeText={(typed) => change({ confirmation: typed })}
        error={retelling ? '' : repetitionIssue(next, confirmation, flawsTold && strength.valid)}
      />
    </>
  );
}

function strengthLine({ label, checks: [advice] }: PassphraseStrength): string {
  return listed(label, advice);
}
