/**
 * AES-256-GCM under one imported key. A sealed text is the 12-byte nonce, the ciphertext and the 16-byte tag. The
 * context is authenticated with it, as UTF-8.
 */
export interface AesGcm {
  /**
   * Draws a fresh nonce for every call. A long stream gives the place in its `output` where the 28 bytes more than the
   * plaintext belong, which saves a copy.
   */
  seal(plaintext: Uint8Array, context: string, output?: Uint8Array): Promise<Uint8Array>;
  /** Rejects when the key, the context or any byte differs. */
  open(sealed: Uint8Array, context: string): Promise<Uint8Array>;
}

export interface StreamedDigest {
  /** The bytes stay as they are until the digest is there. */
  update(bytes: Uint8Array): unknown;
  digest(): Uint8Array | Promise<Uint8Array>;
}

/** The device's own cryptography. The phone file and the browser's file export these functions. */
export interface DeviceCrypto {
  /** Up to 65536 bytes from the device's secure random source, and from nothing else. */
  secureRandomBytes(count: number): Uint8Array;
  /** A random UUID of version 4, in lower case. */
  secureRandomUUID(): string;
  /** Native, so that megabytes cost a phone milliseconds. `textDigest` is the synchronous one for short texts. */
  sha256(bytes: Uint8Array): Promise<Uint8Array>;
  /** The same for what would be copied at a cost: text that is made piece by piece. */
  createSha256(): StreamedDigest;
  /** The key may be wiped as soon as the cipher is there. */
  aesGcm(key: Uint8Array): Promise<AesGcm>;
}
