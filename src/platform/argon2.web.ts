import type { Argon2id } from './argon2Contract';

export const argon2id: Argon2id = async (password, salt, cost) => {
  // This file alone, because the library's main entry holds every other hash too.
  const { default: component } = await import('hash-wasm/dist/argon2.umd.min.js');
  return component.argon2id({
    password,
    salt,
    memorySize: cost.memoryKiB,
    iterations: cost.iterations,
    parallelism: cost.parallelism,
    hashLength: cost.keyLength,
    outputType: 'binary',
  });
};
