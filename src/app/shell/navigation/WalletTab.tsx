import { text } from '../../../localization/translate';
import { WalletScreen } from '../../../screens/wallet/WalletScreen';
import { useStore } from '../../../ui/display/useStore';
import { SettingsStack } from '../../../ui/pages/SettingsStack';
import { AttentionSheet } from '../AttentionSheet';
import { openEntryDetails, viewDate } from '../entries/entryDetails';
import { openEntryEditor } from '../entries/entryEditor';
import { dismissQuickStart } from '../quickStart';
import { useOpenVault } from '../useOpenVault';
import { useShell, useShownEntryId } from '../useShell';

export function WalletTab() {
  const { wallet } = useOpenVault();
  const shell = useShell();
  const categoryFilter = useStore(shell.view, (view) => view.categoryFilter);
  const shownEntryId = useShownEntryId();
  return (
    <SettingsStack title={text('Wallet')}>
      <WalletScreen
        state={wallet}
        selectedTransactionId={shownEntryId}
        onOpenAdd={() => openEntryEditor(shell)}
        onOpenAttention={() => shell.view.set({ over: 'attention' })}
        onOpenBalance={() => shell.view.set({ over: 'balance' })}
        onOpenRepeats={() => shell.view.set({ over: 'schedules' })}
        onDismissQuickStart={() => void dismissQuickStart(shell)}
        onOpenTransaction={(entry) => openEntryDetails(shell, entry)}
        onOpenDate={(entry) => viewDate(shell, entry)}
        categoryFilter={categoryFilter}
        onCategoryFilterChange={(filter) => shell.view.set({ categoryFilter: filter })}
      />
      <AttentionSheet />
    </SettingsStack>
  );
}
