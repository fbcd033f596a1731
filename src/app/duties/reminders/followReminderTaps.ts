import { watchAppState } from '../../../platform/appState';
import { notificationResponses } from '../../../platform/notifications';
import { observeDeadlineResponses, observeRateReviewResponses } from '../../../reminders/observeResponses';
import type { Root } from '../../root';

/** Notes for which page somebody has tapped a reminder, also while the vault is locked. */
export function followReminderTaps(root: Root): () => void {
  const kinds = [
    { observe: observeRateReviewResponses, store: root.rateReminders },
    { observe: observeDeadlineResponses, store: root.deadlineReminders },
  ];
  const observe = () =>
    kinds.map(({ observe, store }) =>
      startOr(() => observe(notificationResponses, () => store.set({ openRequested: !vaultGone(root) }))),
    );
  let observers = observe();
  const stopObserving = () => {
    for (const stop of observers) stop();
  };
  const stopPresence = watchAppState((presence) => {
    if (presence !== 'active') return;
    stopObserving();
    observers = observe();
  });
  const stopState = root.state.subscribe(() => {
    if (vaultGone(root)) for (const { store } of kinds) store.set({ openRequested: false });
  });
  return () => {
    stopObserving();
    stopPresence();
    stopState();
  };
}

function startOr(start: () => () => void): () => void {
  try {
    return start();
  } catch {
    console.warn('Could not read notification navigation. It will retry when Quonda returns to the foreground.');
    return () => undefined;
  }
}

/** Not so during the start, which may still find it. */
function vaultGone(root: Root): boolean {
  const { startup, vault } = root.state.get();
  return startup.phase === 'ready' && vault.mode === 'missing';
}
