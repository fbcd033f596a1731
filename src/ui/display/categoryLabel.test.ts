import { expect, test } from 'vitest';
import { testWallet } from '../../ledger/testing/records';
import { preloadCatalog } from '../../localization/loadCatalog';
import { setLanguage } from '../../localization/presentation';
import { categoryLabel } from './categoryLabel';

test('only names that the app gave are translated', async () => {
  await preloadCatalog('fr');
  setLanguage('fr');
  const wallet = testWallet();
  const named = { ...wallet, categories: { ...wallet.categories, expense: ['Transfer', 'Balance correction'] } };
  const label = (name: string, of = wallet) => categoryLabel(of, 'expense', name);
  expect([label('Groceries'), label('Transfer'), label('Travel')]).toEqual(['Courses', 'Virement', 'Travel']);
  expect([label('Transfer', named), label('Balance correction', named)]).toEqual(['Transfer', 'Correction du solde']);
});
