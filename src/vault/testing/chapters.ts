import { testEntry, testWallet } from '../../ledger/testing/records';
import { testSnapshot } from '../../ledger/testing/TestVault';
import type { VaultSnapshot } from '../../ledger/types';
import { testKeys } from './repositoryTests';
import { vaultContents, WHOLE_EXPENSE } from './vaultContents';

/** The modules that hold the vault, as one started app has them. */
export async function startApp() {
  const [repository, items, marker] = await Promise.all([
    import('../repository'),
    import('../deviceItems'),
    import('../replacementMarker'),
  ]);
  return { ...repository.vaultRepository, ...items, ...marker };
}

export type App = Awaited<ReturnType<typeof startApp>>;

const first = testKeys(1);
const second = testKeys(2);
const keysOf = new Map([first, second].map((keys) => [keys.header.vaultId, keys]));

const lunch = testEntry({ ...WHOLE_EXPENSE, title: 'Lunch' });
const created = testSnapshot(testWallet({}, { transactions: [lunch] }));
const dinner = testEntry({ ...WHOLE_EXPENSE, id: 'entry-b', title: 'Dinner' });
const saved = testSnapshot(testWallet({}, { transactions: [dinner, lunch] }));
const restored = testSnapshot(
  testWallet({ walletId: 'wallet-b' }, { transactions: [{ ...lunch, title: 'Elsewhere' }] }),
);

async function replaceVault(app: App): Promise<void> {
  await app.markReplacement(first.header, second.header);
  await app.replace(second.dataKey, second.header, restored);
  // Leaves a log beside the new database, which must never be taken for the old one's.
  await app.save(second.dataKey, second.header, { ...restored, savedAt: new Date().toISOString() });
  await app.replaceVaultHeader(second.header);
  await app.savePendingVaultReplacement(undefined);
  await app.finalizeReplacement();
}

interface Chapter {
  readonly name: string;
  readonly run: (app: App) => Promise<void>;
  /** What a start of the app may find when it was stopped anywhere in this chapter. The last one is the aim. */
  readonly outcomes: readonly (VaultSnapshot | undefined)[];
}

/** The life of a vault on a device. Each chapter begins on what the one before left when the app was killed. */
export const CHAPTERS: readonly Chapter[] = [
  {
    name: 'creating a vault',
    async run(app) {
      await app.replace(first.dataKey, first.header, created);
      await app.finalizeReplacement();
      await app.saveVaultHeader(first.header);
    },
    outcomes: [undefined, created],
  },
  {
    name: 'saving an entry',
    async run(app) {
      await app.load(first.dataKey, first.header);
      await app.save(first.dataKey, first.header, saved);
    },
    outcomes: [created, saved],
  },
  {
    name: 'replacing the vault from the gate, and taking it back',
    async run(app) {
      await app.markReplacement(first.header, second.header);
      await app.replace(second.dataKey, second.header, restored);
      await app.rollbackReplacement();
      await app.replaceVaultHeader(first.header);
      await app.savePendingVaultReplacement(undefined);
    },
    outcomes: [saved],
  },
  {
    name: 'replacing the vault while it is open',
    async run(app) {
      await app.load(first.dataKey, first.header);
      await replaceVault(app);
    },
    outcomes: [saved, restored],
  },
  { name: 'deleting the vault', run: deleteVault, outcomes: [restored, undefined] },
];

async function deleteVault(app: App): Promise<void> {
  await app.savePendingVaultDeletion(true);
  await app.delete();
  await app.replaceVaultHeader(undefined);
  await app.savePendingVaultReplacement(undefined);
  await app.savePendingVaultDeletion(false);
}

/** Starts on what is stored, finishes what was left half done, and opens the vault with the key of its header. */
export async function contentsAfterStart(app: App): Promise<string | undefined> {
  if (await app.loadPendingVaultDeletion()) await deleteVault(app);
  const marker = await app.loadPendingVaultReplacement();
  if (marker) {
    await app.rollbackReplacement();
    await app.replaceVaultHeader(marker.oldHeader);
    await app.savePendingVaultReplacement(undefined);
  }
  await app.finalizeReplacement();
  const header = await app.loadVaultHeader();
  if (!header || !(await app.exists())) return undefined;
  const keys = keysOf.get(header.vaultId);
  const snapshot = keys && (await app.load(keys.dataKey, keys.header));
  return snapshot ? vaultContents(snapshot) : 'a vault without contents';
}

export const contentsOf = (snapshot: VaultSnapshot | undefined) => snapshot && vaultContents(snapshot);
