import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useEffect } from 'react';
import { Platform } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { settingsDestinations } from '../../../screens/settings/destinations';
import { CalendarScreen } from '../../../screens/wallet/calendar/CalendarScreen';
import { WalletScreen } from '../../../screens/wallet/WalletScreen';
import { useStore } from '../../../ui/display/useStore';
import { SettingsStack } from '../../../ui/pages/SettingsStack';
import { NativeTabRoot } from '../../../ui/tabs/NativeTabRoot';
import { openEntryDetails, viewDate } from '../entries/entryDetails';
import { openEntryEditor } from '../entries/entryEditor';
import { dismissQuickStart } from '../quickStart';
import { useRatesRequested } from '../settings/reminderSwitches';
import { SettingsRoute } from '../settings/SettingsTab';
import type { TabRoutes } from '../tabs';
import { useOpenVault } from '../useOpenVault';
import { useShell } from '../useShell';
import { DeckTabBar } from './DeckTabBar';
import { PlainTab } from './PlainTab';
import { TabScene } from './TabScene';
import { addEntry, chooseDate, showTab } from './tabChanges';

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
  const { open: detailsOpen, entry: detailed } = useStore(shell.details);
  const categoryFilter = useStore(shell.view, (view) => view.categoryFilter);
  const attentionOpen = useStore(shell.view, (view) => view.attentionOpen);
  const { walletName, baseCurrency } = wallet.settings;
  const selectedDate = useStore(shell.view, (view) => view.selectedDate);
  const ratesRequested = useRatesRequested();
  useEffect(() => {
    if (ratesRequested) shell.goTo('Settings', { destination: settingsDestinations.home });
  }, [ratesRequested, shell]);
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
      <Tabs.Screen name="Wallet" options={{ title: tr('Wallet') }}>
        {() => (
          <SettingsStack title={text('Wallet')}>
            <WalletScreen
              state={wallet}
              selectedTransactionId={detailsOpen ? detailed?.id : undefined}
              onOpenAdd={() => openEntryEditor(shell)}
              attentionOpen={attentionOpen}
              onAttentionChange={(open) => shell.view.set({ attentionOpen: open })}
              onOpenBalance={() => shell.view.set({ balanceOpen: true })}
              onOpenRepeats={() => openEntryEditor(shell, { repeating: true })}
              onDismissQuickStart={() => void dismissQuickStart(shell)}
              onOpenTransaction={(entry, options) => openEntryDetails(shell, entry, options)}
              onOpenDate={(entry) => viewDate(shell, entry)}
              categoryFilter={categoryFilter}
              onCategoryFilterChange={(filter) => shell.view.set({ categoryFilter: filter })}
            />
          </SettingsStack>
        )}
      </Tabs.Screen>
      <Tabs.Screen name="Insights" options={{ title: tr('Insights') }}>
        {() => (
          <NativeTabRoot>
            <PlainTab title={tr('Insights')} subtitle={walletName} />
          </NativeTabRoot>
        )}
      </Tabs.Screen>
      <Tabs.Screen name="Calendar" options={{ title: tr('Calendar') }}>
        {() => (
          <NativeTabRoot>
            <CalendarScreen
              state={wallet}
              selectedDate={selectedDate}
              onSelectedDateChange={(date) => chooseDate(shell, date)}
              selectedTransactionId={detailsOpen ? detailed?.id : undefined}
              onOpenTransaction={(entry) => openEntryDetails(shell, entry)}
            />
          </NativeTabRoot>
        )}
      </Tabs.Screen>
      <Tabs.Screen name="Settings" options={{ title: tr('Settings') }}>
        {({ route, navigation }) => (
          <SettingsRoute
            destination={route.params?.destination}
            onNavigate={(destination) => navigation.setParams({ destination })}
          />
        )}
      </Tabs.Screen>
    </Tabs.Navigator>
  );
}
