import { supportedLanguage } from '../localization/languages';
import { secureItems } from '../platform/secureItems';
import { type DeviceSettings, parseDeviceSettings } from './deviceSettings';
import type { VaultHeader } from './keys';

export const VAULT_HEADER_ITEM = 'quonda.vault.header.v1';

const ITEMS = {
  header: VAULT_HEADER_ITEM,
  appearance: 'quonda.appearance.v1',
  language: 'quonda.language.v1',
  pendingReplacement: 'quonda.vault.pending-replacement.v1',
  pendingDeletion: 'quonda.vault.pending-deletion.v1',
  deadlineReminders: 'quonda.deadline-reminders.v1',
  rateReview: 'quonda.rate-review-consent.v1',
  deviceSettings: 'quonda.device-settings.v1',
} as const;

/** The data key behind the system's biometric prompt, whether it is in use, and the vault that it opens. */
export const BIOMETRIC_ITEMS = {
  key: 'quonda.vault.biometric-key.v1',
  enabled: 'quonda.vault.biometric-enabled.v1',
  vault: 'quonda.vault.biometric-vault.v1',
} as const;

export type AppearancePreference = 'system' | 'light' | 'dark';

/**
 * Stands while the stored vault and its header are being replaced. A start that finds it puts the old pair back.
 * `markReplacement` stores it.
 */
export interface PendingVaultReplacement {
  readonly oldHeader: VaultHeader;
  readonly newHeader: VaultHeader;
  readonly startedAt: string;
}

/** Not validated: whoever unlocks with the header does that. */
export const loadVaultHeader = () => loadJson<VaultHeader>(ITEMS.header);
export const saveVaultHeader = (header: VaultHeader) => store(ITEMS.header, JSON.stringify(header));
export const replaceVaultHeader = (header: VaultHeader | undefined) =>
  store(ITEMS.header, header && JSON.stringify(header));

export async function loadAppearancePreference(): Promise<AppearancePreference> {
  const stored = await secureItems.get(ITEMS.appearance);
  return stored === 'light' || stored === 'dark' ? stored : 'system';
}
export const saveAppearancePreference = (preference: AppearancePreference) => store(ITEMS.appearance, preference);

export async function loadLanguagePreference(): Promise<string | undefined> {
  const stored = await secureItems.get(ITEMS.language);
  return supportedLanguage(stored) ? stored : undefined;
}
export const saveLanguagePreference = (code: string) => store(ITEMS.language, code);

export const loadPendingVaultReplacement = () => loadJson<PendingVaultReplacement>(ITEMS.pendingReplacement);
export const savePendingVaultReplacement = (marker: PendingVaultReplacement | undefined) =>
  store(ITEMS.pendingReplacement, marker && JSON.stringify(marker));

/** A deletion that has begun is finished by the next start. */
export async function loadPendingVaultDeletion(): Promise<boolean> {
  const stored = await secureItems.get(ITEMS.pendingDeletion);
  if (stored !== undefined && stored !== 'delete') throw new Error('The local deletion marker is invalid.');
  return stored === 'delete';
}
export const savePendingVaultDeletion = (pending: boolean) =>
  store(ITEMS.pendingDeletion, pending ? 'delete' : undefined);

/** The vault whose subscription deadline reminders are on. */
export const loadDeadlineReminderVault = () => secureItems.get(ITEMS.deadlineReminders);
export const saveDeadlineReminderVault = (vaultId: string | undefined) => store(ITEMS.deadlineReminders, vaultId);

/** The vault whose exchange-rate review reminders are on. */
export const loadRateReviewVault = () => secureItems.get(ITEMS.rateReview);
export const saveRateReviewVault = (vaultId: string | undefined) => store(ITEMS.rateReview, vaultId);

export async function loadDeviceSettings(): Promise<DeviceSettings | undefined> {
  return parseDeviceSettings(await secureItems.get(ITEMS.deviceSettings));
}
export const saveDeviceSettings = (settings: DeviceSettings) => store(ITEMS.deviceSettings, JSON.stringify(settings));

export async function isBiometricUnlockEnabled(): Promise<boolean> {
  return (await secureItems.get(BIOMETRIC_ITEMS.enabled)) === 'true';
}
export const loadBiometricVault = () => secureItems.get(BIOMETRIC_ITEMS.vault);
export const bindBiometricVault = (vaultId: string) => secureItems.set(BIOMETRIC_ITEMS.vault, vaultId);

async function loadJson<T>(key: string): Promise<T | undefined> {
  const stored = await secureItems.get(key);
  return stored ? JSON.parse(stored) : undefined;
}

/** Nothing to store removes the item. What stands there already is not written again: a full disk would refuse it. */
async function store(key: string, value: string | undefined): Promise<void> {
  if (value === undefined) return secureItems.remove(key);
  const stored = await secureItems.get(key).catch(() => undefined);
  if (stored !== value) await secureItems.set(key, value, { deviceOnly: true });
}
