import { beforeEach, expect, test, vi } from 'vitest';
import { secureItems } from '../../platform/secureItems';
import { setAppPresence } from '../../platform/testing/appState';
import { testBiometrics } from '../../platform/testing/biometrics';
import { BiometricCancelled, disableBiometricUnlock, enableBiometricUnlock } from '../../vault/biometrics';
import { BIOMETRIC_ITEMS, isBiometricUnlockEnabled } from '../../vault/deviceItems';
import type { DataKey } from '../../vault/keys';
import { vaultRepository } from '../../vault/repository';
import { enableSetupBiometrics, setBiometricEnabled } from '../commands/biometricUnlock';
import { rekeyVault } from '../commands/encryptionKey';
import { followBiometrics } from '../duties/followBiometrics';
import { followPresence } from '../duties/followPresence';
import { createRoot, type Root, unlockedVault } from '../root';
import { openedVault, PASSPHRASE } from '../testing/testRoot';
import { boot } from './boot';
import { lock } from './locking';
import { unlock, unlockBiometric } from './unlocking';

const WITHDRAWN = 'Biometric unlock is no longer available. Use your passphrase and enable it again.';
const sensors = testBiometrics.sensors;

beforeEach(async () => {
  Object.assign(testBiometrics, { sensors, refusal: undefined, prompts: [], onPrompt: undefined });
  await disableBiometricUnlock();
  await vaultRepository.delete();
});

/** A locked vault that its owner's finger opens. */
async function lockedVault(): Promise<Root> {
  const { root } = await openedVault();
  await enableSetupBiometrics(root);
  await lock(root);
  return root;
}

test('a new vault offers it, and from then on a finger opens the vault', async () => {
  const { root } = await openedVault();
  expect(root.state.get().biometricSetupPending).toBe(true);
  testBiometrics.refusal = 'User canceled the authentication';
  await expect(enableSetupBiometrics(root)).rejects.toThrow(BiometricCancelled);
  expect(root.state.get().biometricEnabled).toBe(false);
  testBiometrics.refusal = undefined;
  await enableSetupBiometrics(root);
  expect(root.state.get().biometricEnabled).toBe(true);

  await lock(root);
  await unlockBiometric(root);
  expect(unlockedVault(root)).toBeDefined();
  await setBiometricEnabled(root, false);
  expect(root.state.get().biometricEnabled).toBe(false);
});

test('a closed prompt is no failure, and the next one opens the vault', async () => {
  const root = await lockedVault();
  testBiometrics.refusal = 'User canceled the authentication';
  await unlockBiometric(root);
  expect(root.state.get()).toMatchObject({ vault: { mode: 'locked' }, busy: false, error: '', biometricEnabled: true });
  testBiometrics.refusal = undefined;
  await unlockBiometric(root);
  expect(unlockedVault(root)).toBeDefined();
});

test('a phone that pauses the app for the prompt does not lock the vault that it opens', async () => {
  const root = await lockedVault();
  const stopWatching = followPresence(root);
  testBiometrics.onPrompt = () => setAppPresence('background');
  await unlockBiometric(root);
  setAppPresence('active');
  stopWatching();
  expect(unlockedVault(root)).toBeDefined();
});

test('a key without a recorded vault is recorded when it opens this one', async () => {
  const root = await lockedVault();
  await secureItems.remove(BIOMETRIC_ITEMS.vault);
  await unlockBiometric(root);
  const vaultId = unlockedVault(root)?.header.vaultId;
  await expect.poll(() => secureItems.get(BIOMETRIC_ITEMS.vault)).toBe(vaultId);
});

test('a key of another vault goes, and the next unlock offers to set it up again', async () => {
  const root = await lockedVault();
  root.state.set({ biometricSetupPending: false });
  await enableBiometricUnlock(new Uint8Array(32).fill(5) as DataKey, 'elsewhere');
  await secureItems.remove(BIOMETRIC_ITEMS.vault);
  await unlockBiometric(root);
  expect(root.state.get()).toMatchObject({ vault: { mode: 'locked' }, error: WITHDRAWN, biometricEnabled: false });
  expect(await secureItems.get(BIOMETRIC_ITEMS.enabled)).toBeUndefined();
  await unlock(root, PASSPHRASE, false);
  expect(root.state.get()).toMatchObject({ vault: { mode: 'unlocked' }, biometricSetupPending: true, error: '' });
});

test('a new encryption key turns it off, unless it is refused', async () => {
  const { root } = await openedVault();
  await enableSetupBiometrics(root);
  const { phrase, confirm } = await rekeyVault(root, PASSPHRASE, 'eleven brass lanterns above the pier');
  const words = [2, 6, 10].map((index) => phrase.split(' ')[index] ?? '');
  vi.spyOn(vaultRepository, 'replace').mockRejectedValueOnce(new Error('the disk is full'));
  await expect(confirm(words)).rejects.toThrow('the disk is full');
  expect([root.state.get().biometricEnabled, await isBiometricUnlockEnabled()]).toEqual([true, true]);
  await confirm(words);
  expect(root.state.get().biometricEnabled).toBe(false);
  await unlockBiometric(root);
  expect(root.state.get()).toMatchObject({ vault: { mode: 'locked' }, error: WITHDRAWN });
});

test('a finger whose removal fails half way is shown as it is stored', async () => {
  const { root } = await openedVault();
  await enableSetupBiometrics(root);
  const { remove } = secureItems;
  vi.spyOn(secureItems, 'remove').mockImplementationOnce(remove).mockRejectedValueOnce(new Error('the store is busy'));
  await expect(setBiometricEnabled(root, false)).rejects.toThrow('Could not fully');
  expect(root.state.get().biometricEnabled).toBe(false);
});

test('a start removes the key of a vault that is gone', async () => {
  const { root } = await openedVault();
  const vaultId = unlockedVault(root)?.header.vaultId ?? '';
  for (const [owner, enabled] of [
    [vaultId, true],
    ['elsewhere', false],
  ] as const) {
    await enableBiometricUnlock(new Uint8Array(32).fill(5) as DataKey, owner);
    await boot(createRoot());
    expect(await isBiometricUnlockEnabled()).toBe(enabled);
  }
});

test('the gate of a newly started app knows whether a finger can open the vault', async () => {
  await lockedVault();
  const root = createRoot();
  const stop = followBiometrics(root);
  await boot(root);
  await root.appWrites.idle();
  expect(root.state.get()).toMatchObject({
    biometric: { available: true, label: 'Fingerprint' },
    biometricEnabled: true,
  });
  stop();
});
