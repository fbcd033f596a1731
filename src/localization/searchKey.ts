const PLAIN = /^[\0-\x7f]*$/;
/** Of Latin, Greek, Cyrillic and Arabic letters. Other scripts write their vowels so. */
const MARKS = /[\u0300-\u036f\u0610-\u061a\u064b-\u065f\u0670]/g;

/** What a text is searched by: letters alike in both cases, and without the accents or hamza that people leave out. */
export function searchKey(text: string): string {
  const lower = text.toLowerCase();
  return PLAIN.test(lower) ? lower : lower.normalize('NFKD').replace(MARKS, '');
}
