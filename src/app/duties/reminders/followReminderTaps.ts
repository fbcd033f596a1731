import { watchAppState } from '../../../platform/appState';
import { notificationResponses } from '../../../platform/notifications';
import {
  observeBackupResponses,
  observeDeadlineResponses,
  observeRateReviewResponses,
} from '../../../reminders/observeResponses';
import { type Root, unlockedVault } from '../../root';

/** Notes for which page somebody has tapped a reminder, also while the vault is locked. */
export function followReminderTaps(root: Root): () => void {
  const kinds = [
    {
      observe: observeRateReviewResponses,
      request: (openRequested?: object) => root.rateReminders.set({ openRequested }),
    },
    {
      observe: observeDeadlineResponses,
      request: (openRequested?: object) => root.deadlineReminders.set({ openRequested, reviewing: false }),
    },
    {
      observe: observeBackupResponses,
      request: (tap?: object) => root.state.set({ backupRequested: tap !== undefined }),
    },
  ];
  let latest: (typeof kinds)[number] | undefined;
  /** The page of an earlier reminder, which a lock closes only for its time, would cover that of the latest. */
  const closeEarlier = () => {
    if (unlockedVault(root)) for (const kind of kinds) if (kind !== latest) kind.request();
  };
  const observe = () =>
    kinds.map((kind) => {
      const open = () => {
        latest = kind;
        kind.request(vaultGone(root) ? undefined : {});
        closeEarlier();
      };
      return startOr(() => kind.observe(notificationResponses, open));
    });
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
    if (vaultGone(root)) for (const { request } of kinds) request();
  });
  const stopVault = root.state.follow(({ vault }) => vault.mode, closeEarlier);
  return () => {
    stopObserving();
    stopPresence();
    stopState();
    stopVault();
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
