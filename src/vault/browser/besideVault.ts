/** Sealed entries that stand beside the vault in the browser's store, under keys that begin with `WEB_SYNC_PREFIX`. */
import { openBrowserDatabase, putAll, transact, WEB_STORE_NAME } from '../../platform/browserDatabase';
import { vaultAccess } from '../vaultAccess';
import { webVaultLease } from './tabLease';

export async function readTexts(keys: readonly string[]): Promise<(string | undefined)[]> {
  assertAccess();
  const database = await openBrowserDatabase();
  try {
    const { store } = database.transaction(WEB_STORE_NAME);
    return await Promise.all(keys.map((key) => store.get(key)));
  } finally {
    database.close();
  }
}

/** All or nothing. What is removed goes before the entries are put. */
export async function changeTexts(
  removed: readonly (string | IDBKeyRange)[],
  entries: readonly (readonly [key: string, value: string])[],
): Promise<void> {
  assertAccess();
  const database = await openBrowserDatabase();
  try {
    await transact(database, 'Browser vault write was aborted.', async (store) => {
      for (const key of removed) store.delete(key);
      await putAll(store, entries);
    });
  } finally {
    database.close();
  }
}

/** Only for the vault that is open, and only by the page that holds it. */
function assertAccess(): void {
  webVaultLease.assertHeld();
  vaultAccess.assert();
}
