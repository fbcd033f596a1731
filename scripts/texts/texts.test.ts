import { expect, test } from 'vitest';
import { catalogIssues } from './catalogIssues';
import { FileTexts } from './FileTexts';
import { ARABIC_MARKS, FRENCH_MARKS, type MarkRule, PORTUGUESE_MARKS, SPANISH_MARKS } from './marks';

const SOURCE = `
const LABELS = { daily: text('Daily'), weekly: 'Every week' };
function issue(name) { return name ? undefined : text('Enter a name.'); }
function Row({ title, hint = 'Tap to open' }) {
  if (!title) throw new Error(busy ? 'Wait a moment.' : 'no title');
  return <Text aria-label="Open it">{tr(paid ? 'Paid' : title)} {tr(LABELS[kind])} Hello</Text>;
}
tr('Add ' + name);
tr(error.message ?? 'Try again.');
const row = { due: late ? 'Too late' : undefined, full: 'iCloud is full.' };
`;

test('every text that a file names is found, and what hides one is told', () => {
  const file = new FileTexts('Row.tsx', SOURCE);
  expect([...file.texts.keys()]).toEqual([
    'Daily',
    'Enter a name.',
    'Wait a moment.',
    'Paid',
    'Try again.',
    'iCloud is full.',
  ]);
  expect(file.marked).toEqual(expect.arrayContaining(['daily', 'LABELS', 'issue']));
  expect(file.plain.map(({ name, text }) => `${name}: ${text}`)).toEqual([
    'weekly: Every week',
    'hint: Tap to open',
    'aria-label: Open it',
    'due: Too late',
  ]);
  expect(file.lookups.map(({ text, isGiven }) => [text, isGiven])).toEqual([
    ['title', true],
    ['LABELS', false],
    ['message', false],
  ]);
  expect(file.problems).toEqual([
    { text: 'Hello stands outside tr(…)', place: 'Row.tsx:6' },
    { text: 'A text is built where tr(…) needs a literal', place: 'Row.tsx:8' },
  ]);
});

test.each([
  ['Add {name}', 'Ajouter', 'needs each of its placeholders once: {name}'],
  ['Add {name}', '{name} {name}', 'needs each of its placeholders once: {name}'],
  ['Add', ' ', 'is empty'],
  [' in {wallet}', 'dans {wallet}', 'differs in its outer spaces'],
  ['Wait…', 'Attendez...', 'needs an ellipsis'],
  ['Wait.', 'Attendez', 'needs a full stop'],
  ['Up to 100 wallets', 'Jusqu’à 10 portefeuilles', 'has a number that its source lacks'],
  ['Up to 100 wallets', 'jusqu’à 100 portefeuilles', 'needs a capital'],
  ['BILLS', 'Factures', 'is no longer in capitals'],
  ['Open Quonda', 'Ouvrir', 'lost a name'],
  ['Google Drive', 'Google Disque', 'is a name and stays as it is'],
  ['{count} days', { other: '{count} jours' }, 'lacks the form "one"'],
  ['{count} entries', '{count} opérations', 'needs plural forms'],
  [
    '{amount} for {count} days',
    { one: 'un jour', other: '{amount} {count}' },
    'needs each of its placeholders once: {amount}',
  ],
  ['recurrence.posted', { one: 'une', other: '{count}' }, 'needs each of its placeholders once: {count}'],
])('%s: %j %s', (key, message, issue) => {
  expect(catalogIssues({ [key]: message }, ['one', 'other']).join()).toContain(issue);
});

test.each<[readonly MarkRule[], wrong: string, right: string]>([
  [ARABIC_MARKS, 'هل تريد الحذف?', 'هل تريد الحذف؟'],
  [FRENCH_MARKS, 'Supprimer?', 'Supprimer ?'],
  [FRENCH_MARKS, 'Touchez «Ajouter»', 'Touchez « Ajouter »'],
  [FRENCH_MARKS, "Aujourd'hui", 'Aujourd’hui'],
  [FRENCH_MARKS, 'Choisis ta devise', 'A-t-il été modifié, ce total, cette côte, la tête'],
  [SPANISH_MARKS, 'Borrar?', '¿Borrar?'],
  [PORTUGUESE_MARKS, 'Toque em «Adicionar»', 'Toque em “Adicionar”'],
])('%#: a language has marks of its own', (marks, wrong, right) => {
  const issues = (text: string) => catalogIssues({ Text: text }, [], marks);
  expect([issues(wrong).length, issues(right)]).toEqual([1, []]);
});

test('a sound catalogue has no issues', () => {
  const catalog = {
    'HOW MUCH, {name}?': 'COMBIEN, {name} ?',
    CATEGORY: 'الفئة', // without letter case
    '{count} weeks': { one: 'une semaine', other: '{count} semaines' },
    'recurrence.posted': { one: '{count} notée', other: '{count} notées' },
  };
  expect(catalogIssues(catalog, ['one', 'other'])).toEqual([]);
});
