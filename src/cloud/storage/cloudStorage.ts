import type { CloudProvider, CloudSettings, GoogleConnection } from '../../ledger/cloudTypes';
import { text } from '../../localization/translate';
import { assertBackupRemovable } from './backupFiles';
import { isRefusedToken } from './cloudErrors';
import { canRenew, reconnectGoogle } from './googleConnection';
import {
  deleteGoogleBackupFile,
  deleteGoogleReceipt,
  deleteGoogleSyncRevision,
  downloadGoogleBackupFile,
  listDriveFiles,
  uploadDriveFile,
} from './googleDrive';
import { ACCOUNT_UNCONFIRMED } from './googleMessages';
import {
  deleteICloudBackup,
  deleteICloudReceipt,
  deleteICloudSyncRevision,
  downloadICloudFile,
  listICloudFiles,
  uploadICloudFile,
} from './icloudFiles';
import type { CloudRequestOptions, CloudStorage, TokenOptions } from './storageTypes';

/** Gives a valid access token for the connection, renewed if need be. */
export type GoogleTokenSource = (expected: GoogleConnection, options: TokenOptions) => Promise<string>;

/** The least time that a token which nobody renews must still have. */
const LEAST_MS = 30_000;

/** The app's folder at the provider that a wallet is connected to. Refuses at once what can't work. */
export function cloudStorage(
  settings: CloudSettings,
  provider: CloudProvider,
  token?: GoogleTokenSource,
): CloudStorage {
  if (provider === 'google') return googleStorage(settings.google, token);
  const account = settings.icloud?.account;
  if (!account) throw new Error(text('Connect iCloud first.'));
  const storage: CloudStorage = {
    provider,
    account,
    list: (prefix, options) => listICloudFiles(account, prefix, options),
    upload: (name, bytes, description, options) => uploadICloudFile(account, name, bytes, description, options),
    download: (file, options) => downloadICloudFile(account, file, options),
    removeBackup: async (file, options) => {
      await assertBackupRemovable(storage, file, options);
      await deleteICloudBackup(account, file, options);
    },
    removeSyncRevision: (file, options) => deleteICloudSyncRevision(account, file, options),
    removeReceipt: (file, options) => deleteICloudReceipt(account, file, options),
  };
  return storage;
}

export function googleStorage(connection?: GoogleConnection, tokenSource?: GoogleTokenSource): CloudStorage {
  if (!connection) throw new Error(text('Connect Google first.'));
  if (connection.subject === 'google-user') throw new Error(ACCOUNT_UNCONFIRMED);
  const { authorization, expiresAt = Number.POSITIVE_INFINITY } = connection;
  const isEnding = expiresAt <= Date.now() + LEAST_MS;
  if (tokenSource ? isEnding && !canRenew(connection) : isEnding || authorization === 'android') {
    throw reconnectGoogle();
  }
  const ask = async <Answer>(options: CloudRequestOptions, request: (token: string) => Promise<Answer>) => {
    if (!tokenSource) return request(connection.accessToken);
    const token = await tokenSource(connection, options);
    try {
      return await request(token);
    } catch (error) {
      // Google can end a token early, and to a clock that is late one seems good after its end.
      if (!isRefusedToken(error)) throw error;
      const renewed = await tokenSource(connection, { ...options, refusedToken: token });
      if (renewed === token) throw error;
      return request(renewed);
    }
  };
  const storage: CloudStorage = {
    provider: 'google',
    account: connection.subject,
    list: (prefix, options) => ask(options, (token) => listDriveFiles(token, prefix, options)),
    upload: (name, bytes, description, options) =>
      ask(options, (token) => uploadDriveFile(token, name, bytes, description, options)),
    download: (file, options) => ask(options, (token) => downloadGoogleBackupFile(token, file, options)),
    removeBackup: async (file, options) => {
      await assertBackupRemovable(storage, file, options);
      await ask(options, (token) => deleteGoogleBackupFile(token, file, options));
    },
    removeSyncRevision: (file, options) => ask(options, (token) => deleteGoogleSyncRevision(token, file, options)),
    removeReceipt: (file, options) => ask(options, (token) => deleteGoogleReceipt(token, file, options)),
  };
  return storage;
}
