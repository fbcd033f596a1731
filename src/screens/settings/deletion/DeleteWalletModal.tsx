import { useState } from 'react';
import { Platform } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { SecretField } from '../../../ui/controls/SecretField';
import { TextField } from '../../../ui/controls/TextField';
import { ErrorBelow } from '../../../ui/feedback/ErrorBelow';
import { RiskNotice } from '../../../ui/feedback/RiskNotice';
import { browserEnter } from '../../../ui/interaction/browserEnter';
import { secretInputProps } from '../../../ui/interaction/secretInputProps';
import { useTypedSecrets } from '../../../ui/interaction/useTypedSecrets';
import { SettingsSectionPage } from '../../../ui/pages/SettingsSectionPage';
import { useDeletionProofs } from '../useDeletionProofs';
import { useKeyWork } from '../useKeyWork';
import { confirmationWord, isConfirmed } from './confirmationWord';

interface DeleteWalletProps {
  /** Rejects with the sentence that the person reads. */
  readonly onDeleteWallet: (passphrase: string) => Promise<void>;
  readonly onClose: () => void;
}

/** Removes the whole vault from this device, after two proofs that its owner wants that. */
export function DeleteWalletModal({ onDeleteWallet, onClose }: DeleteWalletProps) {
  const [passphrase, setPassphrase] = useTypedSecrets('');
  const [typed, setTyped] = useState('');
  const { busy, error, refused, save } = useKeyWork(text('Could not delete the wallet. Try again.'));
  const proofs = useDeletionProofs(passphrase, isConfirmed(typed));
  const submit = async () => {
    if (proofs.ready) await save(() => onDeleteWallet(passphrase));
    else proofs.refuse();
  };
  return (
    <SettingsSectionPage title={text('Delete all wallets on this device')} busy={busy} onClose={onClose}>
      <RiskNotice
        message={text(
          'This permanently removes all wallets from this device. Export a backup first if you may need the data again. Copies you saved elsewhere are not deleted.',
        )}
      />
      <SecretField
        label={text('Current passphrase')}
        value={passphrase}
        onChangeText={setPassphrase}
        invalid={refused || proofs.flawed.passphrase}
        disabled={busy}
        onSubmit={Platform.OS === 'web' ? submit : undefined}
      />
      <TextField
        {...secretInputProps}
        {...browserEnter(submit)}
        label={tr('Type {word} to confirm', undefined, { word: confirmationWord() })}
        autoCapitalize="characters"
        value={typed}
        onChangeText={setTyped}
        invalid={proofs.flawed.confirmation}
        editable={!busy}
        style={LEFT_TO_RIGHT}
      />
      <ErrorBelow message={proofs.told || error}>
        <Button
          kind="delete"
          label={text('Permanently delete all local wallets')}
          busyLabel={text('Deleting local wallets…')}
          busy={busy}
          disabled={!proofs.ready && !busy}
          onPress={submit}
        />
      </ErrorBelow>
    </SettingsSectionPage>
  );
}

const LEFT_TO_RIGHT = { textAlign: 'left', writingDirection: 'ltr' } as const;
