import type { DeviceCrypto } from './cryptoContract';

const NONCE_BYTES = 12;
const SEAL_BYTES = NONCE_BYTES + 16;

export const secureRandomBytes: DeviceCrypto['secureRandomBytes'] = (count) =>
  crypto.getRandomValues(new Uint8Array(count));

export const secureRandomUUID: DeviceCrypto['secureRandomUUID'] = () => crypto.randomUUID();

export const sha256: DeviceCrypto['sha256'] = async (bytes) =>
  new Uint8Array(await crypto.subtle.digest('SHA-256', bytes as BufferSource));

export const aesGcm: DeviceCrypto['aesGcm'] = async (key) => {
  const imported = await crypto.subtle.importKey('raw', key as BufferSource, 'AES-GCM', false, ['encrypt', 'decrypt']);
  const algorithm = (iv: Uint8Array, additionalData: Uint8Array) =>
    ({ name: 'AES-GCM', iv, additionalData }) as AesGcmParams;
  return {
    async seal(plaintext, associatedData, output = new Uint8Array(plaintext.length + SEAL_BYTES)) {
      const nonce = secureRandomBytes(NONCE_BYTES);
      const ciphertext = await crypto.subtle.encrypt(
        algorithm(nonce, associatedData),
        imported,
        plaintext as BufferSource,
      );
      output.set(nonce);
      output.set(new Uint8Array(ciphertext), NONCE_BYTES);
      return output;
    },
    async open(sealed, associatedData) {
      const nonce = sealed.subarray(0, NONCE_BYTES);
      const ciphertext = sealed.subarray(NONCE_BYTES) as BufferSource;
      return new Uint8Array(await crypto.subtle.decrypt(algorithm(nonce, associatedData), imported, ciphertext));
    },
  };
};
