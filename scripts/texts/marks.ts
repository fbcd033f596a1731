/** A pattern that no text of a language may hold, and what is wrong with one that does. */
export type MarkRule = readonly [wrong: RegExp, issue: string];

const AMPERSAND: MarkRule = [/&/, 'has an ampersand for a word'];
const WHOLE_SPACES: MarkRule = [/[\u00a0\u202f]/, 'has a space that the app sets itself'];
const CLOSE_MARKS: MarkRule = [/ [:;?!]/, 'has a space before a mark'];

export const ARABIC_MARKS: readonly MarkRule[] = [
  AMPERSAND,
  [/[?;]|,.*\.$/, 'has a Latin mark in place of ؟ ؛ or ،'], // short lists such as "Day, Month, Year" may keep theirs
  [/[\u061c\u200f\u202a-\u202e\u2066-\u2069]/, 'has a sign of direction'], // the app isolates what it fills in
];

export const FRENCH_MARKS: readonly MarkRule[] = [
  AMPERSAND,
  WHOLE_SPACES,
  [/[^ ][:;?%»]|«[^ ]/, 'lacks the space beside a mark'],
  [/'/, 'needs the apostrophe ’'],
  [/["“”]/, 'needs « » for quotation marks'],
  [/!/, 'has an exclamation mark'],
  [/(?<![\p{L}-])(tu|toi|ton|ta|tes|t’)(?!\p{L})/iu, 'says “tu”'],
];

export const SPANISH_MARKS: readonly MarkRule[] = [
  AMPERSAND,
  WHOLE_SPACES,
  CLOSE_MARKS,
  [/^[^¿]*\?/, 'has a question that nothing opens'],
  [/["“”]|« | »/, 'needs «» for quotation marks, without spaces'],
  [/['’]/, 'has an apostrophe'],
  [/(?<!\p{L})usted/iu, 'says “usted”'],
];

export const PORTUGUESE_MARKS: readonly MarkRule[] = [
  AMPERSAND,
  WHOLE_SPACES,
  CLOSE_MARKS,
  [/["«»]/, 'needs “ ” for quotation marks'],
  [/['’]/, 'has an apostrophe'],
  [/(?<!\p{L})(tu|teus?|tuas?)(?!\p{L})/iu, 'says “tu”'],
];
