import { amountFigures } from '../../localization/formatMoney';
import { hasKeypad } from '../../platform/input';
import { deviceLocale } from '../../platform/locale';
import { ARABIC_COMMA, decimalMark } from './normalizeEntryNumber';

interface TypedNumber {
  readonly typed: string;
  /** What the field held until then. */
  readonly before: string;
  readonly locale: string;
  /** The most that the number can have. A rate has as many as it likes. */
  readonly decimals?: number;
}

const ARABIC_GROUP = '\u066c';
const GROUPED = /^([+-]?[1-9\u0661-\u0669]\p{Nd}*)([.,\u066b\u066c\u060c])(\p{Nd}{3})$/u;

/**
 * What a number field holds after it was typed in. A keypad may offer a single mark, so a mark alone says little. Three
 * digits behind it make it one of thousands where the wallet writes it so, unless the number can have three decimals:
 * then the decimal mark that the device offers becomes that of the wallet as it is typed. In a pasted text it could mean
 * thousands, and stays.
 */
export function keypadNumber({ typed, before, locale, decimals = 3 }: TypedNumber): string {
  const { decimal, group } = amountFigures(locale);
  if (decimals >= 3) {
    const offered = hasKeypad() ? [ARABIC_COMMA, decimalMark(deviceLocale())] : [ARABIC_COMMA];
    const added = offered.find((mark) => typed.replace(mark, '') === before);
    return added ? typed.replace(added, decimal) : typed;
  }
  if (!hasKeypad()) return typed;
  const offered = decimalMark(deviceLocale());
  return typed.replace(GROUPED, (_, whole, typedMark, rest) => {
    const mark = typedMark === ARABIC_COMMA ? ',' : typedMark;
    const canGroup = [group, ARABIC_GROUP].includes(mark) || (mark === ',' && group === ARABIC_GROUP);
    // One digit too many behind "12.50" makes no thousands, neither in French or Arabic, which write them without a point,
    // nor with the mark that the keypad has for decimals. Whoever meant thousands all the same is told that the currency
    // has fewer decimals.
    const groups = decimals === 0 || (canGroup && mark !== offered);
    return whole + (groups && mark !== decimal ? '' : decimal) + rest;
  });
}
