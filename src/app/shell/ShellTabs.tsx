import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { Platform } from 'react-native';
import { formatDate } from '../../localization/formattingStore';
import { text, tr } from '../../localization/translate';
import { WalletScreen } from '../../screens/wallet/WalletScreen';
import { useToday } from '../../ui/dates/useToday';
import { SettingsStack } from '../../ui/pages/SettingsStack';
import { NativeTabRoot } from '../../ui/tabs/NativeTabRoot';
import { DeckTabBar } from './DeckTabBar';
import { PlainTab } from './PlainTab';
import { SettingsRoute } from './SettingsRoute';
import { TabScene } from './TabScene';
import type { TabName, TabRoutes } from './tabs';
import { useOpenVault } from './useOpenVault';

interface ShellTabsProps {
  /** A sidebar instead of the floating deck. */
  readonly desktop: boolean;
  readonly onDeckHeight: (height: number) => void;
  /** The add button was pressed on this tab. */
  readonly onAdd: (tab: TabName) => void;
}

const Tabs = createBottomTabNavigator<TabRoutes>();

// The deck floats over the foot of the page wherever it stands in the document. In a browser that
// is before the tabs: the Tab key would otherwise come to it after every entry of a long list.
const DECK_POSITION = Platform.OS === 'web' ? 'top' : 'bottom';

export function ShellTabs({ desktop, onDeckHeight, onAdd }: ShellTabsProps) {
  const { wallet } = useOpenVault();
  const { walletName, baseCurrency } = wallet.settings;
  const today = useToday();
  return (
    <Tabs.Navigator
      initialRouteName="Wallet"
      screenOptions={{ headerShown: false, tabBarPosition: desktop ? 'left' : DECK_POSITION }}
      screenLayout={({ options, children }) => <TabScene title={options.title ?? ''}>{children}</TabScene>}
      tabBar={(bar) => (
        <DeckTabBar
          {...bar}
          desktop={desktop}
          onHeight={onDeckHeight}
          onAdd={onAdd}
          walletName={walletName}
          currency={baseCurrency}
        />
      )}
    >
      <Tabs.Screen name="Wallet" options={{ title: tr('Wallet') }}>
        {() => (
          <SettingsStack title={text('Wallet')}>
            <WalletScreen state={wallet} onOpenAdd={() => onAdd('Wallet')} />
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
            <PlainTab title={tr('Calendar')} subtitle={formatDate(today, { dateStyle: 'full' })} />
          </NativeTabRoot>
        )}
      </Tabs.Screen>
      <Tabs.Screen name="Settings" options={{ title: tr('Settings') }}>
        {() => <SettingsRoute />}
      </Tabs.Screen>
    </Tabs.Navigator>
  );
}
