/** Synchronises the open vault: captures it, runs a cycle beside its queue and brings the result back in. */
import type { CloudSettings, SyncSettings } from '../../ledger/cloudTypes';
import type { VaultProfile, VaultSnapshot, Wallet, WalletSettings } from '../../ledger/types';
import { nextFinancialRevision } from '../../ledger/walletContext';
import { findWallet, snapshotWallets } from '../../ledger/wallets';
import { text } from '../../localization/translate';
import { referenceReceipts, withReceiptData } from '../../vault/files/receiptObjects';
import type { DataKey, VaultHeader } from '../../vault/keys';
import type { CloudStorage } from '../storage/storageTypes';
import { mergeSyncSnapshots } from './mergeSyncSnapshots';
import { SyncOvertakenError } from './SyncOvertakenError';
import { preserveSyncDeviceSettings } from './sharedForm';
import { type SyncResult, synchronize } from './synchronize';
import type { SyncAnswer } from './syncReview';
import { nextSyncState, type SyncState, type SyncStore } from './syncState';

/** The vault while it is open. */
export interface SyncedVault {
  readonly header: VaultHeader;
  readonly dataKey: DataKey;
  readonly profile: VaultProfile;
  /** The active one. */
  readonly wallet: Wallet;
  readonly wallets: readonly Wallet[];
}

/** What a cycle needs of the app around it. */
export interface SyncVault {
  /** Runs a task in its turn on the vault as it is by then. Fails once the vault that it began with is locked. */
  inTurn<Result>(task: (vault: SyncedVault) => Promise<Result>): Promise<Result>;
  /** Stores and shows a snapshot, within a turn. */
  save(snapshot: VaultSnapshot): Promise<void>;
  storage(cloud: CloudSettings, sync: SyncSettings): CloudStorage;
  store(vault: SyncedVault): SyncStore;
}

interface Capture {
  readonly vault: SyncedVault;
  readonly snapshot: VaultSnapshot;
  readonly storage: CloudStorage;
  readonly sync: SyncSettings;
  readonly store: SyncStore;
  readonly state: SyncState | undefined;
}

type Complete = Extract<SyncResult, { readonly kind: 'complete' }>;

const VAULT_CHANGED = text('This device changed during sync. Sync again to include the new edits.');

export class VaultSync {
  /** The agreed state, so that the next cycle need not read it. */
  private agreed: { readonly vaultId: string; readonly state: SyncState | undefined } | undefined;
  /** Wallets that the cloud has as they are, by the checkpoint that tells so. Weak: nothing of a locked vault stays. */
  private readonly known = new WeakMap<Wallet, { readonly checkpoint: string; readonly count: number }>();

  constructor(private readonly vault: SyncVault) {}

  async execute(answer: SyncAnswer | undefined, signal: AbortSignal): Promise<SyncResult> {
    const capture = await this.vault.inTurn((vault) => this.capture(vault));
    const { vault, snapshot, storage, sync, store, state } = capture;
    const { header, dataKey } = vault;
    const result = await synchronize(
      storage,
      header,
      dataKey,
      snapshot,
      sync.checkpoint,
      answer,
      { signal },
      {
        localUnchanged: this.isKnown(vault.wallets, sync.checkpoint),
        state,
        sent: await store.loadSent(sync.checkpoint),
        keepSent: (sent) => store.saveSent(sync.checkpoint, sent),
      },
    );
    if (result.kind === 'unchanged') this.remember(vault.wallets, result.checkpoint);
    if (result.kind === 'complete') await this.vault.inTurn((current) => this.apply(capture, current, result));
    return result;
  }

  private async capture(vault: SyncedVault): Promise<Capture> {
    const { cloud } = vault.wallet.settings;
    const { sync } = cloud;
    if (!sync) throw new Error(text('Enable cloud sync first.'));
    const storage = this.vault.storage(cloud, sync);
    if (sync.account !== storage.account) throw new Error(text('The cloud account changed. Enable sync again.'));
    const { vaultId } = vault.header;
    const store = this.vault.store(vault);
    if (this.agreed?.vaultId !== vaultId) this.agreed = { vaultId, state: await store.loadState() };
    return { vault, snapshot: snapshotOf(vault), storage, sync, store, state: this.agreed.state };
  }

  private async apply(capture: Capture, vault: SyncedVault, result: Complete): Promise<void> {
    const { sync } = vault.wallet.settings.cloud;
    const isSameVault =
      vault.header === capture.vault.header &&
      vault.dataKey === capture.vault.dataKey &&
      sync?.provider === capture.sync.provider &&
      sync.account === capture.storage.account;
    if (!isSameVault) throw new SyncOvertakenError(VAULT_CHANGED);

    const isUntouched = isSameList(vault.wallets, capture.vault.wallets);
    const synced = await syncedSnapshot(capture, vault, result.snapshot, isUntouched);
    const agreedSync = { ...sync, checkpoint: result.checkpoint, lastSyncedAt: result.lastSyncedAt };
    const snapshot = withSyncSettings(synced, vault, agreedSync);
    await this.vault.save(snapshot);
    if (isUntouched) this.remember(snapshotWallets(snapshot), result.checkpoint);
    await this.saveAgreement(capture, result);
  }

  /** Should storing it fail, the next cycle reads what is stored. */
  private async saveAgreement({ vault, store, state }: Capture, { agreed }: Complete): Promise<void> {
    this.agreed = undefined;
    await store.saveState(agreed);
    this.agreed = { vaultId: vault.header.vaultId, state: nextSyncState(state, agreed, store.values) };
  }

  private remember(wallets: readonly Wallet[], checkpoint: string): void {
    const mark = { checkpoint, count: wallets.length };
    for (const wallet of wallets) this.known.set(wallet, mark);
  }

  private isKnown(wallets: readonly Wallet[], checkpoint: string | undefined): boolean {
    const marks = new Set(wallets.map((wallet) => this.known.get(wallet)));
    const [mark] = marks;
    return marks.size === 1 && mark?.checkpoint === checkpoint && mark?.count === wallets.length;
  }
}

function snapshotOf({ profile, wallet, wallets }: SyncedVault): VaultSnapshot {
  return { profile, wallet, wallets, activeWalletId: wallet.settings.walletId, savedAt: new Date().toISOString() };
}

const isSameList = (first: readonly Wallet[], second: readonly Wallet[]) =>
  first.length === second.length && first.every((wallet) => second.includes(wallet));

/** The result together with what was changed here while the cycle ran. */
async function syncedSnapshot(
  capture: Capture,
  vault: SyncedVault,
  result: VaultSnapshot,
  isUntouched: boolean,
): Promise<VaultSnapshot> {
  const current = snapshotOf(vault);
  if (result === capture.snapshot) return current; // the cloud has what was captured, and the vault goes on from there
  if (isUntouched)
    return preserveSyncDeviceSettings({ ...result, activeWalletId: vault.wallet.settings.walletId }, vault.wallets);
  const [before, here, there] = await Promise.all([capture.snapshot, current, result].map(referenceReceipts));
  if (!before || !here || !there) throw new SyncOvertakenError(VAULT_CHANGED);
  const { snapshot, conflicts } = await mergeSyncSnapshots(before.snapshot, here.snapshot, there.snapshot);
  if (conflicts.length > 0) throw new SyncOvertakenError(VAULT_CHANGED); // the next cycle asks about them
  const merged = await withReceiptData(snapshot, new Map([...there.data, ...here.data]));
  return preserveSyncDeviceSettings({ ...merged, activeWalletId: vault.wallet.settings.walletId }, vault.wallets);
}

/** Every wallet knows the agreement. One whose amounts mean something else by now refuses what open forms still send. */
function withSyncSettings(snapshot: VaultSnapshot, vault: SyncedVault, sync: SyncSettings): VaultSnapshot {
  const wallets = snapshotWallets(snapshot).map((wallet) => {
    const local = findWallet(vault.wallets, wallet.settings.walletId)?.settings;
    const cloud = { ...(local ?? vault.wallet.settings).cloud, sync };
    const isSame = isSameMoney(local, wallet.settings);
    const financialRevision = isSame ? (local?.financialRevision ?? 0) : nextFinancialRevision(local ?? {});
    return { ...wallet, settings: { ...wallet.settings, financialRevision, cloud } };
  });
  const wallet = findWallet(wallets, vault.wallet.settings.walletId) ?? (wallets[0] as Wallet);
  return { ...snapshot, wallets, wallet, activeWalletId: wallet.settings.walletId };
}

function isSameMoney(before: WalletSettings | undefined, after: WalletSettings): boolean {
  const meaning = ({ baseCurrency, currencyPrecision }: WalletSettings) =>
    JSON.stringify([baseCurrency, currencyPrecision]);
  return before !== undefined && meaning(before) === meaning(after);
}
