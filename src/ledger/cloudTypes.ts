/**
 * The cloud block of a wallet's settings: the same on every wallet of the vault, and never leaving the device.
 * Times are ISO 8601 texts in UTC.
 */

export interface GoogleConnection {
  readonly provider: 'google';
  readonly subject: string;
  readonly accessToken: string;
  readonly oauthClientId: string;
  /** Milliseconds since the epoch. */
  readonly expiresAt?: number;
  readonly connectedAt: string;
  readonly refreshToken?: string;
  readonly authorization?: 'android' | 'server';
  readonly authorizationId?: string;
}

export interface ICloudConnection {
  readonly account: string;
  readonly connectedAt: string;
}

export type CloudProvider = 'google' | 'icloud';

export interface SyncSettings {
  readonly provider: CloudProvider;
  readonly account: string;
  readonly automatic: boolean;
  readonly checkpoint?: string;
  readonly lastSyncedAt?: string;
}

export interface BackupRetention {
  readonly google?: number;
  readonly icloud?: number;
}

/** The last confirmed backup at one destination. */
export interface ProviderBackupReceipt {
  readonly provider: 'google-drive' | 'icloud-drive' | 'file-confirmed';
  readonly lastBackedUpAt: string;
  readonly basis: string;
  readonly capturedAt: string;
  readonly accountSubject?: string;
  readonly remoteFileId?: string;
  readonly remoteModifiedAt?: string;
}

export interface CloudSettings {
  readonly google?: GoogleConnection;
  readonly icloud?: ICloudConnection;
  readonly sync?: SyncSettings;
  readonly retention?: BackupRetention;
  /** Only false turns automatic backups off. */
  readonly automaticBackups?: boolean;
  readonly googleDrive?: ProviderBackupReceipt;
  readonly icloudBackup?: ProviderBackupReceipt;
  readonly fileBackup?: ProviderBackupReceipt;
  readonly iCloudDrive?: ProviderBackupReceipt;
}
