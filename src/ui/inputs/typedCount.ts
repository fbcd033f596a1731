import { westernDigits } from '../../localization/westernDigits';

/** The whole number that was typed, also in Arabic or Persian digits. Nothing when it is no number; an empty text is 0. */
export function typedCount(typed: string): number | undefined {
  const digits = westernDigits(typed);
  return /^\d*$/.test(digits) ? Number(digits) : undefined;
}
