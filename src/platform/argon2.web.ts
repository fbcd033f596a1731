import { type DeviceArgon2, NoPassphrasesError } from './argon2Contract';

// This file alone, because the library's main entry holds every other hash too.
export const loadArgon2 = () => import('hash-wasm/dist/argon2.umd.min.js');

export const argon2id: DeviceArgon2['argon2id'] = async (password, salt, cost) => {
  const { default: component } = await loadArgon2();
  const derivation = component.argon2id({
    password,
    salt,
    memorySize: cost.memoryKiB,
    iterations: cost.iterations,
    parallelism: cost.parallelism,
    hashLength: cost.keyLength,
    outputType: 'binary',
  });
  return derivation.catch((cause) => {
    throw new NoPassphrasesError(cause);
  });
};
