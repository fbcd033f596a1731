import { StyleSheet, Text } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { type } from '../../../ui/layout/tokens';
import { Section } from '../../../ui/pages/Section';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import type { RecoveryReplacement } from '../../../vault/security/credentialChange';
import { howToJoinOtherDevice } from '../../backup/joinDevices';
import { ReconnectGoogle } from '../../cloud/ReconnectGoogle';
import { useKeyWork } from '../useKeyWork';
import { NewPhrasePage } from './NewPhrasePage';
import { PassphraseFields } from './PassphraseFields';
import { TaskPage, type TaskProps } from './TaskPage';
import { usePassphraseForm } from './usePassphraseForm';
import { useReplacement } from './useReplacement';

const consequences = () => [
  tr('Old backups still use their old credentials. Copies held elsewhere cannot be revoked.'),
  tr('Biometric unlock and cloud connections are cleared. Backup history and cleanup choices are kept.'),
  `${tr('This device starts a new sync history, which your other devices do not join by themselves.')} ${howToJoinOtherDevice()}`,
  tr('Save and check a new backup after unlocking.'),
  tr('Use a trusted device. Replacing credentials cannot protect a compromised device.'),
];

interface ReplaceEncryptionKeyProps extends TaskProps {
  readonly walletName: string;
  readonly onRekeyVault: (current: string, next: string) => Promise<RecoveryReplacement>;
}

export function ReplaceEncryptionKey({ walletName, onRekeyVault, onClose, onDone }: ReplaceEncryptionKeyProps) {
  const form = usePassphraseForm(walletName);
  const { busy, error, clearError, refused, save } = useKeyWork();
  const { replacement, hold, drop } = useReplacement();
  const submit = async () => {
    if (!form.ready) return form.tellFlaws();
    const { current, next } = form.typed;
    if (await save(async () => hold(await onRekeyVault(current, next)))) form.clear();
  };
  return (
    <>
      <TaskPage
        title={text('Replace encryption key')}
        explanation={text(
          'Use this if a passphrase, recovery phrase or older backup may have been exposed. Quonda will encrypt every local wallet with a fresh key and new credentials. Your records stay intact.',
        )}
        action={text('Generate new key and recovery phrase')}
        error={error}
        busy={busy}
        ready={form.ready}
        onSubmit={submit}
        onClose={onClose}
        foot={<ReconnectGoogle failure={error} onClearFailure={clearError} />}
      >
        <Consequences />
        <PassphraseFields form={form} busy={busy} refused={refused} onSubmit={submit} />
      </TaskPage>
      <NewPhrasePage kind="encryption" replacement={replacement} onClose={drop} onDone={onDone} />
    </>
  );
}

function Consequences() {
  const styles = useStyles();
  return (
    <Section title={tr('After this change')}>
      {consequences().map((consequence) => (
        <Text key={consequence} style={styles.consequence}>
          {consequence}
        </Text>
      ))}
    </Section>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({ consequence: { color: colors.inkSoft, ...type.text } }),
);
