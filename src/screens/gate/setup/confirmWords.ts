/** The places, from 0, of the words that are asked for to see that the phrase was written down. */
export function confirmPositions(words: readonly string[]): readonly number[] {
  return words.length === 12 ? [2, 6, 10] : [2, 10, 18];
}

export function isWord(typed: string | undefined, word: string | undefined): boolean {
  return typed !== undefined && typed.trim().toLowerCase() === word;
}
