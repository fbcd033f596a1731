import { languageDirection } from './languages';

/** From the left, whatever stands beside it. */
export const LEFT_TO_RIGHT = '\u200e';
const NUMBERS = /[٠-٩]+([٫٬/:][٠-٩]+)*/g;

/**
 * Whether a locale writes Arabic digits among words that run from the left. There, two numbers would change places:
 * "50.21 €, 20 Mar" would be drawn as "20 ,€ 50.21 Mar".
 */
export function mixesDirections(locale: string): boolean {
  return locale.endsWith('-nu-arab') && languageDirection(locale) === 'ltr';
}

/** Keeps the numbers of a formatted text in their places. What the platform marks is meant for lines from the right. */
export function digitsInPlace(formatted: string, locale: string): string {
  if (!mixesDirections(locale)) return formatted;
  return formatted.replace(/\p{Cf}/gu, '').replace(NUMBERS, `${LEFT_TO_RIGHT}$&${LEFT_TO_RIGHT}`);
}
