/*
 * Keeps the vault in the browser's database. Storage is reached through `access`, which queues the
 * task and asserts the tab's lease. The snapshot checks are imported on demand, so `load`, `save`
 * and `replace` each await them. `vaultAccess` and `ownJournal` carry state between calls: the
 * first lets a save through, the second decides whether a rollback may act.
 */
import { openBrowserDatabase, requestPersistentStorage } from '../platform/browserDatabase';
import { loadFile } from '../platform/missingFile';
import { readEntriesAhead } from './browser/sealedEntries';
import { webVaultLease } from './browser/tabLease';
import {
  deleteWebSnapshot,
  dropWebJournal,
  forgetStoredRecords,
  hasWebSnapshot,
  readWebSnapshot,
  rollbackWebSnapshot,
  writeWebSnapshot,
} from './browser/webStore';
import type { VaultRepository } from './repositoryContract';
import { vaultAccess } from './vaultAccess';
import { vaultWrites } from './writeQueue';

/** The checks bring the whole ledger with them, for which the gate does not wait. */
const loadChecks = () => loadFile(() => import('./snapshotChecks'));

/** False until a replacement has put the old vault aside: a journal found then is not its own. */
let ownJournal = true;

export const vaultRepository: VaultRepository = {
  prepare: loadChecks,
  readAhead: () => access(readEntriesAhead),
  load: (dataKey, header) =>
    access(async () => {
      // Closed first, so a load that finds nothing or fails in the checks leaves the vault closed.
      closeVault();
      const snapshot = await readWebSnapshot(await openBrowserDatabase(), dataKey, header);
      if (!snapshot) return undefined;
      const { checkSnapshotTotals } = await loadChecks();
      const checked = checkSnapshotTotals(snapshot);
      vaultAccess.open();
      requestPersistentStorage();
      return checked;
    }),
  async save(dataKey, header, snapshot) {
    // Loaded outside the queue, so other accesses don't wait for the import.
    const { snapshotForStore } = await loadChecks();
    const canonical = snapshotForStore(snapshot);
    await access(async () => {
      // Asserted when the save's turn comes: a close queued before it has run by then, and nothing
      // is written.
      vaultAccess.assert();
      await writeWebSnapshot(openBrowserDatabase(), dataKey, header, canonical); // sealed while the database opens
    });
  },
  async replace(dataKey, header, snapshot) {
    // Cleared before the first step that can fail. If the checks reject the snapshot, a rollback
    // finds false and leaves alone a journal that an earlier replacement left.
    ownJournal = false;
    const { checkSnapshotTotals, snapshotForStore } = await loadChecks();
    const canonical = snapshotForStore(snapshot);
    checkSnapshotTotals(canonical);
    await access(async () => {
      await writeWebSnapshot(await openBrowserDatabase(), dataKey, header, canonical, true);
      ownJournal = true;
      vaultAccess.open();
      requestPersistentStorage();
    });
  },
  finalizeReplacement: () => access(async () => dropWebJournal(await openBrowserDatabase())),
  rollbackReplacement: () =>
    access(async () => {
      if (ownJournal) await rollbackWebSnapshot(await openBrowserDatabase());
    }),
  // Goes past `access`, so a page that no longer holds the lease can still close.
  close: () => vaultWrites.enqueue(async () => closeVault()),
  delete: () =>
    access(async () => {
      closeVault();
      await deleteWebSnapshot(await openBrowserDatabase());
    }),
  exists: () => access(async () => hasWebSnapshot(await openBrowserDatabase())),
};

function closeVault(): void {
  vaultAccess.close();
  forgetStoredRecords();
}

/** One access after another, and only by the page that holds the vault. */
function access<T>(task: () => Promise<T>): Promise<T> {
  // The lease is asserted inside the task, since it may be lost while the task waits.
  return vaultWrites.enqueue(async () => {
    webVaultLease.assertHeld();
    return task();
  });
}
