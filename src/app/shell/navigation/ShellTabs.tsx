import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useEffect } from 'react';
import { Platform } from 'react-native';
import { tr } from '../../../localization/translate';
import { settingsDestinations } from '../../../screens/settings/destinations';
import { answerBackupRequest } from '../../commands/backupReminder';
import { useBackupRequested } from '../settings/backupRequests';
import { useRatesRequested } from '../settings/reminderSwitches';
import { SettingsTab } from '../settings/SettingsTab';
import { showSection } from '../settings/showSection';
import type { TabRoutes } from '../tabs';
import { useOpenVault } from '../useOpenVault';
import { useShell } from '../useShell';
import { CalendarTab } from './CalendarTab';
import { DeckTabBar } from './DeckTabBar';
import { InsightsTab } from './InsightsTab';
import { TabScene } from './TabScene';
import { addEntry, showTab } from './tabChanges';
import { WalletTab } from './WalletTab';

interface ShellTabsProps {
  /** A sidebar instead of the floating deck. */
  readonly desktop: boolean;
  readonly onDeckHeight: (height: number) => void;
}

const Tabs = createBottomTabNavigator<TabRoutes>();

// The deck floats over the foot of the page wherever it stands in the document. In a browser that
// is before the tabs: the Tab key would otherwise come to it after every entry of a long list.
const DECK_POSITION = Platform.OS === 'web' ? 'top' : 'bottom';

export function ShellTabs({ desktop, onDeckHeight }: ShellTabsProps) {
  const { wallet } = useOpenVault();
  const shell = useShell();
  const { walletName, baseCurrency } = wallet.settings;
  const ratesRequested = useRatesRequested();
  useEffect(() => {
    if (ratesRequested) shell.goTo('Settings', { destination: settingsDestinations.home });
  }, [ratesRequested, shell]);
  const backupRequested = useBackupRequested();
  useEffect(() => {
    if (!backupRequested) return;
    showSection(shell, 'backup');
    answerBackupRequest(shell.root);
  }, [backupRequested, shell]);
  return (
    <Tabs.Navigator
      initialRouteName={ratesRequested ? 'Settings' : 'Wallet'}
      screenOptions={{ headerShown: false, tabBarPosition: desktop ? 'left' : DECK_POSITION }}
      screenListeners={({ navigation, route }) => ({ focus: () => showTab(shell, route.name, navigation.navigate) })}
      screenLayout={({ options, children }) => <TabScene title={options.title ?? ''}>{children}</TabScene>}
      tabBar={(bar) => (
        <DeckTabBar
          {...bar}
          desktop={desktop}
          onHeight={onDeckHeight}
          onAdd={(tab) => addEntry(shell, tab)}
          walletName={walletName}
          currency={baseCurrency}
        />
      )}
    >
      <Tabs.Screen name="Wallet" component={WalletTab} options={{ title: tr('Wallet') }} />
      <Tabs.Screen name="Insights" component={InsightsTab} options={{ title: tr('Insights') }} />
      <Tabs.Screen name="Calendar" component={CalendarTab} options={{ title: tr('Calendar') }} />
      <Tabs.Screen name="Settings" component={SettingsTab} options={{ title: tr('Settings') }} />
    </Tabs.Navigator>
  );
}
