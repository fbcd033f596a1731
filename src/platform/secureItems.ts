import * as SecureStore from 'expo-secure-store';
import type { SecureItemOptions, SecureItems } from './secureItemsContract';
import { StorageFullError } from './storageFull';

export const secureItems: SecureItems = {
  get: async (key, options = {}) => (await SecureStore.getItemAsync(key, storeOptions(options))) ?? undefined,
  async set(key, value, options = {}) {
    // To read a guarded item would ask the person for their finger.
    const previous = options.authenticationPrompt ? null : await SecureStore.getItemAsync(key).catch(() => undefined);
    await SecureStore.setItemAsync(key, value, storeOptions(options));
    try {
      await assertWritten();
    } catch (error) {
      // The disk has it still. What could not be read is left alone.
      if (previous !== undefined) await putBack(key, previous, options).catch(() => undefined);
      throw error;
    }
  },
  remove: (key) => SecureStore.deleteItemAsync(key),
};

const UNUSED_KEY = 'quonda.unused';

/**
 * Android keeps all items in one file and does not tell when a new one could not be written: the app would see it until
 * it stops, and never again. A removal writes what is still unwritten, and does tell.
 */
async function assertWritten(): Promise<void> {
  await SecureStore.deleteItemAsync(UNUSED_KEY).catch(() => {
    throw new StorageFullError('device');
  });
}

function putBack(key: string, previous: string | null, options: SecureItemOptions): Promise<void> {
  return previous === null
    ? SecureStore.deleteItemAsync(key)
    : SecureStore.setItemAsync(key, previous, storeOptions(options));
}

function storeOptions({ deviceOnly, authenticationPrompt }: SecureItemOptions): SecureStore.SecureStoreOptions {
  return {
    ...(deviceOnly && { keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY }),
    ...(authenticationPrompt && { requireAuthentication: true, authenticationPrompt }),
  };
}
