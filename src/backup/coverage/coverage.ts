/** What the wallets know of their backups. Pure: whoever makes a backup commits what these functions return. */
import type { CloudSettings, ProviderBackupReceipt } from '../../ledger/cloudTypes';
import { mapRecords } from '../../ledger/mapRecords';
import { transactionReminderSequence } from '../../ledger/reminderCounter';
import type { BackupCoverage, Wallet, WalletSettings } from '../../ledger/types';

/** "unknown": there were backups, but nobody can tell what they hold. */
export type BackupFreshness = 'current' | 'changed' | 'unknown' | 'none';

/** How many entries a wallet had ever had when a backup was captured. */
export interface BackupCheckpoint {
  readonly walletId: string;
  readonly sequence: number;
}

export function backupFreshness(basis: string, wallets: readonly Wallet[]): BackupFreshness {
  const covered = wallets.flatMap(({ settings }) => settings.backupCoverage ?? []);
  if (covered.some((coverage) => coverage.basis === basis)) return 'current';
  if (covered.length > 0) return 'changed';
  return wallets.some(({ settings }) => settings.lastBackupAt) ? 'unknown' : 'none';
}

/** Whether to ask for a backup of the latest changes. */
export function backupChangesDue(basis: string, wallets: readonly Wallet[]): boolean {
  return (
    backupFreshness(basis, wallets) !== 'current' &&
    wallets.some(({ settings }) => settings.backupOnChanges && settings.backupChangesDismissedBasis !== basis)
  );
}

/** Remembers that the person has seen the request. Without a `mode`, each wallet's own choice decides. */
export function acknowledgeBackupChanges(wallets: readonly Wallet[], basis: string, mode?: boolean): readonly Wallet[] {
  return mapRecords(wallets, (wallet) => {
    const { backupOnChanges, backupChangesDismissedBasis } = wallet.settings;
    const asks = mode ?? backupOnChanges === true;
    return asks && backupChangesDismissedBasis !== basis
      ? withSettings(wallet, { backupChangesDismissedBasis: basis })
      : wallet;
  });
}

export function captureBackupCheckpoints(wallets: readonly Wallet[]): readonly BackupCheckpoint[] {
  return wallets.map((wallet) => ({
    walletId: wallet.settings.walletId,
    sequence: transactionReminderSequence(wallet),
  }));
}

/** `basis` is that of the wallets themselves: a backup of just this state counts more than any other. */
export function recordWalletBackupCoverage(
  wallets: readonly Wallet[],
  coverage: BackupCoverage,
  checkpoints: readonly BackupCheckpoint[],
  basis: string,
): readonly Wallet[] {
  const outdoes = (stored: BackupCoverage) =>
    (stored.basis === basis) === (coverage.basis === basis)
      ? isLater(stored, coverage.capturedAt, coverage.confirmedAt)
      : stored.basis === basis;
  return mapRecords(wallets, (wallet) => {
    const checkpoint = checkpointOf(wallet, checkpoints);
    const stored = wallet.settings.backupCoverage;
    if (!checkpoint || (stored && outdoes(stored))) return wallet;
    return withSettings(wallet, {
      backupCoverage: coverage,
      lastBackupAt: coverage.confirmedAt,
      transactionsAtLastBackup: checkpoint.sequence,
    });
  });
}

export function recordProviderBackupReceipt(
  wallets: readonly Wallet[],
  checkpoints: readonly BackupCheckpoint[],
  key: keyof Pick<CloudSettings, 'googleDrive' | 'icloudBackup' | 'fileBackup'>,
  receipt: ProviderBackupReceipt,
): readonly Wallet[] {
  return mapRecords(wallets, (wallet) => {
    const { cloud } = wallet.settings;
    const stored = cloud[key];
    if (!checkpointOf(wallet, checkpoints)) return wallet;
    if (stored && isLater(stored, receipt.capturedAt, receipt.lastBackedUpAt)) return wallet;
    return withSettings(wallet, { cloud: { ...cloud, [key]: receipt } });
  });
}

export function providerBackupFreshness(
  basis: string,
  receipt: ProviderBackupReceipt | undefined,
  accountSubject?: string,
): BackupFreshness {
  if (!receipt) return 'none';
  if (!basis || !receipt.basis || !receipt.capturedAt) return 'unknown'; // earlier versions kept less
  if (accountSubject && accountSubject !== receipt.accountSubject) return 'unknown';
  return receipt.basis === basis ? 'current' : 'changed';
}

/**
 * Whether the stored record is of the same moment as the new backup or a later one. A record from after the new
 * backup's end was made by a wrong clock, and would otherwise outlive every backup to come.
 */
function isLater(stored: { readonly capturedAt: string }, capturedAt: string, confirmedAt: string): boolean {
  const storedAt = Date.parse(stored.capturedAt);
  return storedAt >= Date.parse(capturedAt) && storedAt <= Date.parse(confirmedAt);
}

function checkpointOf({ settings }: Wallet, checkpoints: readonly BackupCheckpoint[]): BackupCheckpoint | undefined {
  return checkpoints.find(({ walletId }) => walletId === settings.walletId);
}

function withSettings(wallet: Wallet, settings: Partial<WalletSettings>): Wallet {
  return { ...wallet, settings: { ...wallet.settings, ...settings } };
}
