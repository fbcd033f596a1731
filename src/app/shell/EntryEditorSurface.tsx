import type { Store } from '../../platform/store';
import { NewTransactionScreen } from '../../screens/entry/NewTransactionScreen';
import { useStore } from '../../ui/display/useStore';
import { AccessibleModal } from '../../ui/pages/AccessibleModal';
import { saveTransaction } from '../commands/entries';
import { closeEntryEditor, type EntryEditor, saveNewEntry } from './entryEditor';
import { useOpenVault } from './useOpenVault';

/** The entry editor, over the whole shell while it is open. */
export function EntryEditorSurface({ editor }: { readonly editor: Store<EntryEditor> }) {
  const { root, wallet, wallets } = useOpenVault();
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
        state={wallet}
        wallets={wallets}
        initialDraft={presets.draft}
        initialDate={presets.date}
        initialRepeating={presets.repeating}
        onSavingChange={(saving) => editor.set({ saving })}
        onSave={(input) => saveNewEntry(editor, () => saveTransaction(root, input))}
        onClose={close}
      />
    </AccessibleModal>
  );
}
