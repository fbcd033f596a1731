import { expect, test, vi } from 'vitest';
import { secureItems } from './secureItems';
import { StorageFullError } from './storageFull';

/** Android's store: it answers from memory, writes one file for all items, and tells of a failure at a removal alone. */
const phone = vi.hoisted(() => {
  const memory = new Map<string, string>();
  const store = { disk: new Map<string, string>(), full: false, unwritten: false };
  const write = () => {
    if (!store.unwritten) return;
    if (store.full) throw new Error('Could not delete the item from SecureStore');
    store.disk = new Map(memory);
    store.unwritten = false;
  };
  const change = (changed: unknown) => {
    if (changed) store.unwritten = true;
    write();
  };
  const module = {
    getItemAsync: async (key: string) => memory.get(key) ?? null,
    async setItemAsync(key: string, value: string) {
      try {
        change(memory.set(key, value));
      } catch {}
    },
    deleteItemAsync: async (key: string) => change(memory.delete(key)),
  };
  return { store, module };
});

vi.mock('expo-secure-store', () => phone.module);

test('an item that finds no room on the phone is refused, and the one before it stays', async () => {
  await secureItems.set('header', 'old');
  phone.store.full = true;
  await expect(secureItems.set('header', 'new')).rejects.toBeInstanceOf(StorageFullError);
  await expect(secureItems.set('marker', 'new')).rejects.toBeInstanceOf(StorageFullError);
  expect([await secureItems.get('header'), await secureItems.get('marker')]).toEqual(['old', undefined]);
  phone.store.full = false;
  await secureItems.set('language', 'en');
  expect([...phone.store.disk]).toEqual([
    ['header', 'old'],
    ['language', 'en'],
  ]);
});
