/** A backup that has been unlocked: its key lies in one place at a time, and is wiped wherever the way ends. */

import type { UnlockedBackup } from '../../backup/readBackup';
import { moment } from '../../platform/moment';
import type { SessionCapture } from '../../vault/session';
import { type Root, unlockedVault } from '../root';

export interface HeldImport {
  /** Shows what is in it and what can become of it. */
  readonly present: () => void;
  readonly cancel: () => void;
}

/** Holds an open backup until one of the two is called. After that, and after a lock, neither does anything. */
export function holdImport(root: Root, { isCurrent }: SessionCapture, backup: UnlockedBackup): HeldImport {
  const { dataKey } = backup;
  root.pendingBackupKeys.add(dataKey);
  const isTaken = () => root.pendingBackupKeys.delete(dataKey);
  return {
    present() {
      if (!isTaken()) return;
      if (isCurrent()) setPreparedImport(root, backup);
      else dataKey.fill(0);
    },
    cancel() {
      if (isTaken()) dataKey.fill(0);
    },
  };
}

/** Shows this backup, or none. The key of the one before goes, unless it has become the vault's own. */
export function setPreparedImport(root: Root, backup: UnlockedBackup | undefined): void {
  const key = root.state.get().preparedImport?.dataKey;
  if (backup) root.lastActivityAt = moment(); // its owner is here, though a phone's gate notes no touches
  root.state.set({ preparedImport: backup });
  if (key && key !== backup?.dataKey && key !== unlockedVault(root)?.dataKey) key.fill(0);
}

/** What a lock does about backups. */
export function forgetImports(root: Root): void {
  for (const key of root.pendingBackupKeys) key.fill(0);
  root.pendingBackupKeys.clear();
  setPreparedImport(root, undefined);
}
