import { isRecord } from '../ledger/recordFields';
import type { AutoLockSeconds, BackupReminder, Wallet, WalletSettings } from '../ledger/types';
import { isLocale } from '../localization/formatters';
import type { FormattingPreferences } from '../localization/presentation';

/** Settings of the device, kept outside the vault: readable while it is locked. */
export interface DeviceSettings {
  readonly version: 1;
  /** 0 locks as soon as the app leaves the foreground, else the period without a touch. */
  readonly autoLockSeconds: AutoLockSeconds;
  /** The vault that the reminder fields belong to; "" when none. */
  readonly backupVaultId: string;
  readonly backupReminder: BackupReminder;
  readonly backupReminderNotificationId?: string;
  /** The vault's entry counter when the last reminder was planned. */
  readonly transactionsAtLastReminder: number;
  /** Introduction hints already shown on this device. */
  readonly introHints?: { readonly calendarAdd?: boolean };
  readonly backupOnChanges?: boolean;
  readonly formatting?: FormattingPreferences;
}

export function defaultDeviceFormatting(): FormattingPreferences {
  return { locale: 'en-US', regionMode: 'device', numberStyle: 'auto', hourStyle: 'auto', dateOrder: 'regional' };
}

export function defaultDeviceSettings(vaultId = '', autoLockSeconds: AutoLockSeconds = 0): DeviceSettings {
  return {
    version: 1,
    autoLockSeconds,
    backupVaultId: vaultId,
    backupReminder: 'off',
    transactionsAtLastReminder: 0,
    formatting: defaultDeviceFormatting(),
    backupOnChanges: false,
  };
}

/** The settings to use for a vault that opens on this device. What belonged to another vault starts over. */
export function resolveDeviceSettings(
  stored: DeviceSettings | undefined,
  vaultId = '',
  wallets: readonly Wallet[] = [],
): DeviceSettings {
  if (!stored) return wallets.length > 0 ? settingsOfWallets(wallets, vaultId) : defaultDeviceSettings(vaultId);
  const formatting = stored.formatting ?? defaultDeviceFormatting();
  if (stored.backupVaultId === vaultId) {
    return { ...stored, formatting, backupOnChanges: stored.backupOnChanges ?? backsUpOnChanges(wallets) };
  }
  return {
    ...defaultDeviceSettings(vaultId, stored.autoLockSeconds),
    formatting,
    backupOnChanges: stored.backupOnChanges ?? false,
    ...(stored.introHints && { introHints: stored.introHints }),
  };
}

const backsUpOnChanges = (wallets: readonly Wallet[]) => wallets.some((wallet) => wallet.settings.backupOnChanges);

/** Earlier versions kept these settings in every wallet. */
function settingsOfWallets(wallets: readonly Wallet[], vaultId: string): DeviceSettings {
  const settings = wallets.map((wallet) => wallet.settings);
  const [reminding, another] = settings.filter((wallet) => wallet.backupReminder !== 'off');
  const notificationId = reminding?.backupReminderNotificationId;
  const counted = settings.reduce((sum, wallet) => sum + wallet.transactionsAtLastReminder, 0);
  return {
    ...defaultDeviceSettings(vaultId, Math.min(...settings.map((wallet) => wallet.autoLockSeconds)) as AutoLockSeconds),
    ...(reminding && !another && { backupReminder: reminding.backupReminder }),
    ...(reminding && !another && notificationId && { backupReminderNotificationId: notificationId }),
    transactionsAtLastReminder: Math.min(counted, Number.MAX_SAFE_INTEGER),
    backupOnChanges: backsUpOnChanges(wallets),
  };
}

/** The formats in force for a wallet: its own, or the device's where it follows them. */
export function effectiveFormats(
  settings: WalletSettings,
  device: DeviceSettings | undefined,
  deviceLocale: string,
): FormattingPreferences {
  const source: Partial<FormattingPreferences> & { readonly locale: string } =
    settings.formattingScope === 'device' ? (device?.formatting ?? defaultDeviceFormatting()) : settings;
  return {
    locale: source.regionMode === 'device' ? deviceLocale : source.locale,
    regionMode: source.regionMode ?? 'fixed',
    numberStyle: source.numberStyle ?? 'auto',
    hourStyle: source.hourStyle ?? 'auto',
    dateOrder: source.dateOrder ?? 'regional',
  };
}

/** Reads the stored text; nothing when nothing is stored. Members that it doesn't know are kept. */
export function parseDeviceSettings(text: string | undefined): DeviceSettings | undefined {
  if (text === undefined) return undefined;
  const value: unknown = JSON.parse(text);
  if (!isDeviceSettings(value)) {
    throw new Error('The device security settings could not be read. Restart Quonda before unlocking.');
  }
  return value;
}

function isDeviceSettings(value: unknown): value is DeviceSettings {
  return (
    isRecord(value) &&
    value.version === 1 &&
    isOneOf([0, 60, 300, 900], value.autoLockSeconds) &&
    isShortText(value.backupVaultId) &&
    isOneOf(['off', 'weekly', 'monthly', '25-transactions'], value.backupReminder) &&
    isAbsentOr(isShortText, value.backupReminderNotificationId) &&
    Number.isSafeInteger(value.transactionsAtLastReminder) &&
    (value.transactionsAtLastReminder as number) >= 0 &&
    isAbsentOr((hints) => isRecord(hints) && isAbsentOr(isBoolean, hints.calendarAdd), value.introHints) &&
    isAbsentOr(isBoolean, value.backupOnChanges) &&
    isAbsentOr(isFormatting, value.formatting)
  );
}

function isFormatting(value: unknown): boolean {
  return (
    isRecord(value) &&
    isLocale(value.locale, 128) &&
    isOneOf(['fixed', 'device'], value.regionMode) &&
    isOneOf(['auto', 'latn', 'arab'], value.numberStyle) &&
    isOneOf(['auto', 'h12', 'h23'], value.hourStyle) &&
    isOneOf(['regional', 'dmy', 'mdy', 'ymd'], value.dateOrder)
  );
}

const isBoolean = (value: unknown) => typeof value === 'boolean';
const isShortText = (value: unknown) => typeof value === 'string' && value.length <= 512;
const isOneOf = (choices: readonly unknown[], value: unknown) => choices.includes(value);
const isAbsentOr = (test: (value: unknown) => boolean, value: unknown) => value === undefined || test(value);
