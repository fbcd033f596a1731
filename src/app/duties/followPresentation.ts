import { walletLanguage } from '../../localization/languages';
import { saveLanguagePreference } from '../../vault/deviceItems';
import { configureWalletPresentation } from '../gate/configureWalletPresentation';
import { type Root, unlockedVault } from '../root';

/**
 * Keeps the formats in step with the active wallet. A vault opened before any app language was chosen lends its own.
 */
export function followPresentation(root: Root): () => void {
  return root.state.subscribe(() => {
    const vault = unlockedVault(root);
    if (!vault) return;
    if (!root.state.get().appLanguage) {
      const appLanguage = walletLanguage(vault.wallet.settings);
      root.state.set({ appLanguage });
      void saveLanguagePreference(appLanguage).catch(() => undefined);
      return; // the change above has called this listener again
    }
    configureWalletPresentation(root, vault.wallet);
  });
}
