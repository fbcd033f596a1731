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

/** How wide a bold text is in relation to its size. */
export function relativeWidth(text: string): number {
  const letters = [...text.replace(/\p{Cf}/gu, '')]; // marks of direction take no room
  return letters.reduce((sum, letter) => sum + (WIDTHS.find(([of]) => of.test(letter))?.[1] ?? USUAL), 0);
}
