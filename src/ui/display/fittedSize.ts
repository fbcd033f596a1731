/** About how wide the letters of the system's fonts are in relation to their height, in bold. */
const WIDTHS: readonly (readonly [letters: RegExp, width: number])[] = [
  [/[.,:;'’\u066b\u066c|!il\s]/u, 0.3],
  [/[fjrt()-]/u, 0.4],
  [/[mwMW%@]/u, 0.9],
  [/[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}]/u, 1],
  [/\p{Lu}/u, 0.7],
];
/** Digits, most small letters and signs of currencies. */
const USUAL = 0.58;
/** An amount shrinks to this share of its size, or down to this size if that is less. Then it wraps. */
const SMALLEST_SHARE = 0.72;
const READABLE = 18;

/** The font size, not far below the usual one, at which an amount keeps to one line of this width. */
export function fittedSize(amount: string, size: number, width: number): number {
  return Math.min(size, Math.max(smallest(size), width / relativeWidth(amount)));
}

/** Whether an amount of this usual size keeps to one line of this width. */
export function fitsLine(amount: string, size: number, width: number): boolean {
  return smallest(size) * relativeWidth(amount) <= width;
}

/** The largest font size at which no word is wider than this. An amount and its currency are one word. */
export function wordSize(text: string, width: number): number {
  return width / Math.max(...text.split(' ').map(relativeWidth));
}

function smallest(size: number): number {
  return Math.min(size * SMALLEST_SHARE, READABLE);
}

function relativeWidth(amount: string): number {
  const letters = [...amount.replace(/\p{Cf}/gu, '')]; // marks of direction take no room
  return letters.reduce((sum, letter) => sum + (WIDTHS.find(([of]) => of.test(letter))?.[1] ?? USUAL), 0);
}
