import { expect, test } from 'vitest';
import { testWallet } from '../../ledger/testing/records';
import { preloadCatalog } from '../../localization/loadCatalog';
import { setLanguage } from '../../localization/presentation';
import { categoryLabel } from './categoryLabel';

test('only names that the app gave are translated', async () => {
  await preloadCatalog('fr');
  setLanguage('fr');
  const wallet = testWallet();
  const named = { ...wallet, categories: { ...wallet.categories, expense: ['Transfer'] } };
  const label = (name: string, of = wallet) => categoryLabel(of, 'expense', name);
  expect([label('Groceries'), label('Transfer'), label('Travel'), label('Transfer', named)]).toEqual([
    'Courses',
    'Virement',
    'Travel',
    'Transfer',
  ]);
});
