import { utf8ToBytes } from '@noble/hashes/utils.js';
import { requireNativeModule } from 'expo';
import type { DeviceArgon2 } from './argon2Contract';

interface Argon2Module {
  derive(
    password: Uint8Array,
    salt: Uint8Array,
    memoryKiB: number,
    iterations: number,
    parallelism: number,
    keyLength: number,
  ): Promise<Uint8Array>;
}

/** It comes with the app. */
export const loadArgon2: DeviceArgon2['loadArgon2'] = async () => undefined;

export const argon2id: DeviceArgon2['argon2id'] = async (
  password,
  salt,
  { memoryKiB, iterations, parallelism, keyLength },
) =>
  // Looked up with the first passphrase: it is missing where the pages are only drawn, as in tests.
  requireNativeModule<Argon2Module>('QuondaArgon2').derive(
    utf8ToBytes(password),
    salt,
    memoryKiB,
    iterations,
    parallelism,
    keyLength,
  );
