import { isEnabledFiatCurrency } from '../../../localization/currencies';
import { decimalToMinor } from '../../../localization/money';
import { normalizeEntryNumber } from '../../../ui/inputs/normalizeEntryNumber';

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

export function newSetupFields(deviceCurrency: string | undefined): SetupFields {
  const currency = isEnabledFiatCurrency(deviceCurrency) ? deviceCurrency : 'USD';
  return { walletName: undefined, currency, balance: '', passphrase: '', confirmation: '' };
}

/** The typed starting balance as plain decimal text, or nothing when the currency has no such amount. */
export function openingBalance({ balance, currency }: SetupFields, locale: string): string | undefined {
  try {
    const plain = normalizeEntryNumber(balance, locale);
    decimalToMinor(plain, currency);
    return plain;
  } catch {
    return undefined;
  }
}
