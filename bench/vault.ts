import type { Measurement } from './run';
import { measureSealedStream } from './vault/sealedStream';
import { measureStoredVault } from './vault/storedVault';

export default async function measureVault(): Promise<Measurement[]> {
  return [...(await measureStoredVault('SQLite', { open: 400, save: 60 })), ...(await measureSealedStream())];
}
