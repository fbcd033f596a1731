import { beforeEach, describe, expect, test, vi } from 'vitest';
import { setAppPresence } from '../platform/testing/appState';
import { defaultDeviceSettings } from '../vault/deviceSettings';
import { vaultRepository } from '../vault/repository';
import { followPresence } from './duties/followPresence';
import { confirmRecovery, createVault } from './gate/creation';
import { leaveForeground, lock, returnToForeground } from './gate/locking';
import { unlock } from './gate/unlocking';
import { type Root, unlockedVault } from './root';
import { updateDeviceSettings } from './storeDeviceSettings';
import { NEW_VAULT, openedVault, PASSPHRASE, saveLunch, startedRoot } from './testing/testRoot';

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

test('what was chosen for this device is in force after a start, before and after the unlock', async () => {
  const { root } = await openedVault();
  await updateDeviceSettings(root, { autoLockSeconds: 900, backupReminder: 'weekly' });
  const { deviceSettings } = root.state.get();
  await lock(root);
  const next = await startedRoot();
  expect(next.state.get().deviceSettings).toEqual(deviceSettings);
  await unlock(next, PASSPHRASE, false);
  expect(next.state.get().deviceSettings).toEqual(deviceSettings);
  await lock(next);
});

const at = (seconds: number) => ({ wall: seconds * 1000, steady: 0 }); // the device slept

test('auto-lock follows the period: at once with none, after it otherwise', async () => {
  const { root } = await openedVault();
  await updateDeviceSettings(root, { autoLockSeconds: 300 });
  leaveForeground(root, at(0));
  expect(returnToForeground(root, at(299))).toBe(true);
  expect(returnToForeground(root, at(900))).toBe(true); // from a system window: that absence is over
  leaveForeground(root, at(0));
  expect(returnToForeground(root, at(300))).toBe(false);
  await root.closingDatabase;
  await unlock(root, PASSPHRASE, false);
  await updateDeviceSettings(root, { autoLockSeconds: 0 });
  leaveForeground(root);
  expect(unlockedVault(root)).toBeUndefined();
  await root.closingDatabase;
});

describe('a vault that opens behind a person who has left', () => {
  const leave = (root: Root, { returns }: { readonly returns: boolean }) => {
    const stopWatching = followPresence(root);
    setAppPresence('background');
    if (returns) setAppPresence('active');
    return () => {
      setAppPresence('active');
      stopWatching();
    };
  };

  test.each([
    [0, false, 'locked'],
    [0, true, 'locked'],
    [300, false, 'unlocked'],
    [300, true, 'unlocked'],
  ] as const)('with a period of %i, back at once: %s, is %s', async (autoLockSeconds, returns, mode) => {
    const { root } = await openedVault();
    await updateDeviceSettings(root, { autoLockSeconds });
    await lock(root);
    const unlocking = unlock(root, PASSPHRASE, false);
    const comeBack = leave(root, { returns });
    await unlocking;
    await root.closingDatabase;
    expect(root.state.get()).toMatchObject({ vault: { mode }, busy: false, error: '' });
    comeBack();
    expect(root.state.get().vault.mode).toBe(mode);
  });

  test('is locked when they left before it began to open', async () => {
    const { root } = await openedVault();
    await updateDeviceSettings(root, { autoLockSeconds: 0 });
    await lock(root);
    const comeBack = leave(root, { returns: false });
    await unlock(root, PASSPHRASE, false);
    expect(root.state.get().vault.mode).toBe('locked');
    await root.closingDatabase;
    comeBack();
  });

  test('is locked when it is a new one, too', async () => {
    const root = await startedRoot();
    root.state.set({ deviceSettings: defaultDeviceSettings() });
    await createVault(root, NEW_VAULT);
    const confirming = confirmRecovery(root);
    const comeBack = leave(root, { returns: false });
    await confirming;
    expect(root.state.get()).toMatchObject({ vault: { mode: 'locked' }, busy: true });
    comeBack();
    await unlock(root, PASSPHRASE, false);
    expect(unlockedVault(root)).toBeDefined();
  });
});

test('an unlock waits until the vault that was open before is closed', async () => {
  const { root } = await openedVault();
  const steps: string[] = [];
  const { close, load } = vaultRepository;
  vi.spyOn(vaultRepository, 'close').mockImplementationOnce(async () => {
    await new Promise((resolve) => setTimeout(resolve, 300));
    await close();
    steps.push('closed');
  });
  vi.spyOn(vaultRepository, 'load').mockImplementationOnce((...keys) => {
    steps.push('opened');
    return load(...keys);
  });
  void lock(root);
  await unlock(root, PASSPHRASE, false);
  expect(steps).toEqual(['closed', 'opened']);
  await saveLunch(root);
  expect(unlockedVault(root)?.wallet.transactions).toHaveLength(1);
});
