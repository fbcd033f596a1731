import { amountFigures, localDigits, MINUS } from '../../localization/formatMoney';
import { numberFormatter } from '../../localization/formatters';
import { AmountError } from '../../localization/money';
import { hasKeypad } from '../../platform/input';

/** The zeros of the digit sets that people type: Arabic-Indic, extended Arabic-Indic, Devanagari, fullwidth. */
const ZEROS = [0x0660, 0x06f0, 0x0966, 0xff10];
const OTHER_DIGITS = /[\u0660-\u0669\u06f0-\u06f9\u0966-\u096f\uff10-\uff19]/g;
const PLAIN_DECIMAL = /^[+-]?[0-9]+(\.[0-9]*)?$/;
/** The comma of Arabic texts. Many keyboards offer it in place of the decimal mark that Arabic numbers have. */
export const ARABIC_COMMA = '\u060c';
const ANY_MARK = /[.,\u066b\u060c]/g;
/** Where a mark could as well be one of thousands. */
const LOOKS_GROUPED = /^[+-]?[1-9][0-9]{0,2}[.,\u066b\u060c][0-9]{3}$/;

/**
 * Reads a number typed in the user's own digits and decimal mark as plain decimal text, or throws. A keypad may offer
 * another mark alone, which then is the decimal one.
 */
export function normalizeEntryNumber(text: string, locale: string): string {
  const typed = asciiDigits(text).trim().replace(MINUS, '-');
  const { decimal, group } = amountFigures(locale);
  const isGrouped = LOOKS_GROUPED.test(typed);
  const known = typed.replaceAll(decimalMark(locale), '.').replaceAll(decimal, '.');
  const plain = isGrouped ? known : known.replace(hasKeypad() ? ANY_MARK : ARABIC_COMMA, '.');
  const meansThousands = isGrouped && group !== '' && typed.includes(group);
  if (meansThousands || !PLAIN_DECIMAL.test(plain)) {
    throw new AmountError('Use a decimal amount without thousands separators.');
  }
  return plain;
}

/** The way back: fills a field with a plain decimal as its owner would type it. */
export function entryNumberText(plain: string, locale: string): string {
  const { decimal, digits } = amountFigures(locale);
  return localDigits(plain.replace('.', decimal), digits);
}

/** Lets a change of plain decimals work on a typed one, or on an empty field. What is no number stays as it is. */
export function changeTypedNumber(
  typed: string,
  locale: string,
  change: (plain: string) => string | undefined,
): string | undefined {
  try {
    const changed = change(typed.trim() && normalizeEntryNumber(typed, locale));
    return changed && entryNumberText(changed, locale);
  } catch {
    return undefined;
  }
}

function decimalMark(locale: string): string {
  const sample = numberFormatter(locale, { useGrouping: false }).format(1.1);
  return asciiDigits(sample).replace(/[0-9]/g, '') || '.';
}

/** Without the marks of direction that come along when a shown number is copied. */
function asciiDigits(text: string): string {
  return text.replace(/\p{Cf}/gu, '').replace(OTHER_DIGITS, (digit) => {
    const code = digit.charCodeAt(0);
    const zero = ZEROS.findLast((start) => start <= code) ?? code;
    return String(code - zero);
  });
}
