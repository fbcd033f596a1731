import type { TextStyle } from 'react-native';

/** For a text beside or between others: a word that is too long goes on in the next line. Only browsers need to be told. */
export const hyphenated = { hyphens: 'auto', overflowWrap: 'anywhere' } as TextStyle;
