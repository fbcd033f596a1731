import { NeedsAttentionScreen } from '../../screens/wallet/attention/NeedsAttentionScreen';
import { useStore } from '../../ui/display/useStore';
import { AccessibleModal } from '../../ui/pages/AccessibleModal';
import { openEntryDetails } from './entries/entryDetails';
import { useOpenVault } from './useOpenVault';
import { useShell } from './useShell';

/** The list of what waits to be confirmed, above the wallet's tab while it is open. */
export function AttentionSheet() {
  const { wallet } = useOpenVault();
  const shell = useShell();
  const visible = useStore(shell.view, ({ over }) => over === 'attention');
  const close = () => shell.view.set({ over: undefined });
  return (
    <AccessibleModal visible={visible} presentationStyle="pageSheet" onRequestClose={close}>
      <NeedsAttentionScreen
        wallet={wallet}
        onClose={close}
        onOpenEntry={(entry) => openEntryDetails(shell, entry, { modal: true })}
      />
    </AccessibleModal>
  );
}
