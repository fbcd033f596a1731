import type { TransactionInput } from '../../ledger/requests';
import type { Wallet } from '../../ledger/types';
import type { Store } from '../../platform/store';
import { NewTransactionScreen } from '../../screens/entry/NewTransactionScreen';
import { useStore } from '../../ui/display/useStore';
import { AccessibleModal } from '../../ui/pages/AccessibleModal';
import { closeEntryEditor, type EntryEditor, saveNewEntry } from './entryEditor';

interface EntryEditorSurfaceProps {
  readonly editor: Store<EntryEditor>;
  readonly state: Wallet;
  readonly wallets: readonly Wallet[];
  readonly onSaveTransaction: (input: TransactionInput) => Promise<void>;
}

/** The entry editor, over the whole shell while it is open. */
export function EntryEditorSurface({ editor, state, wallets, onSaveTransaction }: EntryEditorSurfaceProps) {
  const { open, opening, presets } = useStore(editor);
  const close = () => closeEntryEditor(editor);
  return (
    <AccessibleModal
      nativeEditor
      visible={open}
      presentationStyle="fullScreen"
      animationType="slide"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={close}
    >
      <NewTransactionScreen
        key={opening}
        state={state}
        wallets={wallets}
        initialDraft={presets.draft}
        initialDate={presets.date}
        initialRepeating={presets.repeating}
        onSavingChange={(saving) => editor.set({ saving })}
        onSave={(input) => saveNewEntry(editor, input, onSaveTransaction)}
        onClose={close}
      />
    </AccessibleModal>
  );
}
