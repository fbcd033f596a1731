import { amountFigures } from '../../localization/formatMoney';
import { hasKeypad } from '../../platform/input';
import { deviceLocale } from '../../platform/locale';
import { decimalMark } from './normalizeEntryNumber';

/**
 * What a number field holds after it was typed in. A keypad may offer the device's decimal mark alone, so that one
 * becomes the mark of the wallet. In a pasted text it could mean thousands, and stays.
 */
export function keypadNumber(typed: string, before: string, locale: string): string {
  if (!hasKeypad()) return typed;
  const offered = decimalMark(deviceLocale());
  return typed.replace(offered, '') === before ? typed.replace(offered, amountFigures(locale).decimal) : typed;
}
