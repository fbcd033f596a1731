/** A new wallet with every default, and an older one brought up to the shape of today. */
import { standardCurrencyPrecision } from '../../localization/currencies';
import { resolveLanguage } from '../../localization/languages';
import { text } from '../../localization/translate';
import { DEFAULT_CATEGORY_COLORS } from '../categories/colors';
import { ensureCategoryIdentities } from '../categories/identities';
import type { CloudSettings } from '../cloudTypes';
import { requiredName } from '../names';
import { pinLocalWalletPrecision } from '../precision';
import type { Wallet, WalletSettings } from '../types';

export const DEFAULT_INCOME_CATEGORIES: readonly string[] = [text('Salary'), text('Stocks')];
export const DEFAULT_EXPENSE_CATEGORIES: readonly string[] = [
  text('Groceries'),
  text('Online shopping'),
  text('Eating out'),
  text('Bills'),
  text('Subscriptions'),
  text('Fees'),
];

/** A wallet as older versions stored it: what came later may be missing. */
export type StoredWallet = Pick<Wallet, 'transactions' | 'categories'> &
  Partial<Omit<Wallet, 'settings'>> & { readonly settings: Partial<WalletSettings> };

export function createEmptyState(options: Partial<WalletSettings> = {}): Wallet {
  const now = new Date().toISOString();
  return {
    openingBalance: 0,
    settings: {
      // Short, because it stands in the key of every stored record. It only tells wallets of one millisecond apart.
      walletId: `wallet-${now}-${Math.random().toString(36).slice(2, 6)}`,
      baseCurrency: 'USD',
      locale: 'en-US',
      language: 'en',
      languageOverride: 'app',
      numberStyle: 'auto',
      hourStyle: 'auto',
      dateOrder: 'regional',
      financialRevision: 0,
      currencyPrecision: standardCurrencyPrecision(),
      builtInCategories: defaultCategories(),
      cachedRates: {},
      createdAt: now,
      updatedAt: now,
      quickStartDismissed: false,
      autoLockSeconds: 0,
      backupReminder: 'off',
      biometricEnabled: false,
      transactionsAtLastBackup: 0,
      transactionsAtLastReminder: 0,
      cloud: {},
      ...options,
      walletName: requiredName(options.walletName ?? 'My Wallet', 'wallet'),
    },
    budgets: [],
    recurringEntries: [],
    transactions: [],
    tombstones: [],
    categories: defaultCategories(),
    categoryColors: {
      income: { ...DEFAULT_CATEGORY_COLORS.income },
      expense: { ...DEFAULT_CATEGORY_COLORS.expense },
    },
  };
}

/** Takes a wallet as it was stored, restored or received. What it lacks gets the meaning that it had back then. */
export function normalizeWalletState(stored: StoredWallet): Wallet {
  const whole = { ...stored, budgets: stored.budgets ?? [], recurringEntries: stored.recurringEntries ?? [] } as Wallet;
  const wallet = ensureCategoryIdentities(pinLocalWalletPrecision(whole));
  const empty = createEmptyState(wallet.settings);
  // Nothing tells what language a wallet without one was meant to follow.
  const { languageOverride: _, ...defaults } = empty.settings;
  return {
    ...empty,
    ...wallet,
    tombstones: wallet.tombstones ?? [],
    settings: { ...defaults, ...wallet.settings, ...normalizedSettings(wallet.settings) },
  };
}

function normalizedSettings(stored: Partial<WalletSettings>): Partial<WalletSettings> {
  const language = resolveLanguage(stored.language);
  const languageOverride = stored.languageOverride ?? (stored.language === language ? 'app' : stored.language);
  return {
    language,
    ...(languageOverride !== undefined && { languageOverride }),
    hourStyle: stored.hourStyle ?? 'auto',
    dateOrder: stored.dateOrder ?? 'regional',
    numberStyle: stored.numberStyle ?? (stored.language === 'ar' ? 'auto' : 'latn'),
    builtInCategories: stored.builtInCategories ?? { income: [], expense: [] },
    cachedRates: stored.cachedRates ?? {},
    cloud: normalizedCloud(stored.cloud ?? {}),
    transactionsAtLastBackup: stored.transactionsAtLastBackup ?? 0,
    transactionsAtLastReminder: stored.transactionsAtLastReminder ?? 0,
    walletId: stored.walletId ?? `wallet-${stored.createdAt ?? 'legacy'}`,
  };
}

/** Earlier versions kept an Apple sign-in and the Google account's name here. */
function normalizedCloud(stored: CloudSettings): CloudSettings {
  const { apple: _, google, ...cloud } = stored as CloudSettings & { apple?: unknown };
  if (!google) return cloud;
  const {
    email: __,
    displayName: ___,
    ...connection
  } = google as typeof google & Record<'email' | 'displayName', unknown>;
  return { ...cloud, google: connection };
}

function defaultCategories() {
  return { income: [...DEFAULT_INCOME_CATEGORIES], expense: [...DEFAULT_EXPENSE_CATEGORIES] };
}
