import { startAutomaticBackups } from '../../cloud/backups/automaticBackups';
import { automaticBackupsEnabled } from '../../cloud/backups/automaticBackupsDue';
import { isAutomaticBackupDue } from '../../cloud/backups/isAutomaticBackupDue';
import { supportsICloud } from '../../cloud/storage/icloudFiles';
import { type CloudSyncState, NOT_SYNCED, SyncSchedule, syncWaitsFor } from '../../cloud/sync/SyncSchedule';
import { vaultSyncStore } from '../../cloud/sync/syncState';
import { type SyncVault, VaultSync } from '../../cloud/sync/VaultSync';
import { text } from '../../localization/translate';
import { activeCloud, openCloudStorage } from '../commands/cloudAccess';
import { backUpByItself, cloudBackupContext } from '../commands/cloudBackups';
import { saveSynced } from '../commits';
import { type Root, unlockedVault } from '../root';
import { cloudOf } from '../rootCloud';

/** Backs the open vault up and synchronises it by itself, as its owner has chosen. */
export function followCloud(root: Root): () => void {
  const stop = [
    whileSame(root, accountsBackedUpTo, () => startBackups(root)),
    whileSame(root, accountSyncedWith, () => startSync(root)),
    whileSame(root, openVaultId, () => () => cloudOf(root).syncState.set(NOT_SYNCED)), // also of a sync that never began
    tellSyncTroubles(root),
  ];
  return () => {
    for (const stopOne of stop) stopOne();
  };
}

/** Starts something anew whenever what it depends on changes. Without that it does not run. */
function whileSame(root: Root, dependsOn: (root: Root) => string | undefined, start: () => () => void): () => void {
  let current: string | undefined;
  let stop = () => {};
  const look = () => {
    const next = dependsOn(root);
    if (next === current) return;
    current = next;
    stop();
    stop = next === undefined ? () => {} : start();
  };
  look();
  const stopFollowing = [root.state.subscribe(look), root.backupState.subscribe(look)];
  return () => {
    for (const stopOne of stopFollowing) stopOne();
    stop();
  };
}

const openVaultId = (root: Root) => unlockedVault(root)?.header.vaultId;

function accountsBackedUpTo(root: Root): string | undefined {
  if (!root.backupState.get().basis) return undefined; // a large vault is told late, and until then nothing is due
  const { google, icloud, ...cloud } = activeCloud(root);
  // Whoever signs in anew may do so for a backup that was refused.
  const accounts = [google && `${google.subject} ${google.connectedAt}`, icloud?.account].filter(Boolean);
  return accounts.length > 0 && automaticBackupsEnabled(cloud) ? [openVaultId(root), ...accounts].join() : undefined;
}

function accountSyncedWith(root: Root): string | undefined {
  const { sync } = activeCloud(root);
  return sync && `${sync.provider} ${sync.account}`;
}

function startBackups(root: Root): () => void {
  const { flight, automaticBackups } = cloudOf(root);
  return startAutomaticBackups({
    flight,
    state: automaticBackups,
    isDue: (provider, signal) => {
      const { basis } = root.backupState.get();
      return isAutomaticBackupDue(cloudBackupContext(root), provider, { basis, supportsICloud }, signal);
    },
    run: (provider, signal) => backUpByItself(root, provider, signal),
  });
}

function startSync(root: Root): () => void {
  const cloud = cloudOf(root);
  const { signal } = root.session.capture();
  const vault = new VaultSync(syncedVault(root));
  const schedule = new SyncSchedule({
    state: cloud.syncState,
    isAutomatic: () => activeCloud(root).sync?.automatic === true,
    changeToken: () => root.backupState.get().basis,
    execute: (answer) => vault.execute(answer, signal),
  });
  cloud.sync = schedule;
  const stopChanges = [root.backupState.subscribe(schedule.look), root.state.subscribe(schedule.look)];
  return () => {
    for (const stopOne of stopChanges) stopOne();
    schedule.end();
    cloud.sync = undefined;
  };
}

/** The vault of this unlock, as synchronisation reads and changes it. */
function syncedVault(root: Root): SyncVault {
  const { assertCurrent } = root.session.capture();
  return {
    inTurn: (task) =>
      root.appWrites.enqueue(async () => {
        assertCurrent();
        const vault = unlockedVault(root);
        if (!vault) throw new Error('Unlock the wallet first.');
        return task(vault);
      }),
    save: (snapshot) => saveSynced(root, snapshot, assertCurrent),
    storage: (cloud, sync) => openCloudStorage(root, cloud, sync.provider),
    store: ({ dataKey, header }) => vaultSyncStore(dataKey, header),
  };
}

const REVIEW = text('Cloud sync needs your review. Open Backup & sync in Settings to choose which changes to keep.');
const PAUSED = text('Cloud sync paused. Open Backup & sync in Settings to reconnect or try again.');

/** The notice of the shell tells what synchronisation waits for, until that is over. */
function tellSyncTroubles(root: Root): () => void {
  let told = '';
  return cloudOf(root).syncState.follow(syncTrouble, (trouble = '') => {
    if (trouble) root.state.set({ notice: trouble });
    else if (root.state.get().notice === told) root.state.set({ notice: '' });
    told = trouble;
  });
}

/** What the shell says of it, as English source text. */
export function syncTrouble(state: CloudSyncState): string | undefined {
  switch (syncWaitsFor(state)) {
    case 'review':
      return REVIEW;
    case 'paused':
      return state.full ? state.error : PAUSED;
    case undefined:
      return undefined;
  }
}
