import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { WalletReportingRangeError } from '../../ledger/balances';
import { MissingFileError } from '../../platform/missingFile';
import { secureItems } from '../../platform/secureItems';
import { DamagedVaultError } from '../../vault/DamagedVaultError';
import { replaceVaultHeader } from '../../vault/deviceItems';
import type { VaultHeader } from '../../vault/keys';
import { vaultRepository } from '../../vault/repository';
import { enableSetupBiometrics } from '../commands/biometricUnlock';
import { changePassphrase } from '../commands/passphrase';
import { rotateRecovery } from '../commands/recoveryPhrase';
import { type Root, unlockedVault } from '../root';
import { openedVault, PASSPHRASE, startedRoot } from '../testing/testRoot';
import { lock } from './locking';
import { unlock, unlockBiometric } from './unlocking';

let words = '';
let header: VaultHeader;
beforeAll(async () => {
  const vault = await openedVault();
  await enableSetupBiometrics(vault.root);
  words = vault.words;
  header = unlockedVault(vault.root)?.header as VaultHeader;
  await lock(vault.root);
});
afterEach(() => vi.restoreAllMocks());

const byPassphrase = (root: Root) => unlock(root, PASSPHRASE, false);
const byPhrase = (root: Root) => unlock(root, words, true);
const WAYS = [byPassphrase, byPhrase, unlockBiometric];

const WRONG = 'Could not unlock. Check the passphrase or recovery phrase.';
const DAMAGED = 'The vault on this device is damaged: some of its records are missing.';

test.each([
  ['another passphrase', (root: Root) => unlock(root, `${PASSPHRASE}.`, false)],
  ['an endless passphrase', (root: Root) => unlock(root, 'x'.repeat(2000), false)],
  ['the words in another order', (root: Root) => unlock(root, words.split(' ').reverse().join(' '), true)],
  ['eleven words', (root: Root) => unlock(root, words.slice(0, words.lastIndexOf(' ')), true)],
])('%s opens nothing and is called wrong', async (_, open) => {
  const root = await startedRoot();
  await open(root);
  expect(root.state.get()).toMatchObject({ vault: { mode: 'locked' }, busy: false, error: WRONG });
});

test('a browser without the memory for passphrases calls none of them wrong', async () => {
  const root = await startedRoot();
  vi.spyOn(WebAssembly, 'instantiate').mockRejectedValue(new RangeError('could not allocate memory'));
  await byPassphrase(root);
  expect(root.state.get().error).toMatch(/^This browser cannot open the vault with a passphrase/);
  await byPhrase(root);
  expect(root.state.get()).toMatchObject({ vault: { mode: 'unlocked' }, error: '' });
  await expect(changePassphrase(root, PASSPHRASE, words)).rejects.toThrow('This browser cannot open');
  await lock(root);
});

/** What keeps the right secret from opening the vault, and how each way in explains it. */
test.each<[cause: string, failure: Error | undefined, sentence: string, byFinger?: string]>([
  [
    'storage that does not answer',
    new Error('the disk is busy'),
    'Your credentials were accepted, but Quonda could not open or update the wallet.',
    'Quonda could not open or update the wallet after biometric authentication.',
  ],
  ['missing records', new DamagedVaultError('incomplete'), DAMAGED],
  ['a vanished database', undefined, DAMAGED],
  ['amounts out of range', new WalletReportingRangeError(), 'This wallet’s totals exceed the supported amount range.'],
  ['a missing file of the app', new MissingFileError('404'), 'Quonda could not load all of its files.'],
])(
  '%s is no wrong secret, and closes no way into the vault',
  async (_cause, failure, sentence, byFinger = sentence) => {
    const root = await startedRoot();
    for (const open of WAYS) {
      const load = vi.spyOn(vaultRepository, 'load');
      if (failure) load.mockRejectedValueOnce(failure);
      else load.mockResolvedValueOnce(undefined);
      await open(root);
      expect(root.state.get()).toMatchObject({ vault: { mode: 'locked' }, busy: false });
      expect(root.state.get().error).toContain(open === unlockBiometric ? byFinger : sentence);
    }
    for (const open of WAYS) {
      await open(root);
      expect(root.state.get()).toMatchObject({ vault: { mode: 'unlocked' }, error: '' });
      await lock(root);
    }
  },
);

test('a damaged header is not taken for a wrong passphrase', async () => {
  await replaceVaultHeader({ ...header, passwordSalt: 'zz' });
  const root = await startedRoot();
  await byPassphrase(root);
  expect(root.state.get().error).toContain('Quonda cannot check what you typed');
  await replaceVaultHeader(header);
});

test('after a close that failed nothing is opened until the app restarts', async () => {
  const root = await startedRoot();
  await byPassphrase(root);
  vi.spyOn(vaultRepository, 'close').mockRejectedValueOnce(new Error('the disk is busy'));
  await lock(root);
  expect(root.state.get().error).toContain('The wallet is hidden, but storage could not close cleanly.');
  for (const open of WAYS) {
    await open(root);
    expect(root.state.get()).toMatchObject({ vault: { mode: 'locked' }, error: 'Restart Quonda before unlocking.' });
  }
});

test('choices of language and appearance that cannot be read keep nobody out', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const { get } = secureItems;
  vi.spyOn(secureItems, 'get').mockImplementation(async (key, options) => {
    if (/language|appearance/.test(key)) throw new Error('unreadable');
    return get(key, options);
  });
  const root = await startedRoot();
  await byPassphrase(root);
  expect(unlockedVault(root)).toBeDefined();
  await lock(root);
});

test('who has left before confirming new words is told that the old ones still count', async () => {
  const { root, words: current } = await openedVault();
  const { cancel } = await rotateRecovery(root, PASSPHRASE);
  await rotateRecovery(root, PASSPHRASE);
  cancel(); // an earlier one
  await lock(root, { automatic: true });
  expect(root.state.get().news).toContain('still work');
  await unlock(root, current, true);
  expect(root.state.get()).toMatchObject({ vault: { mode: 'unlocked' } });
  (await rotateRecovery(root, PASSPHRASE)).cancel();
  await lock(root, { automatic: true });
  expect(root.state.get().news).toBe('');
});

test('who leaves while new words are being stored is not told that the old ones still count', async () => {
  const { root } = await openedVault();
  const { phrase, confirmationIndexes, confirm } = await rotateRecovery(root, PASSPHRASE);
  const store = secureItems.set;
  vi.spyOn(secureItems, 'set').mockImplementationOnce((...item) => {
    void lock(root, { automatic: true });
    return store(...item);
  });
  await confirm(confirmationIndexes.map((index) => phrase.split(' ')[index] as string));
  await root.closingDatabase;
  expect(root.state.get().news).toBe('');
  await unlock(root, phrase, true);
  expect(root.state.get()).toMatchObject({ vault: { mode: 'unlocked' } });
});
