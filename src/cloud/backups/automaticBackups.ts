import type { CloudProvider } from '../../ledger/cloudTypes';
import { text } from '../../localization/translate';
import { watchAppState } from '../../platform/appState';
import { onConnectionRestored } from '../../platform/connection';
import { errorMessage } from '../../platform/errorMessage';
import type { Store } from '../../platform/store';
import { isOffline } from '../storage/isOffline';
import type { BackupFlight } from './backupFlight';

/** What the pages show of the backups that start by themselves. */
export interface AutomaticBackupState {
  readonly busy: boolean;
  /** Why the last one did not finish, as English source text. */
  readonly error: string;
}

export const NO_AUTOMATIC_BACKUP: AutomaticBackupState = { busy: false, error: '' };

export interface AutomaticBackupWork {
  readonly flight: BackupFlight;
  readonly state: Store<AutomaticBackupState>;
  /** Fails when a backup is due and cannot be made now. */
  isDue(provider: CloudProvider, signal: AbortSignal): Promise<boolean>;
  run(provider: CloudProvider, signal: AbortSignal): Promise<void>;
}

/** Leaves a vault that has just been opened its time, and again for a page that is being drawn. */
const OPEN_DELAY = 4000;

/**
 * Looks what is due soon after the vault is opened, the person is back or the connection is, and at once when the app
 * goes to the background. No page promises the last: most vaults lock then, which ends a backup, and Android lets no
 * timer run behind other apps. The returned function ends all of it, and a backup that runs.
 */
export function startAutomaticBackups(work: AutomaticBackupWork): () => void {
  const ended = new AbortController();
  let cancelScheduled = () => {};
  const check = () => {
    cancelScheduled();
    void backUpWhatIsDue(work, ended.signal);
  };
  const schedule = () => {
    cancelScheduled();
    cancelScheduled = whenIdle(check);
  };
  const stopPresence = watchAppState((presence) => {
    if (presence === 'active') schedule();
    if (presence === 'background') check();
  });
  const stopConnection = onConnectionRestored(schedule);
  schedule();
  return () => {
    ended.abort();
    cancelScheduled();
    stopPresence();
    stopConnection();
    work.state.set({ busy: false });
  };
}

async function backUpWhatIsDue({ flight, state, isDue, run }: AutomaticBackupWork, signal: AbortSignal): Promise<void> {
  if (flight.busy) return; // the person's own backup will do
  let error = '';
  await flight.run(async () => {
    for (const provider of ['icloud', 'google'] as const) {
      try {
        if (signal.aborted || !(await isDue(provider, signal)) || signal.aborted) continue;
        state.set({ busy: true });
        await run(provider, signal);
      } catch (failure) {
        if (isOffline(failure)) continue; // it comes again with the connection, or with the person
        error ||= errorMessage(failure, text('The automatic backup could not be completed.'));
      }
    }
  });
  if (!signal.aborted) state.set({ busy: false, error });
}

function whenIdle(task: () => void): () => void {
  const { requestIdleCallback, cancelIdleCallback } = globalThis; // not in all browsers
  let idle: number | undefined;
  const timer = setTimeout(() => {
    if (requestIdleCallback) idle = requestIdleCallback(task, { timeout: OPEN_DELAY });
    else task();
  }, OPEN_DELAY);
  return () => {
    clearTimeout(timer);
    if (idle !== undefined) cancelIdleCallback(idle);
  };
}
