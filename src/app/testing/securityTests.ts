import { beforeEach, describe, expect, test, vi } from 'vitest';
import { publicRateStore } from '../../cloud/rates/referenceRates';
import type { CloudSettings } from '../../ledger/cloudTypes';
import { testWallet } from '../../ledger/testing/records';
import { secureItems } from '../../platform/secureItems';
import { DEFAULT_KDF } from '../../vault/keys';
import { markReplacement } from '../../vault/replacementMarker';
import { vaultRepository } from '../../vault/repository';
import type { RecoveryReplacement } from '../../vault/security/credentialChange';
import { deleteWallet } from '../commands/deleteWallet';
import { rekeyVault } from '../commands/encryptionKey';
import { changePassphrase } from '../commands/passphrase';
import { rotateRecovery } from '../commands/recoveryPhrase';
import { commitWalletState } from '../commits';
import { boot } from '../gate/boot';
import { lock } from '../gate/locking';
import { strengthenPassphrase } from '../gate/strengthenPassphrase';
import { unlock } from '../gate/unlocking';
import { type Root, unlockedVault } from '../root';
import type { UnlockedVault } from '../rootState';
import { openedVault, PASSPHRASE, saveLunch, startedRoot } from './testRoot';

const NEXT = 'eleven brass lanterns above the pier';
const WRONG = 'The current passphrase is incorrect.';

const open = (root: Root): UnlockedVault => unlockedVault(root) ?? expect.fail('the vault is locked');

/** The owner has written the phrase down and types the words asked for. */
const confirm = ({ phrase, confirm }: RecoveryReplacement) => {
  const words = phrase.toUpperCase().split(' ');
  return confirm([words[2], ` ${words[6]} `, words[10]] as string[]);
};

/** Whether a newly started app lets this secret in. */
async function opens(secret: string, useRecovery = false): Promise<boolean> {
  const root = await startedRoot();
  await unlock(root, secret, useRecovery);
  const opened = unlockedVault(root) !== undefined;
  await lock(root);
  return opened;
}

/** What the owner of an open vault can do about its secrets, on the store of this device. */
export function testSecurity(): void {
  beforeEach(async () => {
    await vaultRepository.delete();
  });

  describe('the passphrase', () => {
    test('changes for whoever knows it, and the recovery phrase stays', async () => {
      const { root, words } = await openedVault();
      await expect(changePassphrase(root, 'not it', NEXT)).rejects.toThrow(WRONG);
      await expect(changePassphrase(root, PASSPHRASE, 'Everyday Everyday')).rejects.toThrow(
        'Use several unrelated words',
      );
      await changePassphrase(root, PASSPHRASE, NEXT);
      await saveLunch(root);
      await lock(root);
      expect([await opens(PASSPHRASE), await opens(NEXT), await opens(words, true)]).toEqual([false, true, true]);
    });

    test('that is forgotten can be replaced with the recovery phrase', async () => {
      const { root, words } = await openedVault();
      const unknown = 'legal winner thank year wave sausage worth useful legal winner thank yellow';
      for (const phrase of [unknown, 'not it', PASSPHRASE]) {
        await expect(changePassphrase(root, phrase, NEXT, true)).rejects.toThrow('The recovery phrase is incorrect.');
      }
      await changePassphrase(root, ` ${words.toUpperCase()} `, NEXT, true);
      await lock(root);
      expect([await opens(PASSPHRASE), await opens(NEXT), await opens(words, true)]).toEqual([false, true, true]);
    });

    test('that is stored when the vault locks is the new one, and not reported as unchanged', async () => {
      const { root } = await openedVault();
      const save = vi.spyOn(secureItems, 'set').mockImplementationOnce(async (...item) => {
        save.mockRestore();
        await secureItems.set(...item);
        void lock(root);
      });
      await changePassphrase(root, PASSPHRASE, NEXT);
      await unlock(root, NEXT, false);
      expect(unlockedVault(root)).toBeDefined();
    });

    test('becomes harder to guess after an unlock, unless the keys have changed meanwhile', async () => {
      const { root } = await openedVault();
      const target = { ...DEFAULT_KDF, iterations: 3 };
      const first = open(root).header;
      await strengthenPassphrase(root, first, PASSPHRASE);
      expect(open(root).header).toBe(first);
      await strengthenPassphrase(root, first, PASSPHRASE, target);
      expect(open(root).header.kdf).toEqual(target);
      await changePassphrase(root, PASSPHRASE, NEXT);
      await strengthenPassphrase(root, first, PASSPHRASE, target);
      await lock(root);
      expect([await opens(PASSPHRASE), await opens(NEXT)]).toEqual([false, true]);
    });
  });

  describe('a new recovery phrase', () => {
    test('takes the place of the old one when its owner has it, also after a change of the passphrase', async () => {
      const { root, words } = await openedVault();
      await expect(rotateRecovery(root, 'not it')).rejects.toThrow(WRONG);
      const replacement = await rotateRecovery(root, PASSPHRASE);
      await changePassphrase(root, PASSPHRASE, NEXT);
      await expect(replacement.confirm(['one', 'two', 'three'])).rejects.toThrow('Check the requested words');
      await confirm(replacement);
      await expect(confirm(replacement)).rejects.toThrow('Generate a new phrase.');
      await lock(root);
      expect([await opens(words, true), await opens(replacement.phrase, true), await opens(NEXT)]).toEqual([
        false,
        true,
        true,
      ]);
    });

    test('that its owner gives up while it waits to be saved is not saved', async () => {
      const { root, words } = await openedVault();
      const replacement = await rotateRecovery(root, PASSPHRASE);
      const confirmed = confirm(replacement);
      replacement.cancel();
      await expect(confirmed).rejects.toThrow('Unlock the wallet and generate a new phrase.');
      expect(root.replacement).toBeUndefined();
      await lock(root);
      expect(await opens(words, true)).toBe(true);
    });

    test('is given up for a later one, and by a lock', async () => {
      const { root } = await openedVault();
      const first = await rotateRecovery(root, PASSPHRASE);
      const second = await rotateRecovery(root, PASSPHRASE);
      await expect(confirm(first)).rejects.toThrow('This replacement is no longer available. Generate a new phrase.');
      await lock(root);
      await expect(confirm(second)).rejects.toThrow('This replacement is no longer available. Generate a new phrase.');
    });
  });

  describe('a new encryption key', () => {
    test('opens everything under new secrets only, and keeps no connection to a cloud', async () => {
      const { root, words } = await openedVault();
      const cloud = { sync: { provider: 'google', account: 'a', automatic: true }, retention: { google: 3 } } as const;
      await saveLunch(root);
      await commitWalletState(root, ({ settings, ...records }) => {
        const wallet = { ...records, settings: { ...settings, cloud: cloud as CloudSettings } };
        return { wallet, wallets: [wallet, testWallet({ cloud: wallet.settings.cloud })] };
      });
      const before = open(root);

      const replacement = await rekeyVault(root, PASSPHRASE, NEXT);
      await confirm(replacement);
      expect(root.state.get()).toMatchObject({
        vault: { mode: 'locked' },
        busy: false,
        error: '',
        news: 'Encryption key changed. Unlock with your new passphrase, then save and check a new backup.',
      });
      expect(before.dataKey).toEqual(new Uint8Array(32));

      expect([await opens(PASSPHRASE), await opens(words, true)]).toEqual([false, false]);
      expect(await opens(replacement.phrase, true)).toBe(true);
      await unlock(root, NEXT, false);
      const { header, profile, wallet, wallets } = open(root);
      expect(profile.id).toBe(header.vaultId);
      expect(header.vaultId).not.toBe(before.header.vaultId);
      expect(wallet.transactions).toEqual(before.wallet.transactions);
      expect(wallets.map(({ settings }) => settings.cloud)).toEqual(Array(2).fill({ retention: { google: 3 } }));
    });

    test('that cannot be stored leaves the vault open under the old one, and can be confirmed again', async () => {
      const { root } = await openedVault();
      const replacement = await rekeyVault(root, PASSPHRASE, NEXT);
      failOnce('quonda.vault.header.v1');
      await expect(confirm(replacement)).rejects.toThrow('the store is busy');
      await saveLunch(root);
      await confirm(replacement);
      await unlock(root, NEXT, false);
      expect(open(root).wallet.transactions).toHaveLength(1);
    });

    test.each([
      ['the disk is busy', undefined],
      ['database or disk is full', 'no-room'],
    ])('whose way back fails too (%s) is put in order by the next start that can', async (reason, issue) => {
      const { root } = await openedVault();
      await saveLunch(root);
      const replacement = await rekeyVault(root, PASSPHRASE, NEXT);
      failOnce('quonda.vault.header.v1');
      const rollback = vi.spyOn(vaultRepository, 'rollbackReplacement').mockRejectedValue(new Error(reason));
      await expect(confirm(replacement)).rejects.toThrow('The encryption change needs storage recovery.');
      expect(root.state.get()).toMatchObject({ startup: { phase: 'unavailable', issue }, vault: { mode: 'locked' } });
      vi.spyOn(console, 'error').mockImplementation(() => undefined);
      await boot(root);
      expect(root.state.get().startup).toEqual({ phase: 'unavailable', issue });
      rollback.mockRestore();
      await boot(root);
      await unlock(root, PASSPHRASE, false);
      expect(open(root).wallet.transactions).toHaveLength(1);
    });

    test('is refused while a receipt is in the cloud alone, for the wrong passphrase and for the same one', async () => {
      const { root } = await openedVault();
      await expect(rekeyVault(root, 'not it', NEXT)).rejects.toThrow(WRONG);
      await expect(rekeyVault(root, PASSPHRASE, PASSPHRASE)).rejects.toThrow('Choose a new passphrase');
      await saveLunch(root);
      const receipt = { id: 'r', name: 'Bill', mimeType: 'application/pdf', sha256: 'a'.repeat(64), size: 9 } as const;
      await commitWalletState(root, (wallet) => ({
        wallet: { ...wallet, transactions: wallet.transactions.map((entry) => ({ ...entry, receipts: [receipt] })) },
      }));
      await expect(rekeyVault(root, PASSPHRASE, NEXT)).rejects.toThrow('Some receipts are still in the cloud.');
    });
  });

  describe('a full disk', () => {
    const fill = () => vi.spyOn(secureItems, 'set').mockRejectedValue(new Error('The quota has been exceeded.'));

    test('lets an owner in, and everything can be deleted', async () => {
      const { root } = await openedVault();
      const { deviceSettings } = root.state.get();
      await lock(root);
      root.state.set({ deviceSettings: undefined }); // as if they had never been stored
      const full = fill();
      await unlock(root, PASSPHRASE, false);
      expect(open(root).wallet.settings.walletName).toBe('Everyday');
      expect(root.state.get().deviceSettings).toEqual(deviceSettings);
      const { remove } = secureItems;
      const stuck = vi.spyOn(secureItems, 'remove').mockImplementation(async (key) => {
        if (await vaultRepository.exists()) throw new Error('The quota has been exceeded.');
        await remove(key);
      });
      await deleteWallet(root, PASSPHRASE);
      for (const refusal of [full, stuck]) refusal.mockRestore();
      expect((await startedRoot()).state.get().vault).toEqual({ mode: 'missing' });
    });

    test('lets a start bring back the old vault', async () => {
      const { root } = await openedVault();
      const { header } = open(root);
      await lock(root);
      await markReplacement(header, { ...header, createdAt: 'later' });
      const full = fill();
      const started = await startedRoot();
      full.mockRestore();
      expect(started.state.get().vault).toEqual({ mode: 'locked', header });
    });
  });

  describe('deleting everything', () => {
    test('needs the passphrase and leaves a device without a vault or the rates that were looked up', async () => {
      const { root } = await openedVault();
      await publicRateStore.write('{"version":1,"quotes":[]}');
      await expect(deleteWallet(root, 'not it')).rejects.toThrow('The passphrase is incorrect.');
      expect(unlockedVault(root)).toBeDefined();
      await deleteWallet(root, PASSPHRASE);
      expect(root.state.get()).toMatchObject({ startup: { phase: 'ready' }, vault: { mode: 'missing' }, busy: false });
      expect((await startedRoot()).state.get().vault).toEqual({ mode: 'missing' });
      expect(await vaultRepository.exists()).toBe(false);
      expect(await publicRateStore.read()).toBeUndefined();
    });

    test('is finished by the next start when a step fails', async () => {
      const { root } = await openedVault();
      vi.spyOn(vaultRepository, 'delete').mockRejectedValueOnce(new Error('the disk is busy'));
      await expect(deleteWallet(root, PASSPHRASE)).rejects.toThrow('the disk is busy');
      expect(root.state.get().startup).toEqual({ phase: 'unavailable' });
      await boot(root);
      expect(root.state.get()).toMatchObject({ startup: { phase: 'ready' }, vault: { mode: 'missing' } });
      expect(await vaultRepository.exists()).toBe(false);
    });
  });
}

/** The device's store refuses this item the next time. */
function failOnce(key: string): void {
  const set = secureItems.set;
  const spy = vi.spyOn(secureItems, 'set').mockImplementation(async (...item) => {
    if (item[0] !== key) return set(...item);
    spy.mockRestore();
    throw new Error('the store is busy');
  });
}
