import { ENGLISH_CATALOG } from '../../src/catalogs/en.ts';
import type { Message, Messages, PluralCategory } from '../../src/catalogs/messageCatalog.ts';
import type { MarkRule } from './marks.ts';

const KEPT_NAMES = ['Quonda', '.quonda', 'Mervex'];
const BRANDS = ['Google', 'Google Drive', 'iCloud', 'iCloud Drive'];
const IDENTIFIER = /^[a-z]+\.[a-z]+$/;

/** What a catalogue gets wrong, a line for each text. `categories` are the plural forms that its language needs. */
export function catalogIssues(
  messages: Messages,
  categories: readonly PluralCategory[],
  marks: readonly MarkRule[] = [],
): string[] {
  return Object.entries(messages).flatMap(([key, message]) => {
    const texts = typeof message === 'string' ? [message] : Object.values(message);
    const wrongMarks = marks.filter(([wrong]) => texts.some((text) => wrong.test(text))).map(([, issue]) => issue);
    const issues = [...messageIssues(key, message, categories), ...wrongMarks];
    return issues.length ? [`"${key}" ${issues.join(', ')}`] : [];
  });
}

function messageIssues(key: string, message: Message, categories: readonly PluralCategory[]): string[] {
  if (typeof message === 'string') {
    return typeof ENGLISH_CATALOG[key] === 'object'
      ? ['needs plural forms']
      : textIssues(key, message, placeholders(key));
  }
  const missing = categories.filter((category) => !message[category]);
  const expected = IDENTIFIER.test(key) ? ['{count}'] : placeholders(key);
  const issues = Object.values(message).flatMap((text) => {
    // "Two weeks" can be a word of its own: a form may leave its number out.
    const wordForm =
      IDENTIFIER.test(key) || text.includes('{count}') ? expected : expected.filter((name) => name !== '{count}');
    return textIssues(key, text, wordForm);
  });
  return [...missing.map((category) => `lacks the form "${category}"`), ...new Set(issues)];
}

function textIssues(key: string, text: string, expected: readonly string[]): string[] {
  const rules: [broken: boolean, issue: string][] = [
    [text.trim() === '', 'is empty'],
    [
      placeholders(text).join() !== expected.join(),
      `needs each of its placeholders once: ${expected.join(' ') || 'none'}`,
    ],
    [key.startsWith(' ') !== text.startsWith(' ') || text !== text.trimEnd(), 'differs in its outer spaces'],
    [key.includes('…') !== text.includes('…') || text.includes('...'), 'needs an ellipsis … where its source has one'],
    [key.endsWith('.') !== text.endsWith('.'), 'needs a full stop where its source has one'],
    [numbers(text).some((number) => !numbers(key).includes(number)), 'has a number that its source lacks'],
    [/^\p{Lu}/u.test(key) && /^\p{Ll}/u.test(text.replace(/^iCloud/, '')), 'needs a capital'],
    [isCapitals(key) && words(text) !== words(text).toUpperCase(), 'is no longer in capitals'],
    [KEPT_NAMES.some((name) => key.includes(name) && !text.includes(name)), 'lost a name'],
    [BRANDS.includes(key) && text !== key, 'is a name and stays as it is'],
  ];
  return rules.filter(([broken]) => broken).map(([, issue]) => issue);
}

function placeholders(text: string): string[] {
  return (text.match(/\{[a-z][a-z0-9_]*\}/gi) ?? []).sort();
}

/** Also those in Arabic digits. Languages may write out a small one in words. */
function numbers(text: string): number[] {
  const latin = text.replace(/[٠-٩]/g, (digit) => String('٠١٢٣٤٥٦٧٨٩'.indexOf(digit)));
  return (latin.match(/\d+/g) ?? []).map(Number);
}

function isCapitals(key: string): boolean {
  return words(key) === words(key).toUpperCase() && /\p{Lu}{3}/u.test(words(key)); // "MB" is no word
}

function words(text: string): string {
  return text.replace(/\{\w+\}/g, '');
}
