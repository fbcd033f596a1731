import { expect, test, vi } from 'vitest';
import { holdsSecret } from '../../e2e/storedData.ts';
import { testDevice } from '../platform/testing/device';
import { bytesOf, type DiskImage, onCopyOfDisk } from '../platform/testing/diskImages';
import type { UnlockedVault } from './rootState';

/** A started app with modules of its own, as in a new process. */
async function startApp() {
  vi.resetModules();
  const [fixtures, items, locking, root, biometrics, deletion, key, passphrase, phrase, unlocking, ...backups] =
    await Promise.all([
      import('./testing/testRoot'),
      import('../vault/deviceItems'),
      import('./gate/locking'),
      import('./root'),
      import('./commands/biometricUnlock'),
      import('./commands/deleteWallet'),
      import('./commands/encryptionKey'),
      import('./commands/passphrase'),
      import('./commands/recoveryPhrase'),
      import('./gate/unlocking'),
      import('./gate/importBackup'),
      import('./commands/imports'),
      import('../backup/readBackup'),
      import('../backup/writeBackup'),
      import('../vault/keys'),
    ]);
  const app = {
    ...fixtures,
    ...items,
    ...locking,
    ...root,
    ...biometrics,
    ...deletion,
    ...key,
    ...passphrase,
    ...phrase,
    ...unlocking,
    ...backups[0],
    ...backups[1],
    ...backups[2],
    ...backups[3],
    ...backups[4],
  };
  return { ...app, root: await app.startedRoot() };
}
type App = Awaited<ReturnType<typeof startApp>>;

/** What opens a vault, and what is then in it. */
interface Vault {
  readonly passphrase: string;
  readonly words: string;
  readonly entries: readonly string[];
}

interface Chapter {
  readonly name: string;
  /** Begins behind the gate, with the vault open if there is one. Gives the vault that it should come to. */
  readonly change: (app: App, vault: Vault) => Promise<Vault | undefined>;
}

const LUNCH = { name: 'Harbour lunch', amount: 1234567.89, amountText: '1234567.89' };
const askedWords = (phrase: string) => [2, 6, 10].map((index) => phrase.split(' ')[index] ?? '');

const CHAPTERS: readonly Chapter[] = [
  {
    name: 'creating a vault',
    async change(app) {
      const { words } = await app.openedVault();
      return { passphrase: app.PASSPHRASE, words, entries: [] };
    },
  },
  {
    name: 'recording an expense',
    async change(app, vault) {
      await app.saveLunch(app.root, LUNCH);
      return { ...vault, entries: [LUNCH.name] };
    },
  },
  {
    name: 'changing the passphrase',
    async change(app, vault) {
      const passphrase = 'eleven brass lanterns above the pier';
      await app.changePassphrase(app.root, vault.passphrase, passphrase);
      return { ...vault, passphrase };
    },
  },
  {
    name: 'replacing the recovery phrase',
    async change(app, vault) {
      const { phrase, confirm } = await app.rotateRecovery(app.root, vault.passphrase);
      await confirm(askedWords(phrase));
      return { ...vault, words: phrase };
    },
  },
  {
    name: 'turning on biometric unlock',
    async change(app, vault) {
      await app.setBiometricEnabled(app.root, true);
      return vault;
    },
  },
  {
    name: 'changing the encryption key',
    async change(app, vault) {
      const passphrase = 'nineteen copper kettles under snow';
      const { phrase, confirm } = await app.rekeyVault(app.root, vault.passphrase, passphrase);
      await confirm(askedWords(phrase));
      return { ...vault, passphrase, words: phrase };
    },
  },
  {
    name: 'restoring a backup in the place of the vault',
    async change(app) {
      const { profile, wallet } = app.unlockedVault(app.root) as UnlockedVault;
      const passphrase = 'two otters under the old weir';
      const { header, dataKey, recoveryPhrase } = await app.createVaultKeys(passphrase, []);
      const snapshot = { profile, wallet: { ...wallet, transactions: [] }, savedAt: new Date().toISOString() };
      const file = await app.createBackupFile(header, dataKey, snapshot);
      await app.lock(app.root);
      const result = await app.importBackup(app.root, app.readBackupFile(file), passphrase, false);
      if (result.status === 'ready') result.present();
      await app.confirmImport(app.root);
      return { passphrase, words: recoveryPhrase, entries: [] };
    },
  },
  {
    name: 'deleting everything',
    async change(app, vault) {
      await app.deleteWallet(app.root, vault.passphrase);
      return undefined;
    },
  },
];

/** Which of these vaults the next start finds: each of its secrets opens it, and it is whole. */
async function vaultAfterStart(candidates: readonly (Vault | undefined)[]): Promise<Vault | string | undefined> {
  const app = await startApp();
  const { root } = app;
  if (root.state.get().vault.mode === 'missing') return undefined;
  const entriesAfter = async (unlocking: Promise<void>) => {
    await unlocking;
    const vault = app.unlockedVault(root);
    if (vault) dataKeys.add(Buffer.from(vault.dataKey).toString('hex'));
    await app.lock(root);
    return vault?.wallet.transactions.map(({ title }) => title).join();
  };
  for (const vault of candidates) {
    const entries = vault?.entries.join();
    if (!vault || (await entriesAfter(app.unlock(root, vault.words, true))) !== entries) continue;
    if ((await entriesAfter(app.unlock(root, vault.passphrase, false))) !== entries) continue;
    if (!(await app.isBiometricUnlockEnabled())) return vault;
    return (await entriesAfter(app.unlockBiometric(root))) === entries ? vault : 'a finger that opens nothing';
  }
  return 'a vault that nothing opens';
}

/** The disk after each change of its whole life, and what was on it. */
const life: DiskImage[] = [];
const vaults: Vault[] = [];
const dataKeys = new Set<string>();

test.each(CHAPTERS)('$name can be stopped anywhere', { timeout: 120_000 }, async ({ change }) => {
  const before = vaults.at(-1);
  const { result: after, changes } = await onCopyOfDisk(life.at(-1)?.folder ?? testDevice.folder, async () => {
    const app = await startApp();
    if (before) await app.unlock(app.root, before.passphrase, false);
    return change(app, before as Vault);
  });
  const starts = new Map<string, ReturnType<typeof vaultAfterStart>>();
  const foundOn = ({ folder, digest }: DiskImage) => {
    const start = starts.get(digest) ?? onCopyOfDisk(folder, () => vaultAfterStart([before, after])).then(resultOf);
    starts.set(digest, start);
    return start;
  };
  for (const image of changes) {
    const found = await foundOn(image);
    expect([before, after], `after "${image.step}"`).toContain(found);
    const start = await onCopyOfDisk(image.folder, startApp);
    for (const second of start.changes) {
      expect(await foundOn(second), `after "${image.step}" and then "${second.step}"`).toBe(found);
    }
  }
  expect(await foundOn(changes.at(-1) as DiskImage)).toBe(after);
  life.push(...changes);
  if (after) vaults.push(after);
});

const resultOf = <T>({ result }: { readonly result: T }) => result;

test('nothing that was ever stored is readable', () => {
  const secrets = vaults.flatMap(({ passphrase, words }) => [passphrase, words]);
  const hidden = [...secrets, ...dataKeys, 'Everyday', LUNCH.name, LUNCH.amountText, '123456789'];
  expect(dataKeys.size).toBe(3);
  for (const image of life) {
    const data = bytesOf(image);
    const readable = hidden.filter((secret) => holdsSecret(data, secret));
    const bareKeys = [...dataKeys].filter((key) => data.includes(Buffer.from(key, 'hex')));
    expect([...readable, ...bareKeys], `after "${image.step}"`).toEqual([]);
  }
});
