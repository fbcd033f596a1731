import { secureRandomBytes } from '../../src/platform/crypto';
import { openStream, sealStream } from '../../src/vault/crypto/sealedStream';
import { mediansInTurns } from '../median';
import type { Measurement } from '../run';

const PAYLOAD_BYTES = 50 * 1_048_576;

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
