import { Platform, Text } from 'react-native';
import { currentLanguage } from '../../../localization/presentation';
import { text, tr } from '../../../localization/translate';
import { Primary } from '../../../ui/controls/Button';
import { repetitionIssue, SecretField } from '../../../ui/controls/SecretField';
import { ErrorBelow } from '../../../ui/feedback/ErrorBelow';
import { RiskNotice } from '../../../ui/feedback/RiskNotice';
import { usePasswordStrength } from '../../../ui/interaction/usePasswordStrength';
import { useRefusal } from '../../../ui/interaction/useRefusal';
import { useTypedSecrets } from '../../../ui/interaction/useTypedSecrets';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { ReconnectGoogle } from '../../cloud/ReconnectGoogle';
import { hasLinkedTransfers, type ReviewedWallet } from './reviewedWallet';
import { WalletSummary } from './WalletSummary';

interface ShareWalletFormProps extends ReviewedWallet {
  readonly onSubmit: (passphrase: string) => void;
}

const NOTHING = { passphrase: '', repeated: '' };

/** Asks for the passphrase that opens the copy. */
export function ShareWalletForm({ onSubmit, ...reviewed }: ShareWalletFormProps) {
  const { wallet, work } = reviewed;
  const shared = useSharedStyles();
  const [typed, setTyped] = useTypedSecrets(NOTHING);
  const { passphrase, repeated } = typed;
  const strength = usePasswordStrength(passphrase, [wallet.settings.walletName], currentLanguage());
  const ready = passphrase !== '' && strength.valid && repeated === passphrase;
  const [refused, refuse, retelling] = useRefusal(typed);
  const submit = () => (ready ? onSubmit(passphrase) : refuse());
  // Two lines in any case, so that the field below stays where it is.
  const advice = `${strength.label}\n${strength.checks[0] ?? '\u00A0'}`;
  return (
    <>
      <WalletSummary wallet={wallet} />
      <RiskNotice
        message={text(
          'This creates an encrypted, independent copy of this wallet. The recipient can keep it. You cannot revoke it after sharing.',
        )}
      />
      {hasLinkedTransfers(reviewed) ? (
        <Text style={shared.explanation}>
          {tr(
            'Only this wallet is included. Transfers keep their recorded amounts but are no longer linked to your other wallets.',
          )}
        </Text>
      ) : null}
      <Text style={shared.explanation}>
        {tr('Choose a separate passphrase for this copy. Your current passphrase and recovery phrase are not shared.')}
      </Text>
      <SecretField
        newPassphrase
        opensCopy
        label={text('Passphrase for this copy')}
        value={passphrase}
        onChangeText={(next) => setTyped({ ...typed, passphrase: next })}
        disabled={work.busy}
        error={refused && !strength.valid ? advice : undefined}
        note={passphrase === '' ? '\n\u00A0' : advice}
      />
      <SecretField
        newPassphrase
        opensCopy
        label={text('Repeat the passphrase')}
        value={repeated}
        onChangeText={(next) => setTyped({ ...typed, repeated: next })}
        disabled={work.busy}
        error={retelling ? '' : repetitionIssue(passphrase, repeated, refused && strength.valid)}
        onSubmit={Platform.OS === 'web' ? submit : undefined}
      />
      <Text style={shared.explanation}>
        {tr('Send this passphrase separately. Without it, the recipient cannot open this copy.')}
      </Text>
      <ErrorBelow message={work.error}>
        <Primary
          label={text('Share encrypted copy')}
          busy={work.busy}
          disabled={!ready && !work.busy}
          onPress={submit}
        />
      </ErrorBelow>
      <ReconnectGoogle failure={work.error} onClearFailure={work.clearError} />
    </>
  );
}
