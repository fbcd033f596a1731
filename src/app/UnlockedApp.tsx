import { DarkTheme, DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { transactionCommands } from '../ledger/entries/commands';
import { assertWalletContext, captureWalletContext, walletContextKey } from '../ledger/wallet/context';
import { updateWalletPreferences, type WalletPreferences } from '../ledger/wallet/preferences';
import { languageDirection, walletLanguage } from '../localization/languages';
import { useStore } from '../ui/display/useStore';
import { DirectionView } from '../ui/layout/DirectionView';
import { useColorScheme, useThemeColors } from '../ui/theme/appearance';
import { commitWalletState } from './commits';
import { lock } from './locking';
import { type Root, unlockedVault } from './root';
import type { UnlockedVault } from './rootState';
import { MainShell } from './shell/MainShell';
import { noteActivity } from './useRoot';

/** Everything behind the gate: the shell of the open vault, its commands bound to the root. */
export default function UnlockedApp({ root, vault }: { readonly root: Root; readonly vault: UnlockedVault }) {
  const { appLanguage, notice, saveError, saveInProgress } = useStore(root.state);
  const theme = useNavigationTheme();
  const { saveTransaction } = transactionCommands(
    (update) => commitWalletState(root, update),
    () => unlockedVault(root)?.profile.id,
    root.lastDeletion,
  );
  const { wallet, wallets } = vault;
  return (
    // Another wallet, currency or precision starts every open form over.
    <NavigationContainer key={walletContextKey(wallet)} theme={theme} documentTitle={{ enabled: false }}>
      <DirectionView
        direction={languageDirection(walletLanguage(wallet.settings, appLanguage))}
        style={styles.fill}
        onTouchStart={() => noteActivity(root)}
      >
        <MainShell
          state={wallet}
          wallets={wallets}
          notice={notice}
          onDismissNotice={() => root.state.set({ notice: '' })}
          saveError={saveError}
          saveInProgress={saveInProgress}
          onLock={() => lock(root)}
          onSaveTransaction={saveTransaction}
          onUpdateSettings={(patch) => updatePreferences(root, patch)}
        />
      </DirectionView>
    </NavigationContainer>
  );
}

function updatePreferences(root: Root, patch: WalletPreferences): Promise<void> {
  const vault = unlockedVault(root);
  const context = vault && captureWalletContext(vault.wallet);
  return commitWalletState(root, (target) => {
    assertWalletContext(target, context);
    return { wallet: updateWalletPreferences(target, patch) };
  });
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
