import { appIsActive, watchAppState } from '../../platform/appState';
import { onLockHoldReleased } from '../../platform/lockHold';
import { moment } from '../../platform/moment';
import {
  autoLock,
  autoLockMs,
  leaveForeground,
  lockWhenIdle,
  returnToForeground,
  showsContents,
} from '../gate/locking';
import type { Root } from '../root';

/** How often a page that nobody touches is looked at, in ms. */
const IDLE_CHECK_MS = 5000;

/** Locks the vault behind a person who leaves it, and brings it up to date for one who is back. */
export function followPresence(root: Root): () => void {
  const stop = [
    watchInactivity(root),
    onLockHoldReleased(() => endLockHold(root)),
    watchAppState((presence) => {
      if (presence === 'background') leaveForeground(root);
      if (presence === 'active' && returnToForeground(root)) void catchUp(root);
    }),
  ];
  return () => {
    for (const stopOne of stop) stopOne();
  };
}

/** The schedules bring the whole ledger with them, which the gate does without. An open vault has loaded it. */
async function catchUp(root: Root): Promise<void> {
  const { catchUpSchedules } = await import('./catchUpSchedules');
  await catchUpSchedules(root);
}

/** The last system window is gone. A person who is here has just used it; one who is not has left the app. */
function endLockHold(root: Root): void {
  if (appIsActive()) root.lastActivityAt = moment();
  else if (showsContents(root) && autoLockMs(root) === 0) autoLock(root);
}

/** Locks an open vault that nobody touches. */
function watchInactivity(root: Root): () => void {
  const timer = setInterval(() => lockWhenIdle(root), IDLE_CHECK_MS);
  return () => clearInterval(timer);
}

/** Somebody touches the page. That can be the key that woke a sleeping computer, before any timer has run again. */
export function noteActivity(root: Root): void {
  lockWhenIdle(root);
  root.lastActivityAt = moment();
}
