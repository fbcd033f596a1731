import { decimalToMinor } from '../../localization/money';
import { normalizeEntryNumber } from './normalizeEntryNumber';

/** The typed starting balance as plain decimal text, or nothing when the currency has no such amount. */
export function openingBalance(
  { balance, currency }: { readonly balance: string; readonly currency: string },
  locale: string,
): string | undefined {
  try {
    const plain = normalizeEntryNumber(balance, locale);
    decimalToMinor(plain, currency, 'typed');
    return plain;
  } catch {
    return undefined;
  }
}
