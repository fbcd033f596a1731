/** Names must show something, fit their place and hide nothing; free texts may also have line breaks. */
import { text } from '../localization/translate';

/** Code points per kind of name. "wallet" serves savings goals too, "entry" schedules and fees. */
export const NAME_LIMITS = { wallet: 100, entry: 500, category: 100, person: 80 } as const;
export type NameKind = keyof typeof NAME_LIMITS;

const EMPTY_NAME: Record<NameKind, string> = {
  wallet: text('Enter a wallet name.'),
  entry: text('Enter a transaction name.'),
  category: text('Enter a category name.'),
  person: text('Enter your name.'),
};

const LONG_NAME: Record<NameKind, string> = {
  wallet: text('Keep the wallet name to 100 characters or fewer.'),
  entry: text('Keep the transaction name to 500 characters or fewer.'),
  category: text('Keep the category name to 100 characters or fewer.'),
  person: text('Keep the name to 80 characters or fewer.'),
};

// Some letters, such as the Hangul fillers, draw nothing: the lookahead takes them out.
const VISIBLE = /(?!\p{Default_Ignorable_Code_Point})[\p{L}\p{N}\p{P}\p{S}]/u;
// Bidirectional controls could make a text read as another one; the rest cannot be stored or shown.
const UNSAFE = /[\p{Cc}\p{Cs}\p{Noncharacter_Code_Point}\u202a-\u202e\u2066-\u2069]/u;
const UNSAFE_IN_LINES = /(?![\t\n\r])[\p{Cc}\p{Cs}\p{Noncharacter_Code_Point}\u202a-\u202e\u2066-\u2069]/u;

/** The message for a name that cannot stand as it is. White space at its ends counts. */
export function nameIssue(value: unknown, kind: NameKind): string | undefined {
  if (!hasVisibleName(value)) return EMPTY_NAME[kind];
  if (longerThan(value, NAME_LIMITS[kind])) return LONG_NAME[kind];
  if (UNSAFE.test(value)) return text('Remove invisible controls or unsupported characters from this name.');
}

export function requiredName(value: unknown, kind: NameKind): string {
  const issue = nameIssue(value, kind);
  if (issue) throw new Error(issue);
  return (value as string).trim();
}

/** A memo as it was typed, or nothing when it shows nothing. */
export function optionalText(value: unknown, maxCodePoints = 10_000, lineControls = true): string | undefined {
  if (value === undefined || value === '') return undefined;
  if (!safeUnicodeText(value, maxCodePoints, lineControls)) {
    throw new Error('This text is too long or contains unsupported characters.');
  }
  return hasVisibleName(value) ? value : undefined;
}

export function safeUnicodeText(value: unknown, maxCodePoints: number, lineControls = false): value is string {
  if (typeof value !== 'string' || longerThan(value, maxCodePoints)) return false;
  return !(lineControls ? UNSAFE_IN_LINES : UNSAFE).test(value);
}

/** What can stand as a name of one that nobody typed, such as a file's: without what is unsafe, and no longer than this. */
export function fittedName(value: string, maxCodePoints: number): string {
  return [...value]
    .filter((letter) => !UNSAFE.test(letter))
    .slice(0, maxCodePoints)
    .join('')
    .trim();
}

export function hasVisibleName(value: unknown): value is string {
  return typeof value === 'string' && VISIBLE.test(value);
}

function longerThan(value: string, maxCodePoints: number): boolean {
  // A code point takes one or two units, so the length alone mostly decides.
  if (value.length <= maxCodePoints) return false;
  if (value.length > maxCodePoints * 2) return true;
  let count = 0;
  for (const _ of value) count += 1;
  return count > maxCodePoints;
}
