import type { VaultProfile, Wallet } from '../../ledger/types';
import type { DataKey, VaultHeader } from '../keys';
import type { VaultSession } from '../session';
import type { WriteCoordinator } from '../writeQueue';
import type { RecoveryReplacement } from './credentialChange';

export interface OpenVault {
  readonly header: VaultHeader;
  readonly profile: VaultProfile;
  readonly dataKey: DataKey;
  /** The active wallet. */
  readonly wallet: Wallet;
  /** Every wallet of the vault, the active one last. */
  readonly wallets: readonly Wallet[];
}

/** The owner of the open vault, as the security commands see it. */
export interface SecurityContext {
  readonly session: VaultSession;
  /** Every change of the open vault runs here, one after another. */
  readonly appWrites: WriteCoordinator;
  /** The one replacement that waits for its owner's confirmation. A lock cancels it. */
  readonly replacement: { current?: RecoveryReplacement | undefined };
  /** The vault as it is now; nothing while it is locked. */
  unlockedVault(): OpenVault | undefined;
  /** Ends the unlock at once. Settles when `appWrites` is idle and the database closed: no task may wait for it. */
  lock(): Promise<void>;
  /** Makes the header that was just stored the one to unlock with, also when the vault was locked meanwhile. */
  publishHeader(header: VaultHeader): void;
  publishBiometricUnlock(enabled: boolean): void;
  /** Shown where the vault is unlocked. */
  publishMessage(message: string): void;
  /** Shows the launch screen, takes it away, or asks for a new start because storage needs one. */
  publishStartup(phase: 'booting' | 'ready' | 'unavailable'): void;
  /** The device has no vault any more. */
  forgetVault(): void;
  /** Fails with the message for the person when a receipt that is stored only in the cloud cannot be brought here. */
  downloadMissingReceipts(): Promise<void>;
  /** Removes everything that belongs to the vault, the deletion marker last. */
  finishLocalDeletion(): Promise<void>;
}

/** Runs a command of the open vault in its turn, unless the vault has been locked before that. */
export function whileUnlocked<T>(
  { session, appWrites, unlockedVault }: SecurityContext,
  command: (vault: OpenVault, assertCurrent: () => void) => Promise<T>,
): Promise<T> {
  const { assertCurrent } = session.capture();
  return appWrites.enqueue(async () => {
    assertCurrent();
    const vault = unlockedVault();
    if (!vault) throw new Error('Unlock the wallet first.');
    return command(vault, assertCurrent);
  });
}
