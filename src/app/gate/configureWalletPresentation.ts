import type { Wallet } from '../../ledger/types';
import { configureFormatting } from '../../localization/formattingStore';
import { walletLanguage } from '../../localization/languages';
import { deviceLocale } from '../../platform/locale';
import { effectiveFormats } from '../../vault/deviceSettings';
import type { Root } from '../root';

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
