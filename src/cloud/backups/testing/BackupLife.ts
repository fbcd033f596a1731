import { setImmediate } from 'node:timers/promises';
import { backupBasis } from '../../../backup/coverage/backupBasis';
import { readBackupFile, unlockBackup } from '../../../backup/readBackup';
import { TestVaultOwner } from '../../../backup/testing/TestVaultOwner';
import type { CloudSettings, GoogleConnection } from '../../../ledger/cloudTypes';
import { isReceiptRef } from '../../../ledger/entries/receipts';
import type { WalletUpdater } from '../../../ledger/requests';
import { testEntry, testWallet } from '../../../ledger/testing/records';
import type { Transaction, Wallet } from '../../../ledger/types';
import { snapshotWallets } from '../../../ledger/wallets';
import { StorageFullError } from '../../../platform/storageFull';
import type { VaultKeys } from '../../../vault/keys';
import type { VaultNotes } from '../../../vault/vaultNotesContract';
import { listStorageBackups } from '../../storage/backupFiles';
import { CloudRequestError } from '../../storage/cloudErrors';
import { cloudReceiptSource, referencedReceipts } from '../../storage/receipts';
import type { CloudFile, CloudStorage } from '../../storage/storageTypes';
import { type CloudRequest, MemoryCloud } from '../../testing/memoryCloud';
import { automaticBackup, type CloudBackupContext } from '../backupToCloud';
import { isAutomaticBackupDue } from '../isAutomaticBackupDue';

const HOUR_MS = 3_600_000;
const CLOCK_AHEAD_MS = 2 * 365 * 24 * HOUR_MS;
const WEEK_MS = 7 * 24 * HOUR_MS;

/** What becomes of the request that a device is about to send. */
export const FATES = [
  'passes',
  'is lost',
  'loses its answer',
  'finds no room',
  'passes before a lock',
  'lists what was there before',
] as const;
export const ACTIONS = [
  'adds an entry',
  'adds a photo',
  'removes a photo',
  'backs up',
  'begins a backup',
  'begins a check',
  'locks',
  'keeps 3',
  'keeps all ages',
  'lives ahead',
  'lives in its time',
] as const;

type Fate = (typeof FATES)[number];
type Action = (typeof ACTIONS)[number] | Fate;
export type Step = `${'A' | 'B'} ${Action}` | `${number} hours`;

/** Two devices with one vault and one cloud. Their requests wait until a step lets them through. */
export class BackupLife {
  readonly cloud = new MemoryCloud();
  /** What should never have happened. */
  readonly faults: string[] = [];
  /** Which device has sent a version. */
  readonly senders = new Map<string, string>();
  now = Date.parse('2026-01-01T12:00:00.000Z');
  private readonly devices: Readonly<Record<string, Device>>;

  constructor(
    readonly keys: Pick<VaultKeys, 'header' | 'dataKey'>,
    readonly setClock: (time: number) => void,
  ) {
    this.cloud.now = () => this.now;
    this.devices = { A: new Device('A', this), B: new Device('B', this) };
  }

  async take(step: Step): Promise<void> {
    const [first = '', ...words] = step.split(' ');
    const device = this.devices[first];
    if (device) await device.act(words.join(' ') as Action);
    else this.now += Number(first) * HOUR_MS;
  }

  /** Nothing goes wrong any more: after a day at the latest, everything has to be well, and to stay so. */
  async comeToRest(): Promise<void> {
    const devices = Object.values(this.devices);
    for (const device of devices) await device.act('lives in its time');
    for (const device of devices) await device.finish();
    for (let day = 0; day < 3; day++) {
      this.now += 25 * HOUR_MS;
      for (const device of devices) {
        await device.act('begins a check');
        await device.finish();
        if (device.failure) this.faults.push(`${device.name} found no way out: ${device.failure}`);
      }
    }
    for (const device of devices) await device.expectCovered();
    for (const { id } of await this.versions()) await this.expectWhole(id, 'is kept');
    const sent = this.uploads();
    this.now += 25 * HOUR_MS;
    for (const device of devices) {
      await device.act('begins a check');
      await device.finish();
    }
    if (this.uploads() > sent) this.faults.push('there is no rest');
  }

  /** Restores the version as a new device would, and gives the basis of what comes back. */
  async expectWhole(id: string, reason: string): Promise<string | undefined> {
    try {
      const bytes = this.cloud.objects.get(id)?.bytes;
      if (!bytes) throw new Error('is gone');
      const source = cloudReceiptSource(this.cloud.storage());
      const { header, snapshot } = await unlockBackup(readBackupFile(bytes), 'any', false, source);
      const wallets = snapshotWallets(snapshot);
      const receipts = wallets.flatMap(({ transactions }) => transactions.flatMap((entry) => entry.receipts ?? []));
      if (receipts.some(isReceiptRef)) throw new Error('lacks a receipt');
      return await backupBasis(header, snapshot.profile, wallets);
    } catch (error) {
      this.faults.push(`a version that ${reason}: ${(error as Error).message}`);
      return undefined;
    }
  }

  private readonly versions = () => listStorageBackups(this.cloud.storage(), this.keys.header.vaultId);
  private readonly uploads = () => this.cloud.log.filter(({ kind }) => kind === 'upload').length;
}

class Device extends TestVaultOwner implements CloudBackupContext {
  failure: string | undefined;
  private clockAhead = 0;
  private entries = 0;
  private running = false;
  /** As the backup knows it that runs. */
  private keepsFew = false;
  private letThrough: ((fate: Fate) => void) | undefined;
  private fate: Fate = 'passes';
  private readonly stored = new Map<string, string>();

  readonly notes: VaultNotes = {
    readVaultNote: async (_key, _header, note) => this.stored.get(note),
    writeVaultNote: async (_key, _header, note, text) => void this.stored.set(note, text),
    removeVaultNote: async (_key, _header, note) => void this.stored.delete(note),
  };

  constructor(
    readonly name: string,
    private readonly life: BackupLife,
  ) {
    const google = { subject: 'drive:1' } as GoogleConnection;
    super(life.keys, testWallet({ cloud: { google } }));
  }

  async act(action: Action): Promise<void> {
    this.life.setClock(this.life.now + this.clockAhead);
    switch (action) {
      case 'adds an entry':
        return this.add({});
      case 'adds a photo':
        return this.add({ receipts: [photo(this.entries % 3)] });
      case 'removes a photo':
        return this.change(({ transactions }) => ({ transactions: transactions.filter((entry) => !entry.receipts) }));
      case 'backs up':
        await this.finish();
        this.start((signal) => automaticBackup(this, 'google', signal));
        return this.finish();
      case 'begins a backup':
        this.start((signal) => automaticBackup(this, 'google', signal));
        return this.settle();
      case 'begins a check':
        this.start(this.check);
        return this.settle();
      case 'locks':
        this.session.invalidate();
        return this.pass('passes');
      case 'keeps 3':
        return this.keep({ google: 3 });
      case 'keeps all ages':
        return this.keep({});
      case 'lives ahead':
        this.clockAhead = CLOCK_AHEAD_MS;
        return;
      case 'lives in its time':
        this.clockAhead = 0;
        return;
      default:
        return this.pass(action);
    }
  }

  async finish(): Promise<void> {
    this.life.setClock(this.life.now + this.clockAhead);
    await this.settle();
    while (this.running) await this.pass('passes');
  }

  readonly cloudStorage = () => {
    const storage = this.life.cloud.storage({
      beforeRequest: async (request) => {
        this.fate = await new Promise<Fate>((resolve) => {
          this.letThrough = resolve;
        });
        if (this.fate === 'is lost') throw new CloudRequestError('network', 'interrupted');
        if (this.fate === 'finds no room' && request.kind === 'upload') throw new StorageFullError('google');
        this.expectSpared(request);
      },
      afterRequest: ({ kind, name }) => {
        if (kind === 'upload' && name.includes('-backup-')) this.life.senders.set(name, this.name);
        if (this.fate === 'loses its answer') throw new CloudRequestError('network', 'interrupted');
        if (this.fate === 'passes before a lock') this.session.invalidate();
      },
    });
    const list: CloudStorage['list'] = async (prefix, options) => {
      const listed = await storage.list(prefix, options);
      const [latest] = [...this.life.cloud.objects.keys()].slice(-1);
      return this.fate === 'lists what was there before' ? listed.filter(({ id }) => id !== latest) : listed;
    };
    return { ...storage, list };
  };

  async expectCovered(): Promise<void> {
    const receipt = this.opened().wallet.settings.cloud.googleDrive;
    const basis = await this.life.expectWhole(receipt?.remoteFileId ?? '', `${this.name} counts on`);
    if (basis !== (await this.basis())) this.life.faults.push(`${this.name} is not covered`);
  }

  protected override async commit(update: WalletUpdater): Promise<void> {
    const before = this.opened().wallet.settings.cloud.googleDrive;
    await super.commit(update);
    const receipt = this.opened().wallet.settings.cloud.googleDrive;
    if (!receipt?.remoteFileId || receipt === before) return;
    const basis = await this.life.expectWhole(receipt.remoteFileId, 'was reported as saved');
    if (basis && basis !== receipt.basis) this.life.faults.push('another content was saved than was reported');
  }

  private start(task: (signal: AbortSignal) => Promise<void>): void {
    if (this.running) return;
    this.running = true;
    this.noteKept();
    this.failure = undefined;
    task(new AbortController().signal)
      .catch((error: Error) => {
        this.failure = error.message;
      })
      .finally(() => {
        this.running = false;
      });
  }

  private noteKept(): void {
    this.keepsFew = this.opened().wallet.settings.cloud.retention?.google !== undefined;
  }

  private readonly check = async (signal: AbortSignal) => {
    const moment = { basis: await this.basis(), supportsICloud: false };
    if (!(await isAutomaticBackupDue(this, 'google', moment, signal))) return;
    this.noteKept(); // it may have been chosen during the look
    await automaticBackup(this, 'google', signal);
  };

  private async pass(fate: Fate): Promise<void> {
    const { letThrough } = this;
    this.letThrough = undefined;
    letThrough?.(fate);
    await this.settle();
  }

  /** Until the device wants to send the next request, or is done. */
  private async settle(): Promise<void> {
    while (this.running && !this.letThrough) await setImmediate();
  }

  /**
   * With the standard schedule nothing of the last week goes. Another device's last version never does, nor a photo that
   * a version of this one needs.
   */
  private expectSpared({ kind, name }: CloudRequest): void {
    const { cloud, now, faults, senders } = this.life;
    const versions = [...cloud.objects.values()].filter((object) => senders.has(object.name));
    const sentBy = (sender: string | undefined) => versions.filter((version) => senders.get(version.name) === sender);
    if (kind !== 'remove') return;
    const version = versions.find((object) => object.name === name);
    if (!version) {
      const needs = (own: CloudFile) =>
        [...(referencedReceipts(own) ?? [])].some((start) => name.includes(`-${start}`));
      if (sentBy(this.name).some(needs)) faults.push(`${this.name} removed a photo that it needs`);
      return;
    }
    if (!this.keepsFew && now - Date.parse(version.modifiedTime ?? '') < WEEK_MS) {
      faults.push('a version of the last week was removed');
    }
    const sender = senders.get(name);
    if (sender !== this.name && sentBy(sender).length === 1) {
      faults.push(`${this.name} removed the last version of ${sender}`);
    }
  }

  private add(fields: Partial<Transaction>): Promise<void> {
    this.entries += 1;
    const entry = testEntry({ id: `${this.name}${this.entries}`, ...fields });
    return this.change(({ transactions }) => ({ transactions: [...transactions, entry] }));
  }

  private keep(retention: CloudSettings['retention'] & object): Promise<void> {
    return this.change(({ settings }) => ({ settings: { ...settings, cloud: { ...settings.cloud, retention } } }));
  }

  private async change(change: (wallet: Wallet) => Partial<Wallet>): Promise<void> {
    await this.commitWalletState((wallet) => ({ wallet: { ...wallet, ...change(wallet) } }));
  }
}

const photo = (index: number) => ({
  id: `photo-${index}`,
  name: 'Bill',
  mimeType: 'application/pdf' as const,
  data: btoa(`%PDF-1.4\n${index}`),
});
