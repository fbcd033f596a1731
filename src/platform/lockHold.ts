import { appIsActive, watchAppState } from './appState';
import { type Moment, moment, msBetween } from './moment';
import { createListeners } from './store';

/** The longest that one system window keeps the vault open behind it. */
const LIMIT_MS = 120_000;

/** Each hold with its limit: timers rest while the app is away, and a late one must not lengthen the hold. */
const holds = new Set<{ readonly since: Moment; readonly limitMs: number }>();
const released = createListeners();

/** A system window that the app opened is in front: leaving the app for it does not lock the vault. */
export function lockHeld(): boolean {
  const now = moment();
  return [...holds].some(({ since, limitMs }) => msBetween(since, now) < limitMs);
}

/** Calls the listener whenever the last hold has ended, until the returned function is called. */
export const onLockHoldReleased = released.subscribe;

/**
 * Opens a window of the system, such as a picker, a share sheet, a permission prompt or a sign-in, and gives its
 * answer. The lock is held until the window has answered and the app is active again, at most for the limit.
 */
export async function withLockHeld<T>(openWindow: () => Promise<T>, limitMs = LIMIT_MS): Promise<T> {
  const answer = openWindow();
  const hold = { since: moment(), limitMs };
  holds.add(hold);
  const release = () => {
    clearTimeout(timer);
    if (holds.delete(hold) && holds.size === 0) released.tell();
  };
  const timer = setTimeout(release, limitMs);
  const untilActive = () => (appIsActive() ? undefined : personReturned(limitMs));
  void answer.then(untilActive, untilActive).then(release);
  return answer;
}

/**
 * Settles when the person is back after having left the app, or after the limit. Whoever else watches the app's
 * return has seen it by then.
 */
export function personReturned(limitMs = LIMIT_MS): Promise<void> {
  return new Promise((resolve) => {
    let away = !appIsActive();
    const settle = () => {
      clearTimeout(timer);
      stopWatching();
      resolve();
    };
    const timer = setTimeout(settle, limitMs);
    const stopWatching = watchAppState((presence) => {
      if (presence !== 'active') away = true;
      else if (away) settle();
    });
  });
}
