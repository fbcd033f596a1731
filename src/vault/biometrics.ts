import { text, tr } from '../localization/translate';
import { openBiometricEnrollment, readBiometricSensors } from '../platform/biometrics';
import type { BiometricSensors } from '../platform/biometricsContract';
import { CombinedError } from '../platform/combinedError';
import { personReturned, withLockHeld } from '../platform/lockHold';
import { secureItems } from '../platform/secureItems';
import { dataKeyFromHex, dataKeyHex } from './crypto/hex';
import { BIOMETRIC_ITEMS, bindBiometricVault, isBiometricUnlockEnabled, loadBiometricVault } from './deviceItems';
import type { DataKey } from './keys';

export interface BiometricAvailability {
  /** Biometric unlock can be turned on or used now. */
  readonly available: boolean;
  readonly hardware: boolean;
  /** What the device calls its method, as English source text. */
  readonly label: string;
  /** Why it is not available, as English source text. `biometricReason` writes it for the person. */
  readonly reason?: string;
}

/** The person closed the system's prompt. That is an answer and no failure to show. */
export class BiometricCancelled extends Error {
  override readonly name = 'BiometricCancelled';
}

const LOCKOUT = text('Too many attempts. Unlock your device with its passcode, PIN or pattern, then try again.');

export function assessBiometricAvailability(sensors: BiometricSensors): BiometricAvailability {
  const hardware = sensors.hardware || sensors.denied;
  const reason = unavailableReason(sensors);
  return { available: !reason, hardware, label: methodLabel(sensors), ...(reason && { reason }) };
}

function methodLabel({ platform, fingerprint, facialRecognition }: BiometricSensors): string {
  if (platform === 'ios') {
    if (facialRecognition) return text('Face ID');
    return fingerprint ? text('Touch ID') : text('Biometrics');
  }
  if (fingerprint) return text('Fingerprint');
  return facialRecognition ? text('Face unlock') : text('Biometrics');
}

function unavailableReason(sensors: BiometricSensors): string | undefined {
  if (sensors.denied) return text('Allow {method} for Quonda in Settings, then come back and turn this on.');
  if (!sensors.hardware) return text('This device has no supported biometric hardware.');
  if (sensors.lockedOut) return LOCKOUT;
  if (!sensors.enrolled) return text('Set up {method} in device Settings first.');
  if (sensors.platform !== 'android' || sensors.strong) return undefined;
  return text(
    'Quonda needs strong biometric authentication. Enroll a supported fingerprint or strong face unlock in device Settings, or keep using your passphrase.',
  );
}

/** What the device can do now. */
export async function biometricAvailability(): Promise<BiometricAvailability> {
  return assessBiometricAvailability(await readBiometricSensors());
}

/** Only where it is shown, since the app's language can have changed after the device was asked. */
export function biometricReason({ label, reason }: BiometricAvailability): string | undefined {
  return reason && tr(reason, undefined, { method: tr(label) });
}

/** Stores the data key behind the system's prompt, which shows now. Gives the method's label. */
export async function enableBiometricUnlock(
  dataKey: DataKey,
  vaultId: string,
  assertCurrent: () => void = () => undefined,
): Promise<string> {
  assertCurrent();
  const availability = await biometricAvailability();
  const { available, label } = availability;
  assertCurrent();
  if (!available) throw new Error(biometricReason(availability));
  const authenticationPrompt = tr('Enable {method} for Quonda', undefined, { method: tr(label) });
  const { key, enabled } = BIOMETRIC_ITEMS;
  const steps = [
    () => secureItems.remove(enabled), // so that a set-up that stops half way is never taken for a finished one
    () => withLockHeld(() => secureItems.set(key, dataKeyHex(dataKey), { deviceOnly: true, authenticationPrompt })),
    () => bindBiometricVault(vaultId),
    () => secureItems.set(enabled, 'true'),
  ];
  try {
    for (const step of steps) {
      await step();
      assertCurrent();
    }
  } catch (error) {
    await removeUnfinished(error);
    throw promptFailure(error, text('Biometric authentication was not completed.'));
  }
  return label;
}

async function removeUnfinished(error: unknown): Promise<void> {
  try {
    await disableBiometricUnlock();
  } catch (cleanupError) {
    const message = tr(
      'Biometric setup did not finish, and cleanup failed. Use your passphrase. Restart Quonda and check biometric settings before trying again.',
    );
    throw new CombinedError(message, [error, cleanupError]);
  }
}

export interface BiometricKey {
  readonly key: DataKey;
  /** The key is recorded as belonging to this vault. Any other is tried once. */
  readonly verified: boolean;
}

/** Asks for the person's biometrics and gives the stored key, or nothing when there is none to be had. */
export async function unlockWithBiometrics(vaultId: string): Promise<BiometricKey | undefined> {
  if (!(await isBiometricUnlockEnabled())) return undefined;
  const boundVault = await loadBiometricVault();
  if (boundVault && boundVault !== vaultId) return withdraw();
  if (!(await biometricAvailability()).available) return undefined;
  const stored = await readKeyItem();
  if (!stored) return withdraw();
  return { key: dataKeyFromHex(stored) as DataKey, verified: boundVault === vaultId };
}

async function readKeyItem(): Promise<string | undefined> {
  const authenticationPrompt = tr('Unlock your encrypted Quonda wallet');
  try {
    return await withLockHeld(() => secureItems.get(BIOMETRIC_ITEMS.key, { authenticationPrompt }));
  } catch (error) {
    throw promptFailure(error, text('Biometric unlock was not completed.'));
  }
}

/** What no longer opens this vault goes. Whether that works is not worth a message at the gate. */
async function withdraw(): Promise<undefined> {
  await disableBiometricUnlock().catch(() => undefined);
  return undefined;
}

/** The system tells by the text of its error how a prompt ended. */
function promptFailure(error: unknown, cancelled: string): unknown {
  const message = error instanceof Error ? error.message : '';
  if (/User canceled the (authentication|operation)/.test(message)) return new BiometricCancelled(tr(cancelled));
  return /\bLockout\b/.test(message) ? new Error(tr(LOCKOUT)) : error;
}

export async function disableBiometricUnlock(): Promise<void> {
  const { enabled, key, vault } = BIOMETRIC_ITEMS;
  const removals = await Promise.allSettled([enabled, key, vault].map((item) => secureItems.remove(item)));
  const failures = removals.flatMap((removal) => (removal.status === 'rejected' ? [removal.reason] : []));
  if (failures.length === 0) return;
  const message = tr(
    'Could not fully remove biometric unlock. Use your passphrase. Restart Quonda and check biometric settings before trying again.',
  );
  throw new CombinedError(message, failures);
}

/** Lets the person set up biometrics in the system's settings and waits until they are back, at most for the limit. */
export function openBiometricSettings(limitMs?: number): Promise<void> {
  return withLockHeld(async () => {
    await openBiometricEnrollment();
    await personReturned(limitMs);
  }, limitMs);
}
