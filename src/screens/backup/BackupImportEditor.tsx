import { useEffect, useRef, useState } from 'react';
import { BackupError } from '../../backup/backupReadError';
import type { ChosenBackup } from '../../backup/openBackupFile';
import type { BackupReading } from '../../backup/readBackup';
import { text } from '../../localization/translate';
import { AccessibleModal } from '../../ui/pages/AccessibleModal';
import { Editor } from '../../ui/pages/Editor';
import { BackupUnlockForm } from './BackupUnlockForm';

/** What comes of unlocking a backup. One that is ready shows its preview when it is told to. */
export type ImportAnswer =
  | { readonly status: 'ready'; readonly present: () => void; readonly cancel: () => void }
  | { readonly status: 'failed'; readonly message: string }
  | { readonly status: 'cancelled' };

interface BackupImportEditorProps {
  readonly onImportBackup: (backup: BackupReading, secret: string, recovery: boolean) => Promise<ImportAnswer>;
  readonly initialFile?: ChosenBackup | undefined;
  readonly onClose: () => void;
}

/** The sheet of the settings that opens a backup. It leaves before the backup's preview comes. */
export function BackupImportEditor({ onImportBackup, initialFile, onClose }: BackupImportEditorProps) {
  const [visible, setVisible] = useState(true);
  const [busy, setBusy] = useState(false);
  const held = useHeldImport(onClose);
  const close = () => {
    if (!busy) onClose();
  };
  const unlock = async (backup: BackupReading, secret: string, recovery: boolean) => {
    const answer = await onImportBackup(backup, secret, recovery);
    if (answer.status === 'failed') throw new BackupError(answer.message);
    if (answer.status !== 'ready' || !held.take(answer)) return;
    setVisible(false);
    held.present();
  };
  return (
    <AccessibleModal
      visible={visible}
      presentationStyle="pageSheet"
      animationType="slide"
      onRequestClose={close}
      onDismiss={held.present}
    >
      <Editor title={text('Import backup')} back closeDisabled={busy} onClose={close}>
        <BackupUnlockForm initialFile={initialFile} onUnlock={unlock} onBusyChange={setBusy} />
      </Editor>
    </AccessibleModal>
  );
}

type ReadyImport = Extract<ImportAnswer, { readonly status: 'ready' }>;

/** Keeps what is ready until it is shown. If the sheet is gone first, the backup's key goes too. */
function useHeldImport(onClose: () => void) {
  const shown = useRef(true);
  const ready = useRef<ReadyImport>(undefined);
  useEffect(() => {
    shown.current = true;
    return () => {
      shown.current = false;
      ready.current?.cancel();
      ready.current = undefined;
    };
  }, []);
  return {
    take(answer: ReadyImport): boolean {
      if (shown.current) ready.current = answer;
      else answer.cancel();
      return shown.current;
    },
    present() {
      const answer = ready.current;
      ready.current = undefined;
      answer?.present();
      onClose();
    },
  };
}
