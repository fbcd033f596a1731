import { text, tr } from '../../../localization/translate';
import { NO_PASSPHRASE, SecretField } from '../../../ui/controls/SecretField';
import { onlyField } from '../../../ui/interaction/onlyField';
import { useRefusal } from '../../../ui/interaction/useRefusal';
import { useTypedSecrets } from '../../../ui/interaction/useTypedSecrets';
import type { RecoveryReplacement } from '../../../vault/security/credentialChange';
import { useKeyWork } from '../useKeyWork';
import { NewPhrasePage } from './NewPhrasePage';
import { TaskPage, type TaskProps } from './TaskPage';
import { useReplacement } from './useReplacement';

interface ReplaceRecoveryPhraseProps extends TaskProps {
  readonly onRotateRecovery: (current: string) => Promise<RecoveryReplacement>;
}

export function ReplaceRecoveryPhrase({ onRotateRecovery, onClose, onDone }: ReplaceRecoveryPhraseProps) {
  const [passphrase, setPassphrase] = useTypedSecrets('');
  const { busy, error, refused, save } = useKeyWork();
  const [missing, refuse] = useRefusal(passphrase);
  const { replacement, hold, drop } = useReplacement();
  const submit = async () => {
    if (passphrase === '') return refuse();
    const prepared = await save(async () => hold(await onRotateRecovery(passphrase)));
    if (prepared) setPassphrase('');
  };
  return (
    <>
      <TaskPage
        title={text('Replace recovery phrase')}
        explanation={text(
          'Save and confirm a replacement before it becomes active. Older backups keep their original credentials. Replacing this phrase does not revoke access through an exposed older backup.',
        )}
        action={text('Generate replacement recovery phrase')}
        error={error}
        busy={busy}
        ready={passphrase !== ''}
        onSubmit={submit}
        onClose={onClose}
      >
        <SecretField
          {...onlyField()}
          label={text('Current passphrase')}
          value={passphrase}
          onChangeText={setPassphrase}
          invalid={refused}
          error={missing ? tr(NO_PASSPHRASE) : ''}
          disabled={busy}
          onSubmit={submit}
        />
      </TaskPage>
      <NewPhrasePage kind="phrase" replacement={replacement} onClose={drop} onDone={onDone} />
    </>
  );
}
