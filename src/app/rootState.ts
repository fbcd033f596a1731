import type { OpenedBackup } from '../backup/openBackupFile';
import type { UnlockedBackup } from '../backup/readBackup';
import type { UndoRecord } from '../ledger/entries/deletion';
import type { VaultProfile, Wallet } from '../ledger/types';
import { text } from '../localization/translate';
import type { BiometricAvailability } from '../vault/biometrics';
import type { AccessIssue } from '../vault/browser/tabLease';
import type { AppearancePreference } from '../vault/deviceItems';
import type { DeviceSettings } from '../vault/deviceSettings';
import type { DataKey, VaultHeader } from '../vault/keys';

/** A vault that is written but whose header is stored only once its owner has confirmed the recovery phrase. */
export interface PendingCreation {
  readonly header: VaultHeader;
  readonly profile: VaultProfile;
  readonly wallet: Wallet;
  readonly dataKey: DataKey;
  readonly recoveryPhrase: string;
}

export interface UnlockedVault {
  readonly mode: 'unlocked';
  readonly header: VaultHeader;
  readonly profile: VaultProfile;
  readonly dataKey: DataKey;
  /** The active wallet. */
  readonly wallet: Wallet;
  /** Every wallet of the vault, the active one last. */
  readonly wallets: readonly Wallet[];
}

export type Vault =
  | { readonly mode: 'missing'; readonly creation?: PendingCreation }
  | { readonly mode: 'locked'; readonly header: VaultHeader }
  | UnlockedVault;

export type Startup =
  | { readonly phase: 'booting' }
  | { readonly phase: 'unavailable'; readonly issue: AccessIssue | 'no-room' | undefined }
  | { readonly phase: 'ready' };

export interface RootState {
  readonly startup: Startup;
  readonly vault: Vault;
  /** The app language the person chose; absent until one is chosen or adopted. */
  readonly appLanguage: string | undefined;
  readonly appearance: AppearancePreference;
  /** Before the stored appearance is read, nothing is applied or stored. */
  readonly appearanceLoaded: boolean;
  readonly deviceSettings: DeviceSettings | undefined;
  readonly biometric: BiometricAvailability;
  /** Biometric unlock is set up on this device. */
  readonly biometricEnabled: boolean;
  /** The gate may offer biometric unlock. A person who locks the vault by hand wants it to ask for more. */
  readonly biometricOfferAllowed: boolean;
  /** The page that offers to set up biometric unlock comes before the wallet. */
  readonly biometricSetupPending: boolean;
  /** The page that offers to save a first backup comes before the wallet. */
  readonly backupSetupPending: boolean;
  /** A step of the gate runs, or the database closes after a lock. */
  readonly busy: boolean;
  /** What the gate shows, as English source text. */
  readonly error: string;
  /** What the gate tells until the vault opens, where nothing went wrong. */
  readonly news: string;
  /** A failed automatic update of the schedules, shown in the main shell with a retry. */
  readonly saveError: string;
  readonly saveInProgress: boolean;
  /** One warning for the main shell's banner. */
  readonly notice: string;
  /** A backup that is open and waits for its owner to say what becomes of it. */
  readonly preparedImport: UnlockedBackup | undefined;
  /** The app was opened with it. It waits for a page that takes it, also while the vault is locked. */
  readonly openedBackup: OpenedBackup | undefined;
  /** A reminder to save a backup was tapped, perhaps while the vault was locked: its page is to be opened. */
  readonly backupRequested: boolean;
  /** The one entry deletion that can still be undone. */
  readonly lastDeletion: UndoRecord | undefined;
}

export const INITIAL_STATE: RootState = {
  startup: { phase: 'booting' },
  vault: { mode: 'missing' },
  appLanguage: undefined,
  appearance: 'system',
  appearanceLoaded: false,
  deviceSettings: undefined,
  biometric: { available: false, hardware: false, label: text('Biometrics') },
  biometricEnabled: false,
  biometricOfferAllowed: true,
  biometricSetupPending: false,
  backupSetupPending: false,
  busy: false,
  error: '',
  news: '',
  saveError: '',
  saveInProgress: false,
  notice: '',
  preparedImport: undefined,
  openedBackup: undefined,
  backupRequested: false,
  lastDeletion: undefined,
};
