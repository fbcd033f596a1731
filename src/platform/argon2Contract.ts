export interface Argon2Cost {
  readonly memoryKiB: number;
  readonly iterations: number;
  readonly parallelism: number;
  /** Bytes of the result. */
  readonly keyLength: number;
}

export interface DeviceArgon2 {
  /** Loads what the other function needs. In a browser that is a file from the network. */
  loadArgon2(): Promise<unknown>;
  /** Argon2id, version 1.3, of the password's UTF-8 bytes. */
  argon2id(password: string, salt: Uint8Array, cost: Argon2Cost): Promise<Uint8Array>;
}

/**
 * The browser forbids the program that derives keys, as strict modes do, or has no memory for it. Nothing is wrong with
 * the passphrase.
 */
export class NoPassphrasesError extends Error {
  constructor(cause: unknown) {
    super('This browser cannot open the vault with a passphrase. The recovery phrase still opens it.', { cause });
  }
}
