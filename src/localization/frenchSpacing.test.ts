import { expect, test } from 'vitest';
import { withBoundMarks } from './frenchSpacing';

test('no line of a French text can begin with a mark that has a space before it, or end with «', () => {
  const messages = {
    'Delete it?': 'Supprimer ?',
    'Use “Add”: {count} left': { one: 'Touchez « Ajouter » : {count}', other: 'Touchez « Ajouter » ; {count}' },
  };
  expect(withBoundMarks(messages)).toEqual({
    'Delete it?': 'Supprimer\u202f?',
    'Use “Add”: {count} left': {
      one: 'Touchez «\u202fAjouter\u202f»\u202f: {count}',
      other: 'Touchez «\u202fAjouter\u202f»\u202f; {count}',
    },
  });
});
