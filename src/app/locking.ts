import { text } from '../localization/translate';
import { vaultRepository } from '../vault/repository';
import type { Root } from './root';

/** How often a page that nobody touches is looked at, in ms. */
const IDLE_CHECK_MS = 5000;

/**
 * Ends the unlock: stops its commands, drops its contents and keys from memory and closes the database.
 * Takes effect at once; the result settles when the database is closed, or could not be, and never fails.
 */
export function lock(root: Root): Promise<void> {
  if (root.closingDatabase) return root.closingDatabase;
  root.session.invalidate();
  delete root.lastDeletion.current;
  root.backgroundAt = undefined;
  const { vault } = root.state.get();
  root.state.set({
    // The key is forgotten and not wiped: a save that is under way still needs it.
    vault: vault.mode === 'missing' ? { mode: 'missing' } : { mode: 'locked', header: vault.header },
    busy: true,
    error: '',
    saveError: '',
    saveInProgress: false,
    notice: '',
  });
  root.closingDatabase = closeDatabase(root);
  return root.closingDatabase;
}

async function closeDatabase(root: Root): Promise<void> {
  let error = '';
  try {
    await root.appWrites.idle();
    await vaultRepository.close();
  } catch {
    root.closeFailed = true;
    error = text('The wallet is hidden, but storage could not close cleanly. Restart Quonda before unlocking.');
  }
  root.closingDatabase = undefined;
  root.state.set(error ? { busy: false, error } : { busy: false });
}

const isUnlocked = (root: Root) => root.state.get().vault.mode === 'unlocked';
const autoLockMs = (root: Root) => (root.state.get().deviceSettings?.autoLockSeconds ?? 0) * 1000;

/** The app went to the background. With a period of 0 the vault does not stay open there. */
export function leaveForeground(root: Root, now = Date.now()): void {
  if (!isUnlocked(root)) return;
  root.backgroundAt = now;
  if (autoLockMs(root) === 0) void lock(root);
}

/** The app is back. Answers whether the vault stayed open. */
export function returnToForeground(root: Root, now = Date.now()): boolean {
  if (!isUnlocked(root)) return false;
  const periodMs = autoLockMs(root);
  if (root.backgroundAt !== undefined && periodMs > 0 && now - root.backgroundAt >= periodMs) {
    void lock(root);
    return false;
  }
  root.backgroundAt = undefined;
  return true;
}

/** Locks an open vault that nobody touches, until the returned function is called. */
export function watchInactivity(root: Root): () => void {
  const timer = setInterval(() => {
    const periodMs = autoLockMs(root);
    if (isUnlocked(root) && periodMs > 0 && Date.now() - root.lastActivityAt >= periodMs) void lock(root);
  }, IDLE_CHECK_MS);
  return () => clearInterval(timer);
}
