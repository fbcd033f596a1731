/**
 * The words of a recovery phrase as keys are made of them. They come with capitals and line breaks, and from notes also
 * with their numbers, commas and marks of direction that nobody sees.
 */
export function normalizedPhrase(typed: string): string {
  return (typed.toLowerCase().match(/[a-z]+/g) ?? []).join(' ');
}
