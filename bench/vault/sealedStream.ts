import { secureRandomBytes } from '../../src/platform/crypto';
import { openStream, sealStream } from '../../src/vault/crypto/sealedStream';
import { medianMs } from '../median';
import type { Measurement } from '../run';

const PAYLOAD_BYTES = 50 * 1_048_576;

/** A sealed stream against the device's AES-GCM over the whole payload in one call. */
export async function measureSealedStream(): Promise<Measurement[]> {
  const payload = new Uint8Array(PAYLOAD_BYTES).map((_, index) => index);
  const key = secureRandomBytes(32);
  const salt = secureRandomBytes(32);
  const stream = await sealStream(key, 'vault', 'bench', salt, payload);
  const damaged = () => new Error('the stream does not open');
  const sealMs = await medianMs(() => sealStream(key, 'vault', 'bench', salt, payload));
  const openMs = await medianMs(() => openStream(key, 'vault', 'bench', salt, stream, damaged));

  const bareKey = await crypto.subtle.importKey('raw', key as BufferSource, 'AES-GCM', false, ['encrypt', 'decrypt']);
  const bare = { name: 'AES-GCM', iv: new Uint8Array(12) };
  const ciphertext = await crypto.subtle.encrypt(bare, bareKey, payload);
  const bareSealMs = await medianMs(() => crypto.subtle.encrypt(bare, bareKey, payload));
  const bareOpenMs = await medianMs(() => crypto.subtle.decrypt(bare, bareKey, ciphertext));
  return [
    { name: 'Sealing 50 MB as a stream', value: sealMs, unit: 'ms', limit: Math.round(2 * bareSealMs) },
    { name: 'Opening a stream of 50 MB', value: openMs, unit: 'ms', limit: Math.round(2 * bareOpenMs) },
  ];
}
