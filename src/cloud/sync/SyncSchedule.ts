import { text } from '../../localization/translate';
import { appIsActive, watchAppState } from '../../platform/appState';
import { onConnectionRestored } from '../../platform/connection';
import { errorMessage } from '../../platform/errorMessage';
import { storageFull } from '../../platform/storageFull';
import type { Store } from '../../platform/store';
import { CloudRequestError } from '../storage/cloudErrors';
import { isOffline } from '../storage/isOffline';
import { SyncOvertakenError } from './SyncOvertakenError';
import type { SyncResult } from './synchronize';
import { type SyncAnswer, type SyncReview, SyncReviewChangedError } from './syncReview';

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
  /** Chosen before the review changed. It counts wherever the question is still the same. */
  readonly answered: SyncAnswer['choices'];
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
  answered: new Map(),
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
/** So many cycles in a row find the cloud out of order before its owner hears of it. */
const MAX_SETBACKS = 3;
const REVIEW_CHANGED = text('The sync review changed. Check your choices and confirm them again.');

/** Decides when one vault is synchronised with one account, as long as it is open. One cycle runs at a time. */
export class SyncSchedule {
  private running = false;
  private ended = false;
  private inForeground = appIsActive();
  /** The change that found the storage full: only another one tries again. */
  private refusedToken: string | undefined;
  /** Cycles in a row that began by themselves and met what passes. */
  private setbacks = 0;
  private readonly afterChange = new Alarm(() => this.nowByItself(), CHANGE_DELAY, false);
  private readonly regularly = new Alarm(() => this.nowByItself(), INTERVAL, true);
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
  readonly now = (choices?: SyncAnswer['choices']): Promise<void> => {
    const { review } = this.work.state.get();
    return this.run({ answer: choices && review && { plan: review, choices } });
  };

  /** Forgets the review and looks anew. */
  readonly refreshReview = (): Promise<void> => {
    this.work.state.set({ review: undefined, answered: NOT_SYNCED.answered });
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

  private nowByItself(): Promise<void> {
    return this.run({ byItself: true });
  }

  private async run(cycle: Cycle): Promise<void> {
    if (this.running || this.ended) return;
    const { state } = this.work;
    this.running = true;
    state.set({ busy: true, error: '', overtaken: false, full: false });
    const outcome = await this.outcomeOf(cycle);
    this.running = false;
    if (!this.ended) state.set({ busy: false, ...outcome });
  }

  private async outcomeOf({ answer, repeated = false, byItself = false }: Cycle): Promise<Partial<CloudSyncState>> {
    const token = this.work.changeToken();
    const setbacks = this.setbacks + 1;
    this.setbacks = 0;
    try {
      return stateAfter(await this.work.execute(answer));
    } catch (error) {
      if (answer && error instanceof SyncReviewChangedError) return this.askAnew(answer, repeated);
      const passes = error instanceof CloudRequestError && error.isPassing;
      if (!byItself || !passes || setbacks === MAX_SETBACKS) return this.failureOf(error, token);
      this.setbacks = setbacks;
      return { offline: false }; // the next interval tries again
    }
  }

  /** Something has changed here or elsewhere since the questions were asked, perhaps none of what they are about. */
  private async askAnew({ choices }: SyncAnswer, repeated: boolean): Promise<Partial<CloudSyncState>> {
    const outcome = await this.outcomeOf({});
    const { review } = outcome;
    if (!review) return outcome;
    const isAnswered = review.conflicts.every(
      ({ path, fingerprint }) => choices.get(path)?.fingerprint === fingerprint,
    );
    if (isAnswered && !repeated) return this.outcomeOf({ answer: { plan: review, choices }, repeated: true });
    return { ...outcome, answered: choices, error: REVIEW_CHANGED };
  }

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
    if (isAutomatic() && !review) void this.nowByItself();
  }
}

interface Cycle {
  readonly answer?: SyncAnswer | undefined;
  /** The same answers as a moment ago, to a review with just the same questions. */
  readonly repeated?: boolean;
  /** Nobody has asked for it. */
  readonly byItself?: boolean;
}

function stateAfter(result: SyncResult): Partial<CloudSyncState> {
  const { answered } = NOT_SYNCED;
  if (result.kind === 'review') return { offline: false, review: result.review, answered };
  return { offline: false, review: undefined, answered, checkedAt: new Date().toISOString() };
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
