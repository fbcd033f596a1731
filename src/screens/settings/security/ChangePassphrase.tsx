import { text } from '../../../localization/translate';
import { useKeyWork } from '../useKeyWork';
import { PassphraseFields } from './PassphraseFields';
import { TaskPage, type TaskProps } from './TaskPage';
import { usePassphraseForm } from './usePassphraseForm';

interface ChangePassphraseProps extends TaskProps {
  readonly walletName: string;
  readonly onChangePassphrase: (current: string, next: string) => Promise<void>;
}

export function ChangePassphrase({ walletName, onChangePassphrase, onClose, onDone }: ChangePassphraseProps) {
  const form = usePassphraseForm(walletName);
  const { busy, error, refused, save } = useKeyWork();
  const submit = async () => {
    if (!form.ready) return;
    const { current, next } = form.typed;
    const changed = await save(() => onChangePassphrase(current, next));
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
      <PassphraseFields form={form} busy={busy} refused={refused} onSubmit={submit} />
    </TaskPage>
  );
}
