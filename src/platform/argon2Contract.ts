export interface Argon2Cost {
  readonly memoryKiB: number;
  readonly iterations: number;
  readonly parallelism: number;
  /** Bytes of the result. */
  readonly keyLength: number;
}

/** Argon2id, version 1.3, of the password's UTF-8 bytes. */
export type Argon2id = (password: string, salt: Uint8Array, cost: Argon2Cost) => Promise<Uint8Array>;
