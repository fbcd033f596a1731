import { type ComponentType, useState } from 'react';
import { ManageWallets, type WalletSheet } from '../../../screens/settings/ManageWallets';
import { PrivacyDetails } from '../../../screens/settings/privacy/PrivacyDetails';
import { SettingsScreen } from '../../../screens/settings/SettingsScreen';
import { SettingsStack } from '../../../ui/pages/SettingsStack';
import { lock } from '../../gate/locking';
import { useAppLanguage, useOpenVault, useRootState } from '../useOpenVault';
import { AppearanceSection } from './AppearanceSection';
import { CategoriesSheet } from './CategoriesSheet';
import { DeletionSection } from './DeletionSection';
import { LanguageAndFormattingSheet } from './LanguageAndFormattingSheet';
import { RenameWalletSheet } from './RenameWalletSheet';
import { useRatesRequested } from './reminderSwitches';
import { SavedRatesSheet } from './SavedRatesSheet';
import { SecuritySection } from './SecuritySection';
import { SwitchWalletSheet } from './SwitchWalletSheet';
import { WalletCurrencySheet } from './WalletCurrencySheet';

type Sheet = WalletSheet | 'formats';

interface SettingsRouteProps {
  /** Which section the tab shows, by its route's name. */
  readonly destination: string | undefined;
  readonly onNavigate: (destination: string) => void;
}

/** The settings tab, in a stack of its own for the pages that it opens. */
export function SettingsRoute(props: SettingsRouteProps) {
  return (
    <SettingsStack>
      <Settings {...props} />
    </SettingsStack>
  );
}

function Settings({ destination, onNavigate }: SettingsRouteProps) {
  const { root, wallet, wallets } = useOpenVault();
  const appLanguage = useAppLanguage();
  const biometricLabel = useRootState((state) => (state.biometricEnabled ? state.biometric.label : undefined));
  const autoLockSeconds = useRootState(({ deviceSettings }) => deviceSettings?.autoLockSeconds ?? 0);
  const [sheet, open] = useState<Sheet>();
  const shown = useRatesRequested() ? 'rates' : sheet;
  const Shown = shown && sheets[shown];
  return (
    <>
      <SettingsScreen
        destination={destination}
        onNavigate={onNavigate}
        state={wallet}
        appLanguage={appLanguage}
        autoLockSeconds={autoLockSeconds}
        biometricLabel={biometricLabel}
        onReviewRates={() => open('rates')}
        onLock={() => void lock(root)}
        sections={{
          wallets: (onClose) => <ManageWallets state={wallet} wallets={wallets} onOpen={open} onClose={onClose} />,
          appearance: (onClose) => <AppearanceSection onOpenFormats={() => open('formats')} onClose={onClose} />,
          security: (onClose) => <SecuritySection onClose={onClose} />,
          privacy: (onClose) => <PrivacyDetails onClose={onClose} />,
          deletion: (onClose) => <DeletionSection onClose={onClose} />,
        }}
      />
      {Shown ? <Shown onClose={() => open(undefined)} /> : null}
    </>
  );
}

/** What opens above the tab. */
const sheets: Readonly<Record<Sheet, ComponentType<{ readonly onClose: () => void }>>> = {
  rename: RenameWalletSheet,
  currency: (props) => <WalletCurrencySheet {...props} newWallet={false} />,
  new: (props) => <WalletCurrencySheet {...props} newWallet />,
  categories: CategoriesSheet,
  rates: SavedRatesSheet,
  switch: SwitchWalletSheet,
  formats: LanguageAndFormattingSheet,
};
