import { tr } from '../../localization/translate';

/** The first wallet's name: what the user typed, even nothing, else a name in their language. */
export function setupWalletName(name: string | undefined, language: string): string {
  return name ?? tr('My Wallet', language);
}
