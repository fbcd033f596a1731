import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import { type ComponentType, useEffect, useState } from 'react';
import type { ChosenBackup } from '../../../backup/openBackupFile';
import { BudgetEditor } from '../../../screens/planning/budgets/BudgetEditor';
import { DebtsModal } from '../../../screens/planning/debts/DebtsModal';
import { SavingsGoalsModal } from '../../../screens/planning/goals/SavingsGoalsModal';
import type { SettingsSheet } from '../../../screens/settings/destinations';
import { ManageWallets } from '../../../screens/settings/ManageWallets';
import { PrivacyDetails } from '../../../screens/settings/privacy/PrivacyDetails';
import { SettingsScreen } from '../../../screens/settings/SettingsScreen';
import { useStore } from '../../../ui/display/useStore';
import { SettingsStack } from '../../../ui/pages/SettingsStack';
import { changeDebts, changeGoals, updateBudgets } from '../../commands/planning';
import { takeOpenedBackup } from '../../duties/followOpenedBackups';
import { lock } from '../../gate/locking';
import { Schedules } from '../Schedules';
import type { TabRoutes } from '../tabs';
import { useOpenVault, useRootState } from '../useOpenVault';
import { AppearanceSection } from './AppearanceSection';
import { BackupSection, useBackupLine } from './BackupSection';
import { useOpenedBackup } from './backupRequests';
import { CategoriesSheet } from './CategoriesSheet';
import { CloudSheet, useSyncWaits } from './CloudSheet';
import { DeletionSection } from './DeletionSection';
import { ImportSheet } from './ImportSheet';
import { LanguageAndFormattingSheet } from './LanguageAndFormattingSheet';
import { RenameWalletSheet } from './RenameWalletSheet';
import { useRatesRequested } from './reminderSwitches';
import { SavedRatesSheet } from './SavedRatesSheet';
import { SecuritySection } from './SecuritySection';
import { SwitchWalletSheet } from './SwitchWalletSheet';
import { WalletCurrencySheet } from './WalletCurrencySheet';
import { WalletManagementSheet } from './WalletManagementSheet';

/** The settings, in a stack of their own for the pages that they open. */
export function SettingsTab({ route, navigation }: BottomTabScreenProps<TabRoutes, 'Settings'>) {
  return (
    <SettingsStack>
      <Settings
        place={route.params}
        onNavigate={(destination, returnTo) => navigation.setParams({ destination, returnTo })}
      />
    </SettingsStack>
  );
}

interface SettingsProps {
  /** Which section is shown, by its route's name. It is another object each time that something leads here. */
  readonly place: TabRoutes['Settings'];
  readonly onNavigate: (destination: string, returnTo?: string) => void;
}

function Settings({ place, onNavigate }: SettingsProps) {
  const { root, wallet, wallets } = useOpenVault();
  const biometricLabel = useRootState((state) => (state.biometricEnabled ? state.biometric.label : undefined));
  const autoLockSeconds = useRootState(({ deviceSettings }) => deviceSettings?.autoLockSeconds ?? 0);
  const [sheet, open] = useState<SettingsSheet | 'syncReview'>();
  const [followed, follow] = useState(place);
  if (followed !== place) {
    follow(place);
    open(undefined); // on phones it would cover the section that another tab leads to
  }
  const [importFile, setImportFile] = useState<ChosenBackup>();
  const opened = useOpenedBackup();
  useEffect(() => {
    if (!opened || importFile) return;
    setImportFile(opened);
    takeOpenedBackup(root, opened.key);
  }, [opened, importFile, root]);
  const { changesDue } = useStore(root.backupState);
  const savingBackup = useStore(root.fileBackup.state, ({ phase }) => phase === 'exporting');
  const backupLine = useBackupLine();
  const syncWaits = useSyncWaits();
  const shown = useRatesRequested() ? 'rates' : sheet;
  const Shown = shown && sheets[shown];
  return (
    <>
      <SettingsScreen
        destination={place?.destination}
        returnTo={place?.returnTo}
        onNavigate={onNavigate}
        state={wallet}
        autoLockSeconds={autoLockSeconds}
        biometricLabel={biometricLabel}
        backupLine={backupLine}
        savingBackup={savingBackup}
        backupChangesDue={changesDue}
        syncWaits={syncWaits}
        onOpenCloud={() => open(syncWaits === 'review' ? 'syncReview' : 'cloud')}
        onReviewRates={() => open('rates')}
        onLock={() => void lock(root)}
        sections={{
          wallets: (onClose) => <ManageWallets state={wallet} wallets={wallets} onOpen={open} onClose={onClose} />,
          budgets: (onClose) => (
            <BudgetEditor
              state={wallet}
              onUpdateBudgets={(budgets) => updateBudgets(root, budgets, wallet.budgets)}
              onClose={onClose}
            />
          ),
          recurring: (onClose) => <Schedules presented onClose={onClose} />,
          backup: (onClose) => <BackupSection onOpen={open} onOpenImport={setImportFile} onClose={onClose} />,
          goals: (onClose) => (
            <SavingsGoalsModal wallet={wallet} onAction={(action) => changeGoals(root, action)} onClose={onClose} />
          ),
          debts: (onClose) => (
            <DebtsModal wallet={wallet} onAction={(action) => changeDebts(root, action)} onClose={onClose} />
          ),
          appearance: (onClose) => <AppearanceSection onOpen={open} onClose={onClose} />,
          security: (onClose) => <SecuritySection onClose={onClose} />,
          privacy: (onClose) => <PrivacyDetails onClose={onClose} />,
          deletion: (onClose) => <DeletionSection onClose={onClose} />,
        }}
      />
      {Shown ? <Shown onClose={() => open(undefined)} onNavigate={onNavigate} /> : null}
      {importFile ? <ImportSheet file={importFile} onClose={() => setImportFile(undefined)} /> : null}
    </>
  );
}

interface SheetProps extends Pick<SettingsProps, 'onNavigate'> {
  readonly onClose: () => void;
}

/** What opens above the tab. */
const sheets: Readonly<Record<SettingsSheet | 'syncReview', ComponentType<SheetProps>>> = {
  rename: RenameWalletSheet,
  currency: ({ onClose }) => <WalletCurrencySheet onClose={onClose} newWallet={false} />,
  new: ({ onClose }) => <WalletCurrencySheet onClose={onClose} newWallet />,
  categories: CategoriesSheet,
  rates: SavedRatesSheet,
  switch: SwitchWalletSheet,
  share: (props) => <WalletManagementSheet {...props} mode="share" />,
  delete: (props) => <WalletManagementSheet {...props} mode="delete" />,
  cloud: ({ onClose }) => <CloudSheet onClose={onClose} />,
  syncReview: ({ onClose }) => <CloudSheet firstPage="sync" onClose={onClose} />,
  formats: LanguageAndFormattingSheet,
};
