import type { Measurement } from './run';
import { measureStoredVault } from './vault/storedVault';

export default function measureVault(): Promise<Measurement[]> {
  return measureStoredVault('Chromium', { open: 1500, save: 50 });
}
