import { existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { SecureItems } from '../secureItemsContract';
import { guard, isGuarded, release } from './biometrics';
import { testDevice } from './device';

const fileOf = (key: string) => join(testDevice.folder, `${key}.item`);

export const secureItems: SecureItems = {
  async get(key, { authenticationPrompt = '' } = {}) {
    const stored = existsSync(fileOf(key)) ? readFileSync(fileOf(key), 'utf8') : undefined;
    return stored && isGuarded(stored) ? release(stored, authenticationPrompt) : stored;
  },
  async set(key, value, { authenticationPrompt } = {}) {
    writeFileSync(fileOf(key), authenticationPrompt ? guard(value, authenticationPrompt) : value);
    testDevice.onChange?.(`store ${key}`);
  },
  async remove(key) {
    rmSync(fileOf(key), { force: true });
    testDevice.onChange?.(`remove ${key}`);
  },
};
