import { snapshotWallets } from '../../ledger/wallets';
import { missingReceipts, transactionsByReceiptIdentity } from '../../vault/files/receiptObjects';
import { sharedSyncSnapshot } from '../sync/sharedForm';
import { stableSyncValue } from '../sync/stableValue';
import type { SyncAnswer, SyncReview } from '../sync/syncReview';
import { editVault, testWallets } from './deviceEdits';
import { type CloudObject, MemoryCloud } from './memoryCloud';
import { receiptNameOf, SyncDevice, type SyncOutcome } from './SyncDevice';

const DAY_MS = 86_400_000;
const START = Date.parse('2025-06-02T12:00:00.000Z');
const STEP_MS = 1000;
const MAX_ROUNDS = 30;

/** Another device was faster. The next cycle takes care of it. */
const PASSING = [
  'Another device changed the cloud copy during sync. Sync again to reconcile it.',
  'This device changed during sync. Sync again to include the new edits.',
  'The sync review changed. Review every conflict again.',
  'The cloud sync history is still arriving or has missing files. Try again later.',
  'The connection was lost.',
  'The wallet was locked. Unlock it and try again.',
];

/** Several devices with one vault and one cloud, driven by plain sentences such as "A add coffee" and "B syncs". */
export class SyncWorld {
  readonly cloud = new MemoryCloud();
  /** How many questions the devices have asked, and about what. */
  questions = 0;
  readonly questioned = new Set<string>();
  private readonly devices = new Map<string, SyncDevice>();
  private readonly reviews = new Map<string, SyncReview>();
  private copy: readonly (readonly [string, CloudObject])[] = [];
  private time = START;
  private failures = 0;

  constructor(
    names: readonly string[],
    /** Sets the clock of the device that acts next. */
    private readonly setClock: (now: number) => void,
    /** How far the clock of each device is ahead, in ms. */
    private readonly aheadOf: (name: string) => number = () => 0,
    private readonly chooseVersion: (count: number) => number = () => 0,
  ) {
    this.cloud.now = () => this.time;
    this.setClock(START);
    for (const name of names) this.devices.set(name, new SyncDevice(name, this.cloud, testWallets()));
  }

  async run(steps: readonly string[]): Promise<void> {
    for (const step of steps) await this.step(step);
  }

  async step(step: string): Promise<void> {
    this.time += STEP_MS;
    const [name = '', ...words] = step.split(' ');
    const device = this.devices.get(name);
    if (step === 'the cloud is emptied') {
      this.cloud.objects.clear();
    } else if (step === 'the cloud is copied') {
      this.copy = [...this.cloud.objects];
    } else if (step === 'the cloud is set back') {
      this.cloud.objects.clear();
      for (const [id, file] of this.copy) this.cloud.objects.set(id, file);
    } else if (step === 'at the same moment') {
      this.time -= 2 * STEP_MS; // this step and the next one
    } else if (name === 'wait') {
      this.time += Number(words[0]) * DAY_MS;
    } else if (device) {
      this.setClock(this.time + this.aheadOf(name));
      await this.act(device, words.join(' '));
    } else {
      throw new Error(`unknown step: ${step}`);
    }
  }

  private async act(device: SyncDevice, words: string): Promise<void> {
    switch (words) {
      case 'syncs':
        await this.act(device, 'begins');
        return this.act(device, 'finishes');
      case 'begins':
        if (!device.isSyncing) this.note(device, await device.begin());
        return;
      case 'until upload':
        return this.note(device, await device.until('upload'));
      case 'passes':
        return this.note(device, await device.pass());
      case 'finishes':
        return this.note(device, await device.finish());
      case 'breaks off':
        return device.breakOff();
      case 'locks':
        return device.lock();
      case 'sees an old list':
        device.listingAge = 5000;
        return;
      case 'keeps it':
        return this.answer(device, (values) => values.findIndex((value) => value !== undefined));
      case 'gives way':
        return this.answer(device, (values) => values.findLastIndex((value) => value !== undefined));
      case 'decides':
        return this.answer(device, (values) => this.chooseVersion(values.length));
      default:
        if (!editVault(device.vault, words)) throw new Error(`unknown edit: ${words}`);
    }
  }

  private note(device: SyncDevice, outcome: SyncOutcome | undefined): void {
    if (outcome?.kind === 'failed' && !PASSING.includes(outcome.message)) {
      throw new Error(`${device.name} cannot sync: ${outcome.message}`);
    }
    if (outcome?.kind === 'failed') this.failures += 1;
    if (outcome) this.reviews.delete(device.name);
    if (outcome?.kind !== 'review') return;
    this.questions += outcome.review.conflicts.length;
    for (const { path } of outcome.review.conflicts) this.questioned.add(path);
    this.reviews.set(device.name, outcome.review);
  }

  private async answer(device: SyncDevice, choose: (values: readonly unknown[]) => number): Promise<void> {
    const plan = this.reviews.get(device.name);
    if (!plan || device.isSyncing) return;
    const choices: SyncAnswer['choices'] = new Map(
      plan.conflicts.map(({ path, fingerprint, alternatives }) => {
        const version = alternatives[choose(alternatives.map(({ value }) => value))]?.id;
        return [path, { fingerprint, side: 'local', ...(version && { version }) }];
      }),
    );
    this.note(device, await device.begin({ plan, choices }));
    this.note(device, await device.finish());
  }

  /** All devices sync, and answer what they are asked, until a whole round changes nothing any more. */
  async settle(answer = 'keeps it'): Promise<void> {
    for (let round = 0; round < MAX_ROUNDS; round++) {
      const before = this.state();
      await this.step('wait 0.1');
      for (const name of this.devices.keys()) {
        for (const words of ['finishes', 'syncs', answer]) await this.step(`${name} ${words}`);
      }
      if (this.state() === before && this.reviews.size === 0) return;
    }
    throw new Error('the devices never come to rest');
  }

  private state(): string {
    return JSON.stringify([this.failures, [...this.cloud.objects.keys()], ...this.contents()]);
  }

  /** Whether every receipt that a device has only a reference of lies in the cloud. */
  hasAllReceipts(): boolean {
    const refs = this.all.flatMap(({ vault }) => [...missingReceipts(vault.wallets).keys()]);
    const stored = [...this.cloud.objects.values()].map(({ name }) => name);
    return refs.every((sha256) => stored.includes(receiptNameOf(sha256)));
  }

  /** Whether spending counts towards one limit of a period, however many devices have set one. */
  hasSingleBudgets(): boolean {
    return this.all.every(({ vault }) =>
      vault.wallets.every(({ budgets }) => {
        const places = budgets.map(({ period, category }) => `${period}:${category}`);
        return new Set(places).size === places.length;
      }),
    );
  }

  /** What each device shares with the others. */
  contents(): string[] {
    return [...this.devices.values()].map(({ vault }) => {
      const shared = sharedSyncSnapshot(vault.snapshot);
      const sorted = snapshotWallets(shared).map((wallet) => ({
        ...wallet,
        transactions: transactionsByReceiptIdentity(wallet.transactions),
        tombstones: wallet.tombstones.map(({ entityId }) => entityId).sort(),
      }));
      return stableSyncValue({ profile: shared.profile, sorted });
    });
  }

  device(name: string): SyncDevice {
    return this.devices.get(name) as SyncDevice;
  }

  get all(): readonly SyncDevice[] {
    return [...this.devices.values()];
  }
}
