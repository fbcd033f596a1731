/**
 * What every backup begins and ends with, wherever it goes: the vault is captured in the queue of its changes, sealed
 * and sent outside of it, and remembered only once its destination has it.
 */
import type { ProviderBackupReceipt } from '../ledger/cloudTypes';
import type { WalletUpdater } from '../ledger/requests';
import type { BackupCoverage, Timestamp, VaultProfile, VaultSnapshot, Wallet } from '../ledger/types';
import { changeOfWallets, requireWallet } from '../ledger/wallets';
import type { DataKey, VaultHeader } from '../vault/keys';
import type { SessionCapture, VaultSession } from '../vault/session';
import type { WriteCoordinator } from '../vault/writeQueue';
import { backupBasis } from './coverage/backupBasis';
import {
  type BackupCheckpoint,
  captureBackupCheckpoints,
  recordProviderBackupReceipt,
  recordWalletBackupCoverage,
} from './coverage/coverage';
import type { ReceiptFetcher } from './writeBackup';

/** The open vault as a backup sees it. */
export interface BackupVault {
  readonly header: VaultHeader;
  readonly profile: VaultProfile;
  readonly dataKey: DataKey;
  readonly wallet: Wallet;
  readonly wallets: readonly Wallet[];
}

/** What the owner of the vault lends to whoever makes a backup. */
export interface BackupContext {
  readonly session: VaultSession;
  readonly appWrites: WriteCoordinator;
  /** The vault as it is at the call; nothing while it is locked. */
  openVault(): BackupVault | undefined;
  commitWalletState(update: WalletUpdater): Promise<unknown>;
  /** Brings the receipts that only the cloud holds. Without it, a vault that has some can't be saved as a file. */
  receiptFetcher?(vault: BackupVault, signal: AbortSignal): ReceiptFetcher;
}

/** All that is remembered of a backup's content. */
export interface BackupMark {
  /** Empty for a backup that lacks something: it covers no wallet. */
  readonly basis: string;
  readonly capturedAt: Timestamp;
  readonly checkpoints: readonly BackupCheckpoint[];
}

export interface CapturedBackup extends BackupMark {
  readonly vault: BackupVault;
  readonly snapshot: VaultSnapshot;
}

/** Takes the vault as all changes before this one leave it. The wallet that is shown at the call is the active one. */
export async function captureBackup(
  { appWrites, openVault }: BackupContext,
  { assertCurrent }: SessionCapture,
): Promise<CapturedBackup> {
  const activeWalletId = openVault()?.wallet.settings.walletId;
  const captured = await appWrites.enqueue(async () => {
    assertCurrent();
    const vault = openVault();
    if (!vault || activeWalletId === undefined) throw new Error('Unlock the wallet first.');
    const { profile, wallets } = vault;
    const wallet = requireWallet(wallets, activeWalletId);
    const capturedAt = new Date().toISOString();
    const snapshot = { profile, wallet, wallets, activeWalletId, savedAt: capturedAt };
    return { vault, snapshot, capturedAt, checkpoints: captureBackupCheckpoints(wallets) };
  });
  const basis = await basisOf(captured.vault);
  assertCurrent();
  return { ...captured, basis };
}

const basisOf = ({ header, profile, wallets }: BackupVault) => backupBasis(header, profile, wallets);

/** Where a backup went, without what is known of its content. */
type BackupDestination = Omit<ProviderBackupReceipt, 'basis' | 'capturedAt'>;

const RECEIPT_KEYS = {
  'google-drive': 'googleDrive',
  'icloud-drive': 'icloudBackup',
  'file-confirmed': 'fileBackup',
} as const;

/** Remembers the backup in every wallet that it covers. */
export async function recordBackup(
  { openVault, commitWalletState }: Pick<BackupContext, 'openVault' | 'commitWalletState'>,
  { basis, capturedAt, checkpoints }: BackupMark,
  destination: BackupDestination,
): Promise<void> {
  const { provider } = destination;
  const coverage: BackupCoverage = { basis, capturedAt, confirmedAt: new Date().toISOString(), method: provider };
  const present = openVault();
  const presentBasis = present && (await basisOf(present));
  await commitWalletState((target, wallets) => {
    // A digest takes too long for a commit, and what was changed in the last moments is in no backup.
    const ownBasis = wallets === present?.wallets ? presentBasis : undefined;
    const covered = basis ? recordWalletBackupCoverage(wallets, coverage, checkpoints, ownBasis ?? '') : wallets;
    const receipt = { ...destination, basis, capturedAt };
    const recorded = recordProviderBackupReceipt(covered, checkpoints, RECEIPT_KEYS[provider], receipt);
    return changeOfWallets(target, recorded);
  });
}
