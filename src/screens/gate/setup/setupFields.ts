import { isEnabledFiatCurrency } from '../../../localization/currencies';
import { tr } from '../../../localization/translate';

/** What is typed and chosen in the three steps of the setup. */
export interface SetupFields {
  /** Absent until the owner edits it: the name offered follows the language. */
  readonly walletName: string | undefined;
  readonly currency: string;
  /** As typed. */
  readonly balance: string;
  readonly passphrase: string;
  readonly confirmation: string;
}

/** What the three steps hand over for a new vault. */
export interface CreateVaultInput {
  readonly walletName: string;
  readonly baseCurrency: string;
  readonly locale: string;
  readonly language: string;
  readonly passphrase: string;
  readonly openingBalanceText: string;
}

export function newSetupFields(deviceCurrency: string | undefined): SetupFields {
  const currency = isEnabledFiatCurrency(deviceCurrency) ? deviceCurrency : 'USD';
  return { walletName: undefined, currency, balance: '', passphrase: '', confirmation: '' };
}

/** The first wallet's name: what the user typed, even nothing, else a name in their language. */
export function setupWalletName(name: string | undefined, language: string): string {
  return name ?? tr('My Wallet', language);
}
