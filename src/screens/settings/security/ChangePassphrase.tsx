import { text } from '../../../localization/translate';
import { useKeyWork } from '../useKeyWork';
import { PassphraseFields } from './PassphraseFields';
import { TaskPage, type TaskProps } from './TaskPage';
import { usePassphraseForm } from './usePassphraseForm';

export interface ChangePassphraseProps extends TaskProps {
  readonly walletName: string;
  /** Takes the current passphrase or, with `isRecovery`, the recovery phrase. */
  readonly onChangePassphrase: (secret: string, next: string, isRecovery: boolean) => Promise<void>;
}

export function ChangePassphrase({ walletName, onChangePassphrase, onClose, onDone }: ChangePassphraseProps) {
  const form = usePassphraseForm(walletName);
  const { busy, error, refused, clearError, save } = useKeyWork();
  const submit = async () => {
    if (!form.ready) return form.tellFlaws();
    const { next, recovery } = form.typed;
    const changed = await save(() => onChangePassphrase(form.secret, next, recovery));
    if (changed) onDone(text('Passphrase changed. Your recovery phrase still works.'));
  };
  return (
    <TaskPage
      title={text('Change passphrase')}
      explanation={text(
        'Changing the passphrase keeps your recovery phrase and encryption key. Older backups keep their original credentials.',
      )}
      action={text('Change passphrase')}
      error={error}
      busy={busy}
      ready={form.ready}
      onSubmit={submit}
      onClose={onClose}
    >
      <PassphraseFields form={form} busy={busy} refused={refused} onSwitch={clearError} onSubmit={submit} />
    </TaskPage>
  );
}
