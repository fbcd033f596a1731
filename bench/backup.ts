import { measureBackupFile } from './backup/backupFile';
import type { Measurement } from './run';

export default function measureBackup(): Promise<Measurement[]> {
  return measureBackupFile('Node', () => {
    // What can go is not needed. Only the second call waits for the buffers that the first has given up.
    globalThis.gc?.();
    globalThis.gc?.();
    const { heapUsed, external } = process.memoryUsage();
    return heapUsed + external;
  });
}
