import { expect, test, vi } from 'vitest';
import { configureFormatting } from './formattingStore';
import { preloadCatalog } from './loadCatalog';
import { getFormattingRevision } from './presentation';
import { tr } from './translate';

const fetched = vi.hoisted(() => vi.fn());
vi.mock('../catalogs/fr', () => ({
  get FRENCH_CATALOG() {
    return fetched();
  },
}));

test('a language reads in English until its texts have arrived, then everything is drawn anew', async () => {
  fetched.mockReturnValue({ Add: 'Ajouter' }).mockImplementationOnce(() => {
    throw new Error('offline');
  });
  await preloadCatalog('fr');
  configureFormatting('en-GB', 'EUR', 'fr');
  expect([tr('Add'), getFormattingRevision()]).toEqual(['Add', 1]);
  await vi.waitFor(() => expect(tr('Add')).toBe('Ajouter'));
  await Promise.all(['fr', 'FR', 'de'].map(preloadCatalog));
  expect([tr('Add', 'FR'), getFormattingRevision()]).toEqual(['Add', 2]);
});
