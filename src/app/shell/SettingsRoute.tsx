import { useState } from 'react';
import { currentLanguage } from '../../localization/presentation';
import { AppearanceSettings } from '../../screens/settings/AppearanceSettings';
import { SettingsScreen } from '../../screens/settings/SettingsScreen';
import { WalletSettings, type WalletSheet } from '../../screens/settings/WalletSettings';
import { SettingsStack } from '../../ui/pages/SettingsStack';
import { lock } from '../locking';
import { useOpenVault, useRootState } from './useOpenVault';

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
  const { appLanguage = currentLanguage(), appearance, biometric, biometricEnabled } = useRootState((state) => state);
  const autoLockSeconds = useRootState(({ deviceSettings }) => deviceSettings?.autoLockSeconds ?? 0);
  const [_sheet, open] = useState<Sheet>();
  return (
    <SettingsScreen
      destination={destination}
      onNavigate={onNavigate}
      state={wallet}
      appLanguage={appLanguage}
      autoLockSeconds={autoLockSeconds}
      biometricLabel={biometricEnabled ? biometric.label : undefined}
      onReviewRates={() => open('rates')}
      onLock={() => void lock(root)}
      sections={{
        wallets: (onClose) => <WalletSettings state={wallet} wallets={wallets} onOpen={open} onClose={onClose} />,
        appearance: (onClose) => (
          <AppearanceSettings
            appLanguage={appLanguage}
            appearancePreference={appearance}
            onAppearancePreferenceChange={(preference) => root.state.set({ appearance: preference })}
            onOpenFormats={() => open('formats')}
            onClose={onClose}
          />
        ),
        security: () => null,
        privacy: () => null,
        deletion: () => null,
      }}
    />
  );
}
