/** Connects the vault to the person's own cloud storage, and parts it from there. */

import { forgetSignIn } from '../../cloud/storage/forgetSignIn';
import { sameGoogleAuthorization } from '../../cloud/storage/googleConnection';
import { ACCOUNT_CHANGED } from '../../cloud/storage/googleMessages';
import { disconnectGoogleWebAuthorization } from '../../cloud/storage/googleWebAuthorization';
import { connectICloud } from '../../cloud/storage/icloudFiles';
import type { CloudProvider, CloudSettings, GoogleConnection, SyncSettings } from '../../ledger/cloudTypes';
import { omit } from '../../ledger/fields';
import { text } from '../../localization/translate';
import type { Root } from '../root';
import { cloudOf } from '../rootCloud';
import { activeCloud, openCloudStorage, updateAllCloud } from './cloudAccess';
import { downloadMissingReceipts } from './cloudReceipts';

export async function connectGoogle(root: Root, connection: GoogleConnection): Promise<void> {
  const { isCurrent } = root.session.capture();
  const previous = activeCloud(root);
  const { google: old, sync } = previous;
  try {
    const leavesAccount = sync?.provider === 'google' && sync.account !== connection.subject;
    if (leavesAccount) await downloadMissingReceipts(root);
    await updateAllCloud(root, (cloud) => ({
      ...withoutSyncOfOthers(cloud, 'google', connection.subject),
      google: withRefreshToken(connection, cloud.google),
    }));
  } catch (error) {
    if (isCurrent()) forgetSignIn(connection); // a lock can come when it has just been stored
    throw error;
  }
  if (old && old.authorizationId !== connection.authorizationId) forgetSignIn(old);
  const { syncState, automaticBackups } = cloudOf(root);
  syncState.set({ error: '', full: false }); // what rested until somebody connects goes on
  automaticBackups.set({ error: '' });
  root.fileBackup.forgetOutcome();
}

export async function connectAppleCloud(root: Root): Promise<void> {
  const { assertCurrent } = root.session.capture();
  const account = await connectICloud();
  assertCurrent();
  const icloud = { account, connectedAt: new Date().toISOString() };
  await updateAllCloud(root, (cloud) => ({ ...withoutSyncOfOthers(cloud, 'icloud', account), icloud }));
}

export async function disconnectCloud(root: Root, provider: CloudProvider): Promise<void> {
  const { assertCurrent } = root.session.capture();
  const { google, sync } = activeCloud(root);
  if (sync?.provider === provider) await downloadMissingReceipts(root);
  assertCurrent();
  if (provider === 'google' && google?.authorizationId) await disconnectGoogleWebAuthorization(google.authorizationId);
  await updateAllCloud(root, (cloud) => {
    if (provider === 'google' && google && cloud.google && !sameGoogleAuthorization(cloud.google, google)) {
      throw new Error(ACCOUNT_CHANGED);
    }
    return omit(cloud, cloud.sync?.provider === provider ? [provider, 'sync'] : [provider]);
  });
}

/** Without a count, the standard schedule holds. */
export async function setBackupRetention(root: Root, provider: CloudProvider, count?: number): Promise<void> {
  if (count !== undefined && !(Number.isInteger(count) && count >= 1 && count <= 100)) {
    throw new Error(text('Keep between 1 and 100 backup versions.'));
  }
  await updateAllCloud(root, ({ retention = {}, ...cloud }) => ({
    ...cloud,
    retention: { ...omit(retention, [provider]), ...(count !== undefined && { [provider]: count }) },
  }));
}

export function setAutomaticBackups(root: Root, automaticBackups: boolean): Promise<void> {
  return updateAllCloud(root, (cloud) => ({ ...cloud, automaticBackups }));
}

/** Turns synchronisation on with a provider, or off. */
export async function configureSync(
  root: Root,
  provider: CloudProvider | undefined,
  automatic: boolean,
): Promise<void> {
  const { sync, ...connections } = activeCloud(root);
  const account = provider && openCloudStorage(root, connections, provider).account;
  if (sync && !isSyncWith(sync, provider, account)) await downloadMissingReceipts(root);
  await updateAllCloud(root, ({ sync: previous, ...cloud }) => {
    if (!provider || !account) return cloud;
    const kept = previous && isSyncWith(previous, provider, account) ? previous : {};
    return { ...cloud, sync: { ...kept, provider, account, automatic } };
  });
}

const isSyncWith = (sync: SyncSettings, provider: CloudProvider | undefined, account: string | undefined) =>
  sync.provider === provider && sync.account === account;

function withoutSyncOfOthers(cloud: CloudSettings, provider: CloudProvider, account: string): CloudSettings {
  const { sync } = cloud;
  return sync?.provider === provider && sync.account !== account ? omit(cloud, ['sync']) : cloud;
}

/** Google gives a lasting token only with the first of several sign-ins. Phones keep theirs to themselves. */
function withRefreshToken(connection: GoogleConnection, previous: GoogleConnection | undefined): GoogleConnection {
  const { refreshToken: own, ...rest } = connection;
  if (connection.authorization === 'android') return rest;
  const isSameGrant = previous?.subject === connection.subject && previous.oauthClientId === connection.oauthClientId;
  const refreshToken = own ?? (isSameGrant ? previous.refreshToken : undefined);
  return { ...rest, ...(refreshToken !== undefined && { refreshToken }) };
}
