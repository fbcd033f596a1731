/*
 * Gives phones random values, hashes and AES-GCM through `expo-crypto`, behind the same contract
 * as the browser's file. `createSha256` gathers pieces and hands them, joined, to `sha256`.
 * `aesGcm` imports the key once, and both `seal` and `open` go on using that imported key.
 */
import {
  AESEncryptionKey,
  AESSealedData,
  aesDecryptAsync,
  aesEncryptAsync,
  CryptoDigestAlgorithm,
  digest,
  getRandomValues,
  randomUUID,
} from 'expo-crypto';
import type { DeviceCrypto } from './cryptoContract';
import { joinedBytes } from './joinedBytes';
import { giveTurn } from './pacer';

const encoder = new TextEncoder();

// `getRandomValues`, because the library's `getRandomBytes` falls back to `Math.random` in development builds.
export const secureRandomBytes: DeviceCrypto['secureRandomBytes'] = (count) => getRandomValues(new Uint8Array(count));

export const secureRandomUUID: DeviceCrypto['secureRandomUUID'] = randomUUID;

export const sha256: DeviceCrypto['sha256'] = async (bytes) =>
  new Uint8Array(await digest(CryptoDigestAlgorithm.SHA256, bytes as BufferSource));

/** In JavaScript a phone would take many times as long. */
export const createSha256: DeviceCrypto['createSha256'] = () => {
  // Holds references, not copies: a piece changed between `update` and `digest` would change the
  // hash.
  const parts: Uint8Array[] = [];
  return {
    update: (bytes) => parts.push(bytes),
    async digest() {
      const bytes = joinedBytes(parts);
      await giveTurn(); // copying tens of megabytes takes a turn, and so does reading them
      return sha256(bytes);
    },
  };
};

export const aesGcm: DeviceCrypto['aesGcm'] = async (key) => {
  const imported = await AESEncryptionKey.import(key);
  return {
    async seal(plaintext, context, output) {
      const additionalData = encoder.encode(context);
      const sealed = await (await aesEncryptAsync(plaintext, imported, { additionalData })).combined();
      if (!output) return sealed;
      // The caller's `output` must fit exactly: 100 bytes of plaintext need 128, with nonce and
      // tag. The check comes before `set`, so a wrong length leaves `output` untouched.
      if (sealed.length !== output.length) throw new Error('The encrypted data envelope is malformed.');
      output.set(sealed);
      return output;
    },
    open: (sealed, context) =>
      aesDecryptAsync(AESSealedData.fromCombined(sealed), imported, { additionalData: encoder.encode(context) }),
  };
};
