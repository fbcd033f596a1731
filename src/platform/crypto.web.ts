import { sha256 as streamedSha256 } from '@noble/hashes/sha2.js';
import type { DeviceCrypto } from './cryptoContract';

const NONCE_BYTES = 12;
const SEAL_BYTES = NONCE_BYTES + 16;

const encoder = new TextEncoder();
/** Where a context stands until the browser has copied it, which it does within the call. */
const contextRoom = new Uint8Array(2048);

/** Much faster than new memory for each of the tens of thousands of records that an unlock opens. */
function contextBytes(context: string): Uint8Array {
  const { read, written } = encoder.encodeInto(context, contextRoom);
  return read === context.length ? contextRoom.subarray(0, written) : encoder.encode(context);
}

export const secureRandomBytes: DeviceCrypto['secureRandomBytes'] = (count) =>
  crypto.getRandomValues(new Uint8Array(count));

export const secureRandomUUID: DeviceCrypto['secureRandomUUID'] = () => crypto.randomUUID();

export const sha256: DeviceCrypto['sha256'] = async (bytes) =>
  new Uint8Array(await crypto.subtle.digest('SHA-256', bytes as BufferSource));

/** The browser's own would copy everything at once, which stops the page. */
export const createSha256: DeviceCrypto['createSha256'] = () => streamedSha256.create();

export const aesGcm: DeviceCrypto['aesGcm'] = async (key) => {
  const imported = await crypto.subtle.importKey('raw', key as BufferSource, 'AES-GCM', false, ['encrypt', 'decrypt']);
  const algorithm = (iv: Uint8Array, context: string) =>
    ({ name: 'AES-GCM', iv, additionalData: contextBytes(context) }) as AesGcmParams;
  return {
    async seal(plaintext, context, output = new Uint8Array(plaintext.length + SEAL_BYTES)) {
      const nonce = secureRandomBytes(NONCE_BYTES);
      const ciphertext = await crypto.subtle.encrypt(algorithm(nonce, context), imported, plaintext as BufferSource);
      output.set(nonce);
      output.set(new Uint8Array(ciphertext), NONCE_BYTES);
      return output;
    },
    async open(sealed, context) {
      const nonce = sealed.subarray(0, NONCE_BYTES);
      const ciphertext = sealed.subarray(NONCE_BYTES) as BufferSource;
      return new Uint8Array(await crypto.subtle.decrypt(algorithm(nonce, context), imported, ciphertext));
    },
  };
};
