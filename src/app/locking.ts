import { text } from '../localization/translate';
import { appIsActive } from '../platform/appState';
import { lockHeld } from '../platform/lockHold';
import { vaultRepository } from '../vault/repository';
import type { Root } from './root';

/** How often a page that nobody touches is looked at, in ms. */
const IDLE_CHECK_MS = 5000;

/**
 * Ends the unlock: stops its commands, drops its contents and keys from memory and closes the database.
 * Takes effect at once; the result settles when the database is closed, or could not be, and never fails. It waits for
 * `appWrites`, so no task in there may wait for it.
 */
export function lock(root: Root, { automatic = false } = {}): Promise<void> {
  if (root.closingDatabase) return root.closingDatabase;
  root.session.invalidate();
  root.lastDeletion = undefined;
  root.replacement?.cancel();
  root.replacement = undefined;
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
    biometricOfferAllowed: automatic,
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

const autoLock = (root: Root) => void lock(root, { automatic: true });

/** The app went to the background. With a period of 0 the vault stays open there only behind a system window. */
export function leaveForeground(root: Root, now = Date.now()): void {
  if (!isUnlocked(root)) return;
  root.backgroundAt = now;
  if (autoLockMs(root) === 0 && !lockHeld()) autoLock(root);
}

/**
 * The app is back. Answers whether an open vault has to catch up with what came due meanwhile: not when it is locked
 * now, nor after a mere visit to a system window.
 */
export function returnToForeground(root: Root, now = Date.now()): boolean {
  const { backgroundAt } = root;
  root.backgroundAt = undefined;
  if (!isUnlocked(root) || lockHeld()) return false;
  // With a period of 0 the vault is still open only when a system window held it, for too long.
  const stays = backgroundAt === undefined || now - backgroundAt < autoLockMs(root);
  if (!stays) autoLock(root);
  return stays;
}

/** The last system window is gone. A person who is here has just used it; one who is not has left the app. */
export function endLockHold(root: Root): void {
  if (appIsActive()) root.lastActivityAt = Date.now();
  else if (isUnlocked(root) && autoLockMs(root) === 0) autoLock(root);
}

/** Locks an open vault that nobody touches, until the returned function is called. */
export function watchInactivity(root: Root): () => void {
  const timer = setInterval(() => {
    const periodMs = autoLockMs(root);
    const idleMs = Date.now() - root.lastActivityAt;
    if (isUnlocked(root) && periodMs > 0 && idleMs >= periodMs && !lockHeld()) autoLock(root);
  }, IDLE_CHECK_MS);
  return () => clearInterval(timer);
}
