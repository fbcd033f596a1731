import { pageLocks } from '../../platform/locks';
import type { PageLocks } from '../../platform/locksContract';

const LOCK_NAME = 'quonda-vault-page';

/** Why this browser page may not use the vault. */
export type AccessIssue = 'another-tab' | 'unsupported-browser';

const MESSAGES: Readonly<Record<AccessIssue, string>> = {
  'another-tab': 'Quonda is open in another tab.',
  'unsupported-browser': 'This browser cannot coordinate safe wallet access.',
};

/** This page may not use the vault. */
export class WebVaultAccessError extends Error {
  constructor(readonly issue: AccessIssue) {
    super(MESSAGES[issue]);
  }
}

/** Keeps the vault open in at most one browser tab, through a lock that all tabs share. */
export class WebVaultLease {
  held = false;
  private pending: Promise<void> | undefined;
  private releaseHold: (() => void) | undefined;

  constructor(private readonly manager: () => PageLocks | undefined) {}

  /** Never waits for another tab. Calls that overlap share one request. */
  async acquire(): Promise<void> {
    if (this.held) return;
    this.pending ??= this.request().finally(() => {
      this.pending = undefined;
    });
    await this.pending;
  }

  assertHeld(): void {
    if (!this.held) throw new WebVaultAccessError('another-tab');
  }

  release(): void {
    this.held = false;
    this.releaseHold?.();
    this.releaseHold = undefined;
  }

  private async request(): Promise<void> {
    const locks = this.manager();
    if (!locks) throw new WebVaultAccessError('unsupported-browser');
    await new Promise<void>((granted, refused) => {
      const hold = async (lock: object | null) => {
        if (!lock) return refused(new WebVaultAccessError('another-tab'));
        // The browser keeps the lock until this completes.
        const released = new Promise<void>((release) => {
          this.releaseHold = release;
        });
        this.held = true;
        granted();
        await released;
      };
      const lost = (error: unknown) => {
        this.held = false;
        refused(error);
      };
      locks.request(LOCK_NAME, { mode: 'exclusive', ifAvailable: true }, hold).catch(lost);
    });
  }
}

export const webVaultLease = new WebVaultLease(pageLocks);
