import { text } from '../../localization/translate';
import { normalizedPhrase } from '../normalizedPhrase';

export const WRONG_WORDS = text('Check the requested words against the phrase you saved.');

/** Whether somebody who was asked for some words of a phrase typed these. The places count from 0. */
export function areWordsOf(phrase: string, places: readonly number[], typed: readonly string[]): boolean {
  const words = phrase.split(' ');
  return typed.length === places.length && typed.every((word, index) => isWord(word, words[places[index] ?? -1]));
}

const isWord = (typed: string, word: string | undefined) => normalizedPhrase(typed) === word;
