import { secureRandomBytes } from '../../src/platform/crypto';
import { openStream, sealStream } from '../../src/vault/crypto/sealedStream';
import { median } from '../median';
import type { Measurement } from '../run';

const PAYLOAD_BYTES = 50 * 1_048_576;
const ROUNDS = 9;

/** A sealed stream may take twice as long as the device's AES-GCM over the whole payload in one call. */
export async function measureSealedStream(): Promise<Measurement[]> {
  const payload = new Uint8Array(PAYLOAD_BYTES).map((_, index) => index);
  const key = secureRandomBytes(32);
  const salt = secureRandomBytes(32);
  const stream = await sealStream(key, 'vault', 'bench', salt, payload);
  const damaged = () => new Error('the stream does not open');

  const bareKey = await crypto.subtle.importKey('raw', key as BufferSource, 'AES-GCM', false, ['encrypt', 'decrypt']);
  const bare = { name: 'AES-GCM', iv: new Uint8Array(12) };
  const ciphertext = await crypto.subtle.encrypt(bare, bareKey, payload);

  const [seal, bareSeal, open, bareOpen] = await mediansInTurns([
    () => sealStream(key, 'vault', 'bench', salt, payload),
    () => crypto.subtle.encrypt(bare, bareKey, payload),
    () => openStream(key, 'vault', 'bench', salt, stream, damaged),
    () => crypto.subtle.decrypt(bare, bareKey, ciphertext),
  ]);
  return [
    { name: 'Sealing 50 MB as a stream', value: seal, unit: 'ms', limit: Math.round(2 * bareSeal) },
    { name: 'Opening a stream of 50 MB', value: open, unit: 'ms', limit: Math.round(2 * bareOpen) },
  ];
}

/** In turns, because the figures are compared and a machine is not equally busy all the time. */
async function mediansInTurns<const Works extends readonly (() => Promise<unknown>)[]>(
  works: Works,
): Promise<{ [Index in keyof Works]: number }> {
  const durations = works.map((): number[] => []);
  for (let round = 0; round < ROUNDS; round += 1) {
    for (const [index, work] of works.entries()) {
      const start = performance.now();
      await work();
      durations[index]?.push(performance.now() - start);
    }
  }
  return durations.map(median) as { [Index in keyof Works]: number };
}
