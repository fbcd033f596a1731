import type { SyncSettings } from '../../ledger/cloudTypes';
import { TestVault } from '../../ledger/testing/TestVault';
import type { Wallet } from '../../ledger/types';
import { snapshotWallets } from '../../ledger/wallets';
import { createPacer } from '../../platform/pacer';
import { receiptTag } from '../../vault/files/receiptObjects';
import type { DataKey, VaultHeader } from '../../vault/keys';
import { snapshotForStore } from '../../vault/snapshotChecks';
import type { SyncUnitKey, SyncValue } from '../../vault/syncUnits';
import { WriteCoordinator } from '../../vault/writeQueue';
import { CloudRequestError } from '../storage/cloudErrors';
import { receiptObjectName } from '../storage/receipts';
import type { CloudFile, CloudStorage } from '../storage/storageTypes';
import type { SyncResult } from '../sync/synchronize';
import type { SyncAnswer } from '../sync/syncReview';
import { nextSyncState, type SentRevision, type SyncState, type SyncStore } from '../sync/syncState';
import { type SyncedVault, type SyncVault, VaultSync } from '../sync/VaultSync';
import type { CloudRequest, MemoryCloud } from './memoryCloud';

/** One header for all vaults of a test: keys are slow to derive. */
const HEADER: VaultHeader = {
  format: 'quonda-vault',
  version: 2,
  vaultId: 'f7e116c4-1bc0-4697-9062-80a78396bf32',
  passwordSalt: '39186816babd0851f18f8db0beabd811',
  kdf: { algorithm: 'argon2id', memoryKiB: 19456, iterations: 2, parallelism: 1, keyLength: 32 },
  passwordKey: '7a'.repeat(60),
  recoveryKey: '0c'.repeat(60),
  recoveryWords: 12,
  createdAt: '2025-01-01T08:00:00.000Z',
};
const DATA_KEY = new Uint8Array(32).fill(7) as DataKey;
export const SYNC_TEST_KEYS = { header: HEADER, dataKey: DATA_KEY };
const SYNC: SyncSettings = { provider: 'google', account: 'drive:1', automatic: true };

export const receiptNameOf = (sha256: string) =>
  receiptObjectName(HEADER.vaultId, receiptTag(DATA_KEY, HEADER.vaultId, sha256));

/** What became of a cycle: its result, or the reason why there is none. */
export type SyncOutcome = SyncResult | { readonly kind: 'failed'; readonly message: string };

/** A device with an open vault, whose cycles can be held before each request, broken off and locked away. */
export class SyncDevice {
  readonly vault: TestVault;
  /** How old the next listing is, in ms. */
  listingAge = 0;
  private readonly store = new MemorySyncStore();
  private readonly storage: CloudStorage;
  private sync: VaultSync;
  private cycle: Cycle | undefined;

  constructor(
    readonly name: string,
    readonly cloud: MemoryCloud,
    wallets: readonly [Wallet, ...Wallet[]],
  ) {
    this.vault = new TestVault(...(wallets.map(withSync) as [Wallet, ...Wallet[]]));
    this.vault.deviceId = name;
    const storage = cloud.storage({ beforeRequest: (request) => this.cycle?.arrive(request) });
    this.storage = { ...storage, list: async (...request) => this.asListedBefore(await storage.list(...request)) };
    this.sync = new VaultSync(this.access());
  }

  get isSyncing(): boolean {
    return this.cycle !== undefined;
  }

  /** Starts a cycle and holds it before its first request. */
  async begin(answer?: SyncAnswer): Promise<SyncOutcome | undefined> {
    const cycle = new Cycle();
    this.cycle = cycle;
    cycle.run(this.sync.execute(answer, cycle.signal));
    return this.held();
  }

  /** Lets one request through and holds the next. Answers with the outcome once there is one. */
  async pass(): Promise<SyncOutcome | undefined> {
    this.cycle?.pass();
    return this.held();
  }

  async until(kind: CloudRequest['kind']): Promise<SyncOutcome | undefined> {
    let outcome: SyncOutcome | undefined;
    while (this.cycle && this.cycle.waiting?.kind !== kind) outcome = await this.pass();
    return outcome;
  }

  async finish(): Promise<SyncOutcome | undefined> {
    let outcome: SyncOutcome | undefined;
    while (this.cycle) outcome = await this.pass();
    return outcome;
  }

  /** The connection is gone until the next cycle. */
  async breakOff(): Promise<void> {
    this.cycle?.refuse(new CloudRequestError('network', 'The connection was lost.'));
    await this.held();
  }

  /** Locks the vault and opens it again. */
  async lock(): Promise<void> {
    this.cycle?.lock();
    await this.held();
    this.sync = new VaultSync(this.access());
  }

  private asListedBefore(files: readonly CloudFile[]): readonly CloudFile[] {
    const until = this.cloud.now() - this.listingAge;
    this.listingAge = 0;
    return files.filter(({ modifiedTime = '' }) => Date.parse(modifiedTime) <= until);
  }

  private async held(): Promise<SyncOutcome | undefined> {
    const outcome = await this.cycle?.held();
    if (outcome) this.cycle = undefined;
    return outcome;
  }

  /** The vault as one unlock sees it. */
  private access(): SyncVault {
    const queue = new WriteCoordinator();
    const isLocked = () => this.cycle?.signal.aborted;
    return {
      inTurn: (task) =>
        queue.enqueue(async () => {
          if (isLocked()) throw new Error('The wallet was locked. Unlock it and try again.');
          const { snapshot } = this.vault;
          const open: SyncedVault = {
            header: HEADER,
            dataKey: DATA_KEY,
            profile: snapshot.profile,
            wallet: snapshot.wallet,
            wallets: snapshotWallets(snapshot),
          };
          return task(open);
        }),
      save: async (snapshot) => {
        this.vault.snapshot = snapshotForStore(snapshot);
      },
      storage: () => this.storage,
      store: () => this.store,
    };
  }
}

export function withSync(wallet: Wallet): Wallet {
  return { ...wallet, settings: { ...wallet.settings, cloud: { sync: SYNC } } };
}

/** One cycle and the request that it is held before. */
class Cycle {
  waiting: CloudRequest | undefined;
  private release: { readonly pass: () => void; readonly refuse: (error: Error) => void } | undefined;
  private refusal: Error | undefined;
  private outcome: SyncOutcome | undefined;
  private readonly session = new AbortController();
  private noticed = Promise.withResolvers<void>();

  get signal(): AbortSignal {
    return this.session.signal;
  }

  run(execution: Promise<SyncResult>): void {
    const settle = (outcome: SyncOutcome) => {
      this.outcome = outcome;
      this.noticed.resolve();
    };
    execution.then(settle, (error) => settle({ kind: 'failed', message: messageOf(error) }));
  }

  arrive(request: CloudRequest): Promise<void> {
    if (this.refusal) throw this.refusal;
    this.waiting = request;
    const { promise, resolve, reject } = Promise.withResolvers<void>();
    this.release = { pass: resolve, refuse: reject };
    this.noticed.resolve();
    return promise;
  }

  /** Waits until the next request or the end. */
  async held(): Promise<SyncOutcome | undefined> {
    await this.noticed.promise;
    return this.outcome;
  }

  pass(): void {
    this.leave()?.pass();
  }

  refuse(error: Error): void {
    this.refusal = error;
    this.leave()?.refuse(error);
  }

  lock(): void {
    this.session.abort();
    this.refuse(new Error('The wallet was locked. Unlock it and try again.'));
  }

  private leave() {
    const { release } = this;
    this.waiting = undefined;
    this.release = undefined;
    if (!this.outcome) this.noticed = Promise.withResolvers();
    return release;
  }
}

/** A fault of the program tells where it lies. */
function messageOf(error: unknown): string {
  if (!(error instanceof Error)) return String(error);
  return error instanceof TypeError || error instanceof RangeError ? (error.stack ?? error.message) : error.message;
}

/** As the store of the vault does: texts, so that nothing is shared with what was saved. */
class MemorySyncStore implements SyncStore {
  private state: SyncState | undefined;
  private readonly stored = new Map<SyncUnitKey, string>();
  private sent: { readonly checkpoint: string | undefined; readonly revisions: string } | undefined;

  readonly loadState = async () => this.state;

  readonly values: SyncStore['values'] = async (keys) =>
    new Map(
      keys.flatMap((key): [SyncUnitKey, SyncValue][] => {
        const text = this.stored.get(key);
        return text === undefined ? [] : [[key, JSON.parse(text)]];
      }),
    );

  readonly saveState: SyncStore['saveState'] = async (agreed) => {
    if (agreed.replace) this.stored.clear();
    for (const key of agreed.remove) this.stored.delete(key);
    const pace = createPacer();
    for (const [key, , value] of agreed.set) {
      this.stored.set(key, JSON.stringify(value));
      await pace();
    }
    this.state = nextSyncState(this.state, agreed, this.values);
    this.sent = undefined;
  };

  readonly loadSent: SyncStore['loadSent'] = async (checkpoint) =>
    this.sent && this.sent.checkpoint === checkpoint ? (JSON.parse(this.sent.revisions) as SentRevision[]) : [];

  readonly saveSent: SyncStore['saveSent'] = async (checkpoint, revisions) => {
    this.sent = { checkpoint, revisions: JSON.stringify(revisions) };
  };
}
