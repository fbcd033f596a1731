import type { Wallet } from '../ledger/types';
import { configureFormatting } from '../localization/formattingStore';
import { walletLanguage } from '../localization/languages';
import { deviceLocale } from '../platform/locale';
import { saveLanguagePreference } from '../vault/deviceItems';
import { effectiveFormats } from '../vault/deviceSettings';
import { type Root, unlockedVault } from './root';

/** Formats amounts, dates and texts the way this wallet's owner writes them. */
export function configureWalletPresentation(root: Root, wallet: Wallet): void {
  const { appLanguage, deviceSettings } = root.state.get();
  const { settings } = wallet;
  const formats = effectiveFormats(settings, deviceSettings, deviceLocale());
  configureFormatting(
    formats.locale,
    settings.baseCurrency,
    walletLanguage(settings, appLanguage),
    formats.numberStyle,
    settings.currencyPrecision,
    formats.hourStyle,
    formats.dateOrder,
  );
}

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
