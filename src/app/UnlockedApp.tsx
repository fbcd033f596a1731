import { DarkTheme, DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { walletContextKey } from '../ledger/walletContext';
import { languageDirection, walletLanguage } from '../localization/languages';
import { KeepGoogleSignIn } from '../screens/cloud/ReconnectGoogle';
import { onNewDay } from '../ui/dates/useToday';
import { DirectionView } from '../ui/layout/DirectionView';
import { useColorScheme, useThemeColors } from '../ui/theme/appearance';
import { connectGoogle } from './commands/cloudConnections';
import { catchUpNewDay, followSchedules } from './duties/catchUpSchedules';
import { followBackupState } from './duties/followBackupState';
import { followCloud } from './duties/followCloud';
import { noteActivity } from './duties/followPresence';
import { followReminders } from './duties/reminders/followReminders';
import type { Root } from './root';
import { BackupOffer, BiometricOffer } from './SetupOffers';
import { MainShell } from './shell/MainShell';
import { RootContext, useOpenVault, useRootState } from './shell/useOpenVault';

/** Everything behind the gate. It gets the root alone, so that nothing outside it remembers an open vault. */
export default function UnlockedApp({ root }: { readonly root: Root }) {
  useEffect(() => followSchedules(root), [root]);
  useEffect(() => onNewDay(() => void catchUpNewDay(root)), [root]);
  useEffect(() => followReminders(root), [root]);
  useEffect(() => followBackupState(root), [root]);
  useEffect(() => followCloud(root), [root]);
  return (
    <RootContext value={root}>
      <KeepGoogleSignIn value={(connection) => connectGoogle(root, connection)}>
        <Navigation />
      </KeepGoogleSignIn>
    </RootContext>
  );
}

function Navigation() {
  const { root, wallet } = useOpenVault();
  const appLanguage = useRootState((state) => state.appLanguage);
  const theme = useNavigationTheme();
  const direction = languageDirection(walletLanguage(wallet.settings, appLanguage));
  const stayOpen = () => noteActivity(root);
  // A text field tells its changes to every view around it, though no type says so. A phone's keyboard sends no touches.
  const onTyping = { onChangeCapture: stayOpen };
  return (
    <NavigationContainer
      key={walletContextKey(wallet)} // another wallet, currency or precision starts every open form over
      theme={theme}
      direction={direction}
      documentTitle={{ enabled: false }}
    >
      <DirectionView direction={direction} style={styles.fill} onTouchStart={stayOpen} {...onTyping}>
        <Pages />
      </DirectionView>
    </NavigationContainer>
  );
}

/** A new vault is offered two things before its wallet shows. */
function Pages() {
  const { root } = useOpenVault();
  const biometrics = useRootState((state) => state.biometricSetupPending);
  const backup = useRootState((state) => state.backupSetupPending);
  if (biometrics) return <BiometricOffer root={root} />;
  return backup ? <BackupOffer root={root} /> : <MainShell />;
}

function useNavigationTheme() {
  const colors = useThemeColors();
  const base = useColorScheme() === 'dark' ? DarkTheme : DefaultTheme;
  return {
    ...base,
    colors: {
      primary: colors.primary,
      background: colors.background,
      card: colors.surfaceContainer,
      text: colors.ink,
      border: colors.border,
      notification: colors.expense,
    },
  };
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
