/** The cloud settings of the open vault, and what they give access to. */

import { authorizeAndroidGoogle } from '../../cloud/storage/androidGoogle';
import { cloudStorage, type GoogleTokenSource } from '../../cloud/storage/cloudStorage';
import type { GoogleTokenContext } from '../../cloud/storage/GoogleAuthorization';
import { googleClientId } from '../../cloud/storage/googleClientId';
import { sameGoogleAuthorization } from '../../cloud/storage/googleConnection';
import { ACCOUNT_CHANGED } from '../../cloud/storage/googleMessages';
import { renewGoogleWebAuthorization } from '../../cloud/storage/googleWebAuthorization';
import type { CloudStorage } from '../../cloud/storage/storageTypes';
import type { CloudProvider, CloudSettings, GoogleConnection } from '../../ledger/cloudTypes';
import type { Wallet } from '../../ledger/types';
import { changeOfWallets } from '../../ledger/wallets';
import { operatingSystem } from '../../platform/operatingSystem';
import { commitWalletState } from '../commits';
import { type Root, unlockedVault } from '../root';
import { cloudOf } from '../rootCloud';

export const activeCloud = (root: Root): CloudSettings => unlockedVault(root)?.wallet.settings.cloud ?? {};

/** Gives tokens for the connected account, and stores what Google renews. */
export function googleTokenSource(root: Root): GoogleTokenSource {
  const context: GoogleTokenContext = {
    session: root.session,
    read: () => activeCloud(root).google,
    clientId: googleClientId(operatingSystem),
    renewServer: renewGoogleWebAuthorization,
    renewAndroid: (connection, options) => authorizeAndroidGoogle(false, connection, options),
    save: (old, renewed, assertCurrent) => storeRenewed(root, old, renewed, assertCurrent),
  };
  return (expected, options) => cloudOf(root).authorization.token(expected, context, options);
}

export function openCloudStorage(root: Root, cloud: CloudSettings, provider: CloudProvider): CloudStorage {
  return cloudStorage(cloud, provider, googleTokenSource(root));
}

type CloudChange = (cloud: CloudSettings) => CloudSettings;

/** They are those of the whole vault on this device: every change is made in all of its wallets at once. */
export async function updateAllCloud(root: Root, change: CloudChange): Promise<void> {
  await commitWalletState(root, (target, wallets) => withCloud(target, wallets, change));
}

function withCloud(target: Wallet, wallets: readonly Wallet[], change: CloudChange) {
  const changed = wallets.map((wallet) => {
    const cloud = change(wallet.settings.cloud);
    return cloud === wallet.settings.cloud ? wallet : { ...wallet, settings: { ...wallet.settings, cloud } };
  });
  return changeOfWallets(target, changed);
}

async function storeRenewed(
  root: Root,
  old: GoogleConnection,
  renewed: GoogleConnection,
  assertCurrent: () => void,
): Promise<void> {
  const isOld = (google: GoogleConnection | undefined) =>
    sameGoogleAuthorization(google, old) &&
    google?.refreshToken === old.refreshToken &&
    google?.accessToken === old.accessToken;
  await commitWalletState(root, (target, wallets) => {
    assertCurrent();
    if (!isOld(target.settings.cloud.google)) throw new Error(ACCOUNT_CHANGED);
    return withCloud(target, wallets, (cloud) => (isOld(cloud.google) ? { ...cloud, google: renewed } : cloud));
  });
}
