import { text } from '../../localization/translate';
import { appIsActive } from '../../platform/appState';
import { lockHeld } from '../../platform/lockHold';
import { moment, msBetween } from '../../platform/moment';
import type { VaultHeader } from '../../vault/keys';
import { vaultRepository } from '../../vault/repository';
import type { Root } from '../root';
import { forgetImports } from './preparedImport';

const UNCONFIRMED = text(
  'Quonda locked before you confirmed the new recovery phrase. Your current passphrase and recovery phrase still work.',
);

/**
 * Ends the unlock: stops its commands, drops its contents and keys from memory and closes the database.
 * Takes effect at once; the result settles when the database is closed, or could not be, and never fails. It waits for
 * `appWrites`, so no task in there may wait for it.
 */
export function lock(root: Root, { automatic = false } = {}): Promise<void> {
  if (root.closingDatabase) return root.closingDatabase;
  root.session.invalidate();
  forgetImports(root);
  const offersWords = automatic && root.replacement !== undefined; // somebody has left to store them, perhaps
  root.replacement?.cancel();
  root.replacement = undefined;
  const { vault } = root.state.get();
  root.state.set({
    // The key is forgotten and not wiped: a save that is under way still needs it.
    vault: vault.mode === 'missing' ? { mode: 'missing' } : { mode: 'locked', header: vault.header },
    busy: true,
    error: '',
    news: '',
    saveError: '',
    saveInProgress: false,
    notice: '',
    lastDeletion: undefined,
    biometricOfferAllowed: automatic,
  });
  root.closingDatabase = closeDatabase(root, offersWords);
  return root.closingDatabase;
}

async function closeDatabase(root: Root, offeredWords: boolean): Promise<void> {
  const header = headerOf(root);
  let error = '';
  try {
    await root.appWrites.idle();
    await vaultRepository.close();
  } catch {
    root.closeFailed = true;
    error = text('The wallet is hidden, but storage could not close cleanly. Restart Quonda before unlocking.');
  }
  root.closingDatabase = undefined;
  const unconfirmed = offeredWords && headerOf(root) === header; // else they were being stored already
  root.state.set({ busy: false, ...(error && { error }), ...(unconfirmed && { news: UNCONFIRMED }) });
}

function headerOf({ state }: Root): VaultHeader | undefined {
  const { vault } = state.get();
  return vault.mode === 'missing' ? undefined : vault.header;
}

/** Whether somebody who finds the device can read anything: in the open vault, or in a backup that is looked at. */
export function showsContents({ state, opening }: Root): boolean {
  const { vault, preparedImport } = state.get();
  return vault.mode === 'unlocked' || (preparedImport !== undefined && !opening);
}

/** How long somebody may be away. */
export const autoLockMs = (root: Root) => (root.state.get().deviceSettings?.autoLockSeconds ?? 0) * 1000;

export const autoLock = (root: Root) => void lock(root, { automatic: true });

/** Locks an open vault that nobody has touched for its period. */
export function lockWhenIdle(root: Root): void {
  const periodMs = autoLockMs(root);
  const idleMs = msBetween(root.lastActivityAt, moment());
  if (showsContents(root) && periodMs > 0 && idleMs >= periodMs && !lockHeld()) autoLock(root);
}

/** The app went to the background. With a period of 0 the vault stays open there only behind a system window. */
export function leaveForeground(root: Root, now = moment()): void {
  root.backgroundAt ??= now;
  if (showsContents(root) && autoLockMs(root) === 0 && !lockHeld()) autoLock(root);
}

/**
 * The app is back. Answers whether an open vault has to catch up with what came due meanwhile: not when it is locked
 * now, nor after a mere visit to a system window.
 */
export function returnToForeground(root: Root, now = moment()): boolean {
  const { backgroundAt } = root;
  if (root.opening && !showsContents(root) && !lockHeld()) return false; // `applyAbsence` decides when the vault is open
  root.backgroundAt = undefined;
  if (!showsContents(root) || lockHeld()) return false;
  // With a period of 0 the vault is still open only when a system window held it, for too long.
  const stays = !backgroundAt || msBetween(backgroundAt, now) < autoLockMs(root);
  if (!stays) autoLock(root);
  return stays && root.state.get().vault.mode === 'unlocked';
}

/** The vault has just opened. Its owner may have left the app meanwhile: that locks it as it would any open vault. */
export function applyAbsence(root: Root): void {
  if (!root.backgroundAt) return;
  leaveForeground(root);
  if (appIsActive()) returnToForeground(root);
}
