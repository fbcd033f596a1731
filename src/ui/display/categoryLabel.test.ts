import { beforeAll, expect, test } from 'vitest';
import { testWallet } from '../../ledger/testing/records';
import { preloadCatalog } from '../../localization/loadCatalog';
import { setLanguage } from '../../localization/presentation';
import { categoryLabel, isCategoryTaken } from './categoryLabel';

beforeAll(async () => {
  await preloadCatalog('fr');
  setLanguage('fr');
});

test('only names that the app gave are translated', () => {
  const wallet = testWallet();
  const named = { ...wallet, categories: { ...wallet.categories, expense: ['Transfer', 'Balance correction'] } };
  const label = (name: string, of = wallet) => categoryLabel(of, 'expense', name);
  expect([label('Groceries'), label('Transfer'), label('Travel')]).toEqual(['Courses', 'Virement', 'Travel']);
  expect([label('Transfer', named), label('Balance correction', named)]).toEqual(['Transfer', 'Correction du solde']);
});

test('a name is taken in the words of the wallet and in those of the page', () => {
  const taken = (name: string, renamed?: string) => isCategoryTaken(testWallet(), name, renamed);
  expect(['Groceries', 'Courses', 'Travel'].map((name) => taken(name))).toEqual([true, true, false]);
  expect([taken('Courses', 'Groceries'), taken('Courses', 'Bills')]).toEqual([false, true]);
});
