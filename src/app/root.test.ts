import { beforeEach, expect, test, vi } from 'vitest';
import { vaultRepository } from '../vault/repository';
import { updateDeviceSettings } from './commits';
import { createVault } from './creation';
import { leaveForeground, lock, returnToForeground } from './locking';
import { unlockedVault } from './root';
import { NEW_VAULT, openedVault, PASSPHRASE, saveLunch, startedRoot } from './testing/testRoot';
import { unlock } from './unlocking';

beforeEach(async () => {
  await vaultRepository.delete();
});

test('an expense is there again after the vault was locked, by passphrase and by recovery phrase', async () => {
  const { root, words } = await openedVault();
  await saveLunch(root);
  await lock(root);
  expect(root.state.get().vault).toEqual({ mode: 'locked', header: expect.anything() });

  for (const [secret, useRecovery] of [
    [PASSPHRASE, false],
    [words, true],
  ] as const) {
    const next = await startedRoot();
    await unlock(next, secret, useRecovery);
    expect(next.state.get().error).toBe('');
    expect(unlockedVault(next)?.wallet.transactions).toMatchObject([{ title: 'Lunch', amount: 1250 }]);
    await lock(next);
  }
});

test('a wrong passphrase opens nothing and says so; the right one still works', async () => {
  const { root } = await openedVault();
  await lock(root);
  await unlock(root, 'not the passphrase', false);
  expect(root.state.get()).toMatchObject({
    vault: { mode: 'locked' },
    busy: false,
    error: 'Could not unlock. Check the passphrase or recovery phrase.',
  });
  await unlock(root, PASSPHRASE, false);
  expect(unlockedVault(root)).toBeDefined();
});

test('pressing "create" twice makes one vault', async () => {
  const root = await startedRoot();
  const first = createVault(root, NEW_VAULT);
  await createVault(root, { ...NEW_VAULT, walletName: 'Second' });
  await first;
  expect(root.state.get().vault).toMatchObject({ creation: { wallet: { settings: { walletName: 'Everyday' } } } });
});

test('a vault whose recovery phrase was never confirmed is no vault at the next start', async () => {
  await createVault(await startedRoot(), NEW_VAULT);
  expect((await startedRoot()).state.get().vault).toEqual({ mode: 'missing' });
});

test('a lock during a save keeps the change on the device and out of memory', async () => {
  const { root } = await openedVault();
  const save = vaultRepository.save;
  vi.spyOn(vaultRepository, 'save').mockImplementationOnce((...snapshot) => {
    const saving = save(...snapshot);
    void lock(root);
    return saving;
  });
  await expect(saveLunch(root)).rejects.toThrow('The wallet was locked. Unlock it and try again.');
  await unlock(root, PASSPHRASE, false);
  expect(unlockedVault(root)?.wallet.transactions).toHaveLength(1);
});

test('auto-lock follows the period: at once with none, after it otherwise', async () => {
  const { root } = await openedVault();
  await updateDeviceSettings(root, { autoLockSeconds: 300 });
  leaveForeground(root, 0);
  expect(returnToForeground(root, 299_000)).toBe(true);
  leaveForeground(root, 0);
  expect(returnToForeground(root, 300_000)).toBe(false);
  await root.closingDatabase;
  await unlock(root, PASSPHRASE, false);
  await updateDeviceSettings(root, { autoLockSeconds: 0 });
  leaveForeground(root);
  expect(unlockedVault(root)).toBeUndefined();
  await root.closingDatabase;
});
