import { expect, test } from 'vitest';
import { DEVICE_ITEMS_STORE, openBrowserDatabase, WEB_STORE_NAME } from '../platform/browserDatabase';
import { WEB_ROLLBACK_KEY } from './browser/rollbackJournal';
import { acquireTab } from './tabAccess';
import { playFullSession, readable } from './testing/fullSession';

test('nothing that the browser has stored can be read', async () => {
  await acquireTab();
  const secrets = await playFullSession();
  const database = await openBrowserDatabase();
  const stores = await Promise.all(
    ([WEB_STORE_NAME, DEVICE_ITEMS_STORE] as const).flatMap((name) => [
      database.getAllKeys(name),
      database.getAll(name),
    ]),
  );
  database.close();
  expect(stores[0]).toContain(WEB_ROLLBACK_KEY);
  const stored = stores.flat().join('\n');
  expect(readable(secrets, stored)).toEqual([]);
  expect(readable(['quonda-vault'], stored)).toHaveLength(1); // The header may be read, so the search does find texts.
});
