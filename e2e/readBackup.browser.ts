import { readBackupFile, unlockBackup } from '../src/backup/readBackup';

/** Everything that a backup file holds, with its receipts, as text. */
export async function contentsOf(base64: string, passphrase: string): Promise<string> {
  const bytes = Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0));
  const { snapshot } = await unlockBackup(readBackupFile(bytes), passphrase, false);
  return JSON.stringify(snapshot);
}
