/** AES-256-GCM under one imported key. A sealed text is the 12-byte nonce, the ciphertext and the 16-byte tag. */
export interface AesGcm {
  /** Draws a fresh nonce for every call. Writes to `output`, 28 bytes longer than the plaintext, if there is one. */
  seal(plaintext: Uint8Array, associatedData: Uint8Array, output?: Uint8Array): Promise<Uint8Array>;
  /** Rejects when the key, the associated data or any byte differs. */
  open(sealed: Uint8Array, associatedData: Uint8Array): Promise<Uint8Array>;
}

/** The device's own cryptography. The phone file and the browser's file export these functions. */
export interface DeviceCrypto {
  /** Up to 65536 bytes from the device's secure random source, and from nothing else. */
  secureRandomBytes(count: number): Uint8Array;
  /** A random UUID of version 4, in lower case. */
  secureRandomUUID(): string;
  /** Native, so that megabytes cost a phone milliseconds. `textDigest` is the synchronous one for short texts. */
  sha256(bytes: Uint8Array): Promise<Uint8Array>;
  aesGcm(key: Uint8Array): Promise<AesGcm>;
}
