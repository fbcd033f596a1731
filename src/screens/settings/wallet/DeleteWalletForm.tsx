import { useState } from 'react';
import { Platform, Text } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { FormCheckbox } from '../../../ui/controls/FormCheckbox';
import { SecretField } from '../../../ui/controls/SecretField';
import { ErrorBelow } from '../../../ui/feedback/ErrorBelow';
import { RiskNotice } from '../../../ui/feedback/RiskNotice';
import { useTypedSecrets } from '../../../ui/interaction/useTypedSecrets';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { useDeletionProofs } from '../useDeletionProofs';
import { hasLinkedTransfers, type ReviewedWallet } from './reviewedWallet';
import { WalletSummary } from './WalletSummary';

interface DeleteWalletFormProps extends ReviewedWallet {
  readonly onSaveBackup: () => void;
  readonly onSubmit: (passphrase: string) => void;
}

/** Asks for the vault's passphrase, and whether it is understood that nothing brings the wallet back. */
export function DeleteWalletForm({ onSaveBackup, onSubmit, ...reviewed }: DeleteWalletFormProps) {
  const { wallet, work } = reviewed;
  const shared = useSharedStyles();
  const [passphrase, setPassphrase] = useTypedSecrets('');
  const [understood, setUnderstood] = useState(false);
  const proofs = useDeletionProofs(passphrase, understood);
  const submit = () => (proofs.ready ? onSubmit(passphrase) : proofs.refuse());
  return (
    <>
      <WalletSummary wallet={wallet} />
      <RiskNotice
        message={text(
          'This permanently deletes this wallet from this device. Other wallets and copies saved elsewhere stay. There is no Undo.',
        )}
      />
      {hasLinkedTransfers(reviewed) ? (
        <Text style={shared.explanation}>
          {tr(
            'Transfers in other wallets keep their recorded amounts, but their link to this wallet is removed. They will no longer edit together.',
          )}
        </Text>
      ) : null}
      <Button kind="outlined" label={text('Save a backup first')} disabled={work.busy} onPress={onSaveBackup} />
      <SecretField
        label={text('Current passphrase')}
        value={passphrase}
        onChangeText={setPassphrase}
        invalid={work.refused || proofs.flawed.passphrase}
        disabled={work.busy}
        onSubmit={Platform.OS === 'web' ? submit : undefined}
      />
      <FormCheckbox
        label={tr('I understand this wallet will be permanently deleted from this device.')}
        checked={understood}
        disabled={work.busy}
        onChange={setUnderstood}
      />
      <ErrorBelow message={proofs.told || work.error}>
        <Button
          kind="delete"
          label={text('Permanently delete this wallet')}
          busy={work.busy}
          disabled={!proofs.ready && !work.busy}
          onPress={submit}
        />
      </ErrorBelow>
    </>
  );
}
