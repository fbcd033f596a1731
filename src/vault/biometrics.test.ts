import { beforeEach, describe, expect, test, vi } from 'vitest';
import type { BiometricSensors } from '../platform/biometricsContract';
import { lockHeld } from '../platform/lockHold';
import { secureItems } from '../platform/secureItems';
import { setAppPresence } from '../platform/testing/appState';
import { testBiometrics } from '../platform/testing/biometrics';
import {
  assessBiometricAvailability,
  BiometricCancelled,
  disableBiometricUnlock,
  enableBiometricUnlock,
  openBiometricSettings,
  unlockWithBiometrics,
} from './biometrics';
import { BIOMETRIC_ITEMS, bindBiometricVault } from './deviceItems';
import type { DataKey } from './keys';

const dataKey = new Uint8Array(32).fill(9) as DataKey;
const strongFinger = testBiometrics.sensors;

beforeEach(async () => {
  Object.assign(testBiometrics, { sensors: strongFinger, refusal: undefined, prompts: [] });
  await disableBiometricUnlock();
});

const storedItems = async () => {
  const { enabled, vault, key } = BIOMETRIC_ITEMS;
  return Promise.all([enabled, vault, key].map((item) => secureItems.get(item)));
};
const NONE = [undefined, undefined, undefined];

const LOCKED_OUT = 'Too many attempts. Unlock your device with its passcode, PIN or pattern, then try again.';

test.each<[Partial<BiometricSensors>, { label: string; hardware?: boolean; reason?: string }]>([
  [{}, { label: 'Fingerprint' }],
  [{ facialRecognition: true }, { label: 'Fingerprint' }],
  [{ facialRecognition: true, fingerprint: false }, { label: 'Face unlock' }],
  [{ fingerprint: false }, { label: 'Biometrics' }],
  [{ platform: 'ios', facialRecognition: true }, { label: 'Face ID' }],
  [{ platform: 'ios', strong: false }, { label: 'Touch ID' }],
  [
    { platform: 'ios', denied: true, hardware: false },
    { label: 'Touch ID', reason: 'Allow {method} for Quonda in Settings, then come back and turn this on.' },
  ],
  [
    { hardware: false, enrolled: false },
    { label: 'Fingerprint', hardware: false, reason: 'This device has no supported biometric hardware.' },
  ],
  [
    { lockedOut: true, enrolled: false },
    { label: 'Fingerprint', reason: LOCKED_OUT },
  ],
  [{ enrolled: false }, { label: 'Fingerprint', reason: 'Set up {method} in device Settings first.' }],
  [{ strong: false }, { label: 'Fingerprint', reason: expect.stringContaining('needs strong biometric') }],
])('%o gives %o', (sensors, { hardware = true, ...expected }) => {
  const available = !expected.reason;
  expect(assessBiometricAvailability({ ...strongFinger, ...sensors })).toEqual({ available, hardware, ...expected });
});

describe('turning it on', () => {
  test('keeps the key behind the prompt, and the prompt gives it back', async () => {
    expect(await enableBiometricUnlock(dataKey, 'vault-a')).toBe('Fingerprint');
    expect(await unlockWithBiometrics('vault-a')).toEqual({ key: dataKey, verified: true });
    expect(testBiometrics.prompts).toEqual(['Enable Fingerprint for Quonda', 'Unlock your encrypted Quonda wallet']);
  });

  test('is refused with the reason, and what was there stays', async () => {
    await enableBiometricUnlock(dataKey, 'vault-a');
    testBiometrics.sensors = { ...strongFinger, enrolled: false };
    await expect(enableBiometricUnlock(dataKey, 'vault-b')).rejects.toThrow('Set up Fingerprint in device Settings');
    expect((await storedItems()).slice(0, 2)).toEqual(['true', 'vault-a']);
  });

  test.each([
    ['User canceled the authentication. Cancel', BiometricCancelled, 'Biometric authentication was not completed.'],
    ['User canceled the operation.', BiometricCancelled, 'Biometric authentication was not completed.'],
    ['Lockout permanent. Too many attempts', Error, LOCKED_OUT],
    ['Hardware unavailable', Error, 'Hardware unavailable'],
  ])('leaves nothing behind after "%s"', async (refusal, kind, message) => {
    testBiometrics.refusal = refusal;
    const error = await enableBiometricUnlock(dataKey, 'vault-a').catch((reason: unknown) => reason);
    expect(error).toBeInstanceOf(kind);
    expect(error).toHaveProperty('message', message);
    expect(await storedItems()).toEqual(NONE);
  });

  test('leaves nothing behind when the vault is locked meanwhile', async () => {
    const assertCurrent = () => {
      if (testBiometrics.prompts.length > 0) throw new Error('locked');
    };
    await expect(enableBiometricUnlock(dataKey, 'vault-a', assertCurrent)).rejects.toThrow('locked');
    expect(await storedItems()).toEqual(NONE);
  });

  test('says so when what it left behind cannot be removed', async () => {
    testBiometrics.refusal = 'Timeout';
    const remove = vi
      .spyOn(secureItems, 'remove')
      .mockResolvedValueOnce()
      .mockRejectedValueOnce(new Error('store busy'));
    await expect(enableBiometricUnlock(dataKey, 'vault-a')).rejects.toMatchObject({
      message: expect.stringContaining('Biometric setup did not finish, and cleanup failed.'),
      errors: [{ message: 'Timeout' }, { errors: [{ message: 'store busy' }] }],
    });
    remove.mockRestore();
  });
});

describe('unlocking', () => {
  test('never asks for the key of another vault, and removes it', async () => {
    await enableBiometricUnlock(dataKey, 'vault-a');
    testBiometrics.prompts = [];
    expect(await unlockWithBiometrics('vault-b')).toBeUndefined();
    expect(testBiometrics.prompts).toEqual([]);
    expect(await storedItems()).toEqual(NONE);
  });

  test('tells a key whose vault is not recorded', async () => {
    await enableBiometricUnlock(dataKey, 'vault-a');
    await secureItems.remove(BIOMETRIC_ITEMS.vault);
    expect(await unlockWithBiometrics('vault-a')).toEqual({ key: dataKey, verified: false });
    await bindBiometricVault('vault-a');
    expect(await unlockWithBiometrics('vault-a')).toMatchObject({ verified: true });
  });

  test('removes a key that the system no longer has, and keeps one that it only refused', async () => {
    await enableBiometricUnlock(dataKey, 'vault-a');
    testBiometrics.refusal = 'User canceled the authentication';
    await expect(unlockWithBiometrics('vault-a')).rejects.toThrow(BiometricCancelled);
    testBiometrics.refusal = undefined;
    expect(await unlockWithBiometrics('vault-a')).toBeDefined();
    await secureItems.remove(BIOMETRIC_ITEMS.key);
    expect(await unlockWithBiometrics('vault-a')).toBeUndefined();
    expect(await storedItems()).toEqual(NONE);
  });
});

test('a visit to the system settings holds the lock until the person is back', async () => {
  const visit = openBiometricSettings();
  setAppPresence('background');
  await new Promise((resolve) => setTimeout(resolve));
  expect(lockHeld()).toBe(true);
  setAppPresence('active');
  await visit;
  await vi.waitFor(() => expect(lockHeld()).toBe(false));
});
