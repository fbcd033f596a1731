import * as SecureStore from 'expo-secure-store';
import type { SecureItemOptions, SecureItems } from './secureItemsContract';

export const secureItems: SecureItems = {
  get: async (key, options = {}) => (await SecureStore.getItemAsync(key, storeOptions(options))) ?? undefined,
  set: (key, value, options = {}) => SecureStore.setItemAsync(key, value, storeOptions(options)),
  remove: (key) => SecureStore.deleteItemAsync(key),
};

function storeOptions({ deviceOnly, authenticationPrompt }: SecureItemOptions): SecureStore.SecureStoreOptions {
  return {
    ...(deviceOnly && { keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY }),
    ...(authenticationPrompt && { requireAuthentication: true, authenticationPrompt }),
  };
}
