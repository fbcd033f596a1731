import { existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { SecureItems } from '../secureItemsContract';
import { testDevice } from './device';

const fileOf = (key: string) => join(testDevice.folder, `${key}.item`);

export const secureItems: SecureItems = {
  get: async (key) => (existsSync(fileOf(key)) ? readFileSync(fileOf(key), 'utf8') : undefined),
  async set(key, value) {
    writeFileSync(fileOf(key), value);
    testDevice.onChange?.(`store ${key}`);
  },
  async remove(key) {
    rmSync(fileOf(key), { force: true });
    testDevice.onChange?.(`remove ${key}`);
  },
};
