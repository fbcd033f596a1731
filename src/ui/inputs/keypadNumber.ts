import { amountFigures } from '../../localization/formatMoney';
import { hasKeypad } from '../../platform/input';
import { keypadMark } from '../../platform/locale';
import { ARABIC_COMMA } from './normalizeEntryNumber';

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
 * What a number field holds after it was typed in. A keypad may offer a single mark, so a mark alone says little: it is
 * the decimal one where the number can have three decimals. In other numbers, three digits behind it can make it one of
 * thousands.
 */
export function keypadNumber({ typed, before, locale, decimals = 3 }: TypedNumber): string {
  const { decimal, group } = amountFigures(locale);
  if (decimals >= 3) return withDecimalMark(typed, before, decimal);
  if (!hasKeypad()) return typed;
  return typed.replace(GROUPED, (_, whole, typedMark, rest) => {
    const mark = typedMark === ARABIC_COMMA ? ',' : typedMark;
    const isOfThousands = mark !== decimal && (decimals === 0 || partsThousands(mark, group));
    return whole + (isOfThousands ? '' : decimal) + rest;
  });
}

/** The mark that the device offers becomes that of the wallet as it is typed. A pasted one could mean thousands, and stays. */
function withDecimalMark(typed: string, before: string, decimal: string): string {
  const offered = hasKeypad() ? [ARABIC_COMMA, keypadMark()] : [ARABIC_COMMA];
  const added = offered.find((mark) => typed.replace(mark, '') === before);
  return added ? typed.replace(added, decimal) : typed;
}

/**
 * Whether the wallet writes thousands with this mark. One digit too many behind "12.50" makes none: neither in French or
 * Arabic, which have no point there, nor with the mark that the keypad has for decimals. Whoever meant thousands all the
 * same is told that the currency has fewer decimals.
 */
function partsThousands(mark: string, group: string): boolean {
  if (mark === keypadMark()) return false;
  return mark === group || mark === ARABIC_GROUP || (mark === ',' && group === ARABIC_GROUP);
}
