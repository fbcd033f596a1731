import { VAULT_LIMITS } from '../limits';
import { isDigest, isRecord, optionalRecordField, recordIdentity, recordText, recordTimestamp } from '../recordFields';
import type { Wallet, WalletSettings } from '../types';

type Test = (value: unknown) => boolean;

const optional =
  (test: Test): Test =>
  (value) =>
    optionalRecordField(value, test);
const oneOf =
  (...values: readonly unknown[]): Test =>
  (value) =>
    values.includes(value);
const isFlag = oneOf(true, false);
const isCount: Test = (value) => Number.isSafeInteger(value) && (value as number) >= 0;
const isLanguage: Test = (value) => recordText(value, 64) && /^[a-z]{2,3}(-[A-Za-z0-9]{2,8})*$/.test(value as string);

/** The plain settings. Those with records inside have rules of their own. */
const RULES: { readonly [Field in keyof WalletSettings]?: Test } = {
  walletId: optional(recordIdentity),
  createdAt: recordTimestamp,
  updatedAt: recordTimestamp,
  language: optional(isLanguage),
  languageOverride: optional((value) => value === 'app' || isLanguage(value)),
  hourStyle: optional(oneOf('auto', 'h12', 'h23')),
  dateOrder: optional(oneOf('regional', 'dmy', 'mdy', 'ymd')),
  numberStyle: optional(oneOf('auto', 'latn', 'arab')),
  formattingScope: optional(oneOf('wallet', 'device')),
  regionMode: optional(oneOf('fixed', 'device')),
  financialRevision: optional(isCount),
  autoLockSeconds: oneOf(0, 60, 300, 900),
  biometricEnabled: isFlag,
  openingBalanceConfirmed: optional(isFlag),
  backupReminder: oneOf('off', 'weekly', 'monthly', '25-transactions'),
  backupOnChanges: optional(isFlag),
  backupChangesDismissedBasis: optional(isDigest),
  lastBackupAt: optional(recordTimestamp),
  backupCoverage: optional(isCoverage),
  transactionsAtLastBackup: optional(isCount),
  transactionsAtLastReminder: optional(isCount),
  transactionReminderSequence: optional(isCount),
};

export function validWalletSettings(wallet: Wallet): boolean {
  const settings = wallet.settings as unknown as Readonly<Record<string, unknown>>;
  return Object.entries(RULES).every(([field, test]) => test(settings[field])) && validBuiltInCategories(wallet);
}

function isCoverage(value: unknown): boolean {
  return (
    isRecord(value) &&
    isDigest(value.basis) &&
    recordTimestamp(value.capturedAt) &&
    recordTimestamp(value.confirmedAt) &&
    oneOf('google-drive', 'icloud-drive', 'file-confirmed')(value.method)
  );
}

/** Every built-in name is one of the wallet's categories. */
function validBuiltInCategories({ settings, categories }: Wallet): boolean {
  const builtIn: unknown = settings.builtInCategories;
  if (builtIn === undefined) return true;
  if (!isRecord(builtIn)) return false;
  return (['income', 'expense'] as const).every((type) => {
    const names = builtIn[type];
    if (!Array.isArray(names) || names.length > VAULT_LIMITS.categoriesPerKind) return false;
    const listed = new Set<unknown>(categories[type]);
    return names.every((name) => recordIdentity(name) && listed.has(name));
  });
}
