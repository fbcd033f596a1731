import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import type { Argon2id } from './argon2Contract';

export const argon2id: Argon2id = async (password, salt, cost) => {
  // Loaded with the first passphrase: the module fails on import where its native half is missing, as in tests.
  const { default: argon2 } = await import('react-native-argon2');
  const { rawHash } = await argon2(password, bytesToHex(salt), {
    mode: 'argon2id',
    saltEncoding: 'hex',
    memory: cost.memoryKiB,
    iterations: cost.iterations,
    parallelism: cost.parallelism,
    hashLength: cost.keyLength,
  });
  return hexToBytes(rawHash);
};
