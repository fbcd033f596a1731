import { measureBackupFile } from './backup/backupFile';
import type { Measurement } from './run';

export default function measureBackup(): Promise<Measurement[]> {
  return measureBackupFile('Node', () => {
    const { heapUsed, external } = process.memoryUsage();
    return heapUsed + external;
  });
}
