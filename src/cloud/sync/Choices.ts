import { sameForSync } from './stableValue';

/**
 * Names one value that two devices can have changed differently: "profile", "wallet/ID" for a whole wallet, and below
 * it "/currency" (also the whole wallet), "/openingBalance", "/settings/KEY", "/entry/ID", "/schedule/ID", "/budget/ID".
 */
export type SyncPath = 'profile' | `wallet/${string}`;

/** A difference that its owner decides. A side that lacks the value is absent. */
export interface SyncDifference {
  readonly path: SyncPath;
  readonly base?: unknown;
  readonly local?: unknown;
  readonly remote?: unknown;
}

export type ResolvedValues = ReadonlyMap<SyncPath, unknown>;

type Same = (first: unknown, second: unknown) => boolean;

/** Chooses between the two sides of a merge, value by value, and keeps what it cannot choose. */
export class Choices {
  readonly differences: SyncDifference[] = [];

  constructor(
    /** Without a common past nothing tells who changed a value. */
    readonly hasBase: boolean,
    private readonly resolved: ResolvedValues = new Map(),
    /** Nothing proves that the other side comes from the base: what it lacks it may never have had. */
    readonly isAssumed = false,
    /** False when the other side is one of several, which are merged in turn. */
    readonly isOnlyRemote = true,
  ) {}

  isResolved(path: SyncPath): boolean {
    return this.resolved.has(path);
  }

  choose<T>(
    path: SyncPath,
    base: T | undefined,
    local: T | undefined,
    remote: T | undefined,
    same: Same = sameForSync,
  ) {
    if (this.isResolved(path)) return this.resolvedValue<T>(path);
    if (same(local, remote)) return local;
    if (this.hasBase && same(local, base)) return remote;
    if (this.hasBase && same(remote, base)) return local;
    return this.leaveOpen(path, base, local, remote);
  }

  resolvedValue<T>(path: SyncPath): T | undefined {
    return this.resolved.get(path) as T | undefined;
  }

  /** Until it is decided, what this device has stands. */
  leaveOpen<T>(path: SyncPath, base: T | undefined, local: T | undefined, remote: T | undefined): T | undefined {
    this.differences.push({ path, base, local, remote });
    return local;
  }
}
