import { DEVICE_ITEMS_STORE, type ItemStore, openBrowserDatabase, transact } from './browserDatabase';
import type { SecureItems } from './secureItemsContract';

// A browser has no secure store. The items stand beside the vault in the same database, so that a browser that
// clears its storage takes both or neither.
export const secureItems: SecureItems = {
  async get(key) {
    const database = await openBrowserDatabase();
    try {
      return await database.get(DEVICE_ITEMS_STORE, key);
    } finally {
      database.close();
    }
  },
  async set(key, value, options) {
    if (options?.authenticationPrompt) throw new Error('This device has no supported biometric hardware.');
    await change((store) => store.put(value, key));
  },
  remove: (key) => change((store) => store.delete(key)),
};

async function change(step: (items: ItemStore) => Promise<unknown>): Promise<void> {
  const database = await openBrowserDatabase();
  try {
    await transact(database, 'Browser vault write was aborted.', async (_, items) => {
      await step(items);
    });
  } finally {
    database.close();
  }
}
