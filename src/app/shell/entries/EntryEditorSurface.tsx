import { useState } from 'react';
import { NewTransactionScreen } from '../../../screens/entry/NewTransactionScreen';
import { useStore } from '../../../ui/display/useStore';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { showSection } from '../settings/showSection';
import { useOpenVault } from '../useOpenVault';
import { useShell } from '../useShell';
import { closeEntryEditor, saveEditedEntry } from './entryEditor';

/** The entry editor, over the whole shell while it is open. */
export function EntryEditorSurface() {
  const vault = useOpenVault();
  const shell = useShell();
  const { open, opening, edited, includeFollowing, presets, saving } = useStore(shell.editor);
  // The saved wallet arrives just before the editor closes, which need not be drawn with it any more.
  const [{ wallet, wallets }, setShown] = useState(vault);
  if (!saving && wallets !== vault.wallets) setShown(vault);
  const close = () => closeEntryEditor(shell);
  const openWalletSettings = () => {
    if (close()) showSection(shell, 'wallets');
  };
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
        initialTransaction={edited}
        includeFollowing={includeFollowing}
        initialDraft={presets.draft}
        initialDate={presets.date}
        initialRepeating={presets.repeating}
        onSavingChange={(saving) => shell.editor.set({ saving })}
        onSave={(input) => saveEditedEntry(shell, input)}
        onOpenWalletSettings={openWalletSettings}
        onClose={close}
      />
    </AccessibleModal>
  );
}
