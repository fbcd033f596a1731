import { text } from '../../localization/translate';
import { appIsActive, watchAppState } from '../../platform/appState';
import { onConnectionRestored } from '../../platform/connection';
import { errorMessage } from '../../platform/errorMessage';
import { storageFull } from '../../platform/storageFull';
import type { Store } from '../../platform/store';
import { isOffline } from '../storage/isOffline';
import { SyncOvertakenError } from './SyncOvertakenError';
import type { SyncResult } from './synchronize';
import type { SyncAnswer, SyncReview } from './syncReview';

/** What the pages show of synchronisation. */
export interface CloudSyncState {
  readonly busy: boolean;
  /** Why the last cycle failed, as English source text. */
  readonly error: string;
  /** It met a change of this or another device. The next cycle comes all the same. */
  readonly overtaken: boolean;
  /** It failed because some storage is full. */
  readonly full: boolean;
  /** It failed for want of a connection, which is no error. */
  readonly offline: boolean;
  /** Differences that wait for their owner. */
  readonly review: SyncReview | undefined;
  /** When the last cycle ended that left nothing to ask. */
  readonly checkedAt: string | undefined;
}

export const NOT_SYNCED: CloudSyncState = {
  busy: false,
  error: '',
  overtaken: false,
  full: false,
  offline: false,
  review: undefined,
  checkedAt: undefined,
};

export interface SyncWork {
  readonly state: Store<CloudSyncState>;
  /** Whether cycles start by themselves. */
  isAutomatic(): boolean;
  /** Changes with everything that other devices want to know. */
  changeToken(): string;
  /** One cycle. */
  execute(answer: SyncAnswer | undefined): Promise<SyncResult>;
}

const CHANGE_DELAY = 3000;
const INTERVAL = 60_000;

/** Decides when one vault is synchronised with one account, as long as it is open. One cycle runs at a time. */
export class SyncSchedule {
  private running = false;
  private ended = false;
  private inForeground = appIsActive();
  /** The change that found the storage full: only another one tries again. */
  private refusedToken: string | undefined;
  private readonly afterChange = new Alarm(() => this.now(), CHANGE_DELAY, false);
  private readonly regularly = new Alarm(() => this.now(), INTERVAL, true);
  private readonly stopWatching: readonly (() => void)[];

  constructor(private readonly work: SyncWork) {
    work.state.set(NOT_SYNCED);
    this.stopWatching = [
      work.state.subscribe(this.look),
      watchAppState((presence) => this.follow(presence === 'active')),
      onConnectionRestored(() => this.reconnect()),
    ];
    this.look();
  }

  /** Starts a cycle, with the answers to the review that is held. */
  readonly now = async (choices?: SyncAnswer['choices']): Promise<void> => {
    if (this.running || this.ended) return;
    const { state, changeToken, execute } = this.work;
    const { review } = state.get();
    const token = changeToken();
    this.running = true;
    state.set({ busy: true, error: '', overtaken: false, full: false });
    const outcome = await execute(choices && review ? { plan: review, choices } : undefined).then(
      outcomeOf,
      (error: unknown) => this.failureOf(error, token),
    );
    this.running = false;
    if (!this.ended) state.set({ busy: false, ...outcome });
  };

  /** Forgets the review and looks anew. */
  readonly refreshReview = (): Promise<void> => {
    this.work.state.set({ review: undefined });
    return this.now();
  };

  /** Something has changed that the next cycle depends on. */
  readonly look = (): void => {
    if (this.ended) return;
    const { review, error, overtaken, full } = this.work.state.get();
    const token = this.work.changeToken();
    const waits = !this.inForeground || !this.work.isAutomatic() || review !== undefined;
    const runs = !waits && (!error || overtaken);
    this.regularly.setFor(runs ? [error] : undefined);
    const triesAgain = runs || (!waits && full && token !== this.refusedToken);
    this.afterChange.setFor(triesAgain ? [token, error, full] : undefined);
  };

  readonly end = (): void => {
    this.ended = true;
    this.afterChange.setFor(undefined);
    this.regularly.setFor(undefined);
    for (const stop of this.stopWatching) stop();
    this.work.state.set(NOT_SYNCED);
  };

  private failureOf(error: unknown, token: string): Partial<CloudSyncState> {
    this.refusedToken = undefined;
    if (isOffline(error)) return { offline: true };
    const full = storageFull(error);
    if (full) this.refusedToken = token;
    const message = errorMessage(full ?? error, text('Cloud sync could not be completed.'));
    const overtaken = error instanceof SyncOvertakenError;
    return { offline: false, full: full !== undefined, overtaken, error: message };
  }

  private follow(inForeground: boolean): void {
    this.inForeground = inForeground;
    const { full } = this.work.state.get();
    if (!inForeground) this.refusedToken = undefined;
    else if (!full) this.work.state.set({ error: '' });
    this.look();
  }

  private reconnect(): void {
    const { state, isAutomatic } = this.work;
    const { full, review } = state.get();
    state.set({ offline: false, ...(!full && { error: '' }) });
    if (isAutomatic() && !review) void this.now();
  }
}

function outcomeOf(result: SyncResult): Partial<CloudSyncState> {
  if (result.kind === 'review') return { offline: false, review: result.review };
  return { offline: false, review: undefined, checkedAt: new Date().toISOString() };
}

/** What keeps synchronisation from going on until its owner does something. */
export function syncWaitsFor({ review, error, overtaken }: CloudSyncState): 'review' | 'paused' | undefined {
  if (review) return 'review';
  return error && !overtaken ? 'paused' : undefined;
}

/** A task that comes some time after its reasons have changed for the last time, once or again and again. */
class Alarm {
  private timer: ReturnType<typeof setTimeout> | undefined;
  private reasons: readonly unknown[] | undefined;

  constructor(
    private readonly task: () => unknown,
    private readonly delayMs: number,
    private readonly repeats: boolean,
  ) {}

  /** Without reasons it does not come. */
  setFor(reasons: readonly unknown[] | undefined): void {
    const isSame = reasons?.every((reason, index) => Object.is(reason, this.reasons?.[index]));
    if (reasons ? this.reasons && isSame : !this.reasons) return;
    clearTimeout(this.timer);
    this.reasons = reasons;
    if (reasons) this.start();
  }

  private start(): void {
    this.timer = setTimeout(() => {
      if (this.repeats) this.start();
      this.task();
    }, this.delayMs);
  }
}
