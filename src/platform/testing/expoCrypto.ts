/** What pages need of `expo-crypto` when they are drawn without a phone. */
import { createHash } from 'node:crypto';

export { randomUUID } from 'node:crypto';

export const CryptoDigestAlgorithm = { SHA256: 'sha256' };

/** Ready at once, or what waits for it would arrive after the test. */
export const digest = async (algorithm: string, bytes: Uint8Array): Promise<Uint8Array> =>
  createHash(algorithm).update(bytes).digest();
