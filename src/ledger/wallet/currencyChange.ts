import { assertNewCurrency, currencyMinorDigits, standardCurrencyPrecision } from '../../localization/currencies';
import { decimalToMinor } from '../../localization/money';
import { omit, withFieldsOf } from '../fields';
import { assertWalletCapacity } from '../limits';
import { nameIssue, requiredName } from '../names';
import { walletCurrencies, walletDigits } from '../recordDigits';
import type { WalletChange, WalletContext } from '../requests';
import type { Minor, Timestamp, Wallet } from '../types';
import { assertWalletContext, captureWalletContext, nextFinancialRevision } from '../walletContext';
import { replaceWallets } from '../wallets';
import { createEmptyState } from './create';

/** What ties a wallet's amounts to its currency, so that it can't be changed in place. */
export type CurrencyChangeBlocker =
  'transactions' | 'openingBalance' | 'budgets' | 'schedules' | 'transfers' | 'history';

export interface CurrencyChangeRequest {
  readonly currency: string;
  readonly name: string;
  readonly reuseCategories?: boolean;
  readonly newWallet?: boolean;
  readonly openingBalanceText?: string;
}

/** What will be stored, for the person to review; `source` and `sourceBasis` tell whether it still holds. */
export interface CurrencyChangePreview {
  readonly mode: 'change' | 'new';
  readonly request: CurrencyChangeRequest;
  readonly source: WalletContext;
  readonly sourceBasis: string;
  readonly destinationId?: string;
  readonly destination: Wallet;
  readonly blockers: readonly CurrencyChangeBlocker[];
  readonly reusedCategories: number;
  /** The categories can't be reused safely. */
  readonly cleanOnly: boolean;
}

export function currencyChangeBlockers(wallet: Wallet, wallets: readonly Wallet[] = [wallet]): CurrencyChangeBlocker[] {
  const { settings, transactions } = wallet;
  const linksHere = ({ transactions: entries }: Wallet) =>
    entries.some(({ linkedWalletId }) => linkedWalletId === settings.walletId);
  const found: Readonly<Record<CurrencyChangeBlocker, boolean>> = {
    transactions: transactions.length > 0,
    openingBalance: wallet.openingBalance !== 0 || settings.openingBalanceConfirmed === true,
    budgets: wallet.budgets.length > 0,
    schedules: wallet.recurringEntries.length > 0,
    transfers: transactions.some(({ transferGroupId }) => transferGroupId) || wallets.some(linksHere),
    history: hasHistory(wallet),
  };
  return (Object.keys(found) as CurrencyChangeBlocker[]).filter((blocker) => found[blocker]);
}

function hasHistory({ settings, tombstones }: Wallet): boolean {
  return Boolean(
    settings.savingsGoals?.length ||
      settings.debts?.length ||
      tombstones.length ||
      settings.lastReconciliation ||
      Object.keys(settings.cachedRates).length ||
      settings.transactionReminderSequence,
  );
}

/** Which record a preview rests on. To write a long wallet out and compare the texts would hold up the page. */
const sources = new WeakMap<CurrencyChangePreview, Wallet>();

/** A pure function of its arguments, so that applying the preview can tell whether anything moved in between. */
export function previewCurrencyChange(
  wallet: Wallet,
  wallets: readonly Wallet[],
  request: CurrencyChangeRequest,
  destinationId?: string,
  now: Timestamp = new Date().toISOString(),
): CurrencyChangePreview {
  assertNewCurrency(request.currency);
  const checked = { ...request, name: requiredName(request.name, 'wallet') };
  const blockers = currencyChangeBlockers(wallet, wallets);
  const mode = request.newWallet || blockers.length > 0 ? 'new' : 'change';
  if (!request.newWallet && request.currency === wallet.settings.baseCurrency) {
    throw new Error('Choose another currency or create a new wallet.');
  }
  const cleanOnly = !categoriesAreReusable(wallet);
  const reuse = mode === 'new' && request.reuseCategories === true && !cleanOnly;
  const destination =
    mode === 'new'
      ? newWallet(wallet, checked, { walletId: freshId(wallets, destinationId), reuse, now })
      : inNewCurrency(wallet, request.currency, now);
  assertWalletCapacity(mode === 'new' ? [...wallets, destination] : wallets);
  const { income, expense } = destination.categories;
  const preview: CurrencyChangePreview = {
    mode,
    request: checked,
    source: captureWalletContext(wallet),
    get sourceBasis() {
      return JSON.stringify(wallet);
    },
    ...(destinationId !== undefined && { destinationId }),
    destination,
    blockers,
    reusedCategories: reuse ? income.length + expense.length : 0,
    cleanOnly,
  };
  sources.set(preview, wallet);
  return preview;
}

function freshId(wallets: readonly Wallet[], id: string | undefined): string {
  if (!id || wallets.some(({ settings }) => settings.walletId === id)) {
    throw new Error('Please reopen the new wallet preview.');
  }
  return id;
}

function startingBalance({ currency, openingBalanceText }: CurrencyChangeRequest): Minor {
  if (!openingBalanceText?.trim()) {
    throw new Error('Enter the starting balance. Enter 0 only when the balance is zero.');
  }
  return decimalToMinor(openingBalanceText, currency, 'typed', currencyMinorDigits(currency));
}

function categoriesAreReusable({ categories, categoryColors }: Wallet): boolean {
  return (['income', 'expense'] as const).every((type) => {
    const names = new Set(categories[type]);
    return (
      names.size === categories[type].length &&
      categories[type].every((name) => nameIssue(name, 'category') === undefined) &&
      Object.entries(categoryColors[type]).every(([name, color]) => names.has(name) && /^#[0-9a-f]{6}$/i.test(color))
    );
  });
}

function inNewCurrency(wallet: Wallet, baseCurrency: string, updatedAt: Timestamp): Wallet {
  return {
    ...wallet,
    settings: {
      ...omit(wallet.settings, ['ratePolicies']), // they lead into the old currency
      baseCurrency,
      financialRevision: nextFinancialRevision(wallet.settings),
      currencyPrecision: standardCurrencyPrecision(),
      cachedRates: {},
      updatedAt,
    },
  };
}

function newWallet(
  source: Wallet,
  request: CurrencyChangeRequest,
  { walletId, reuse, now }: { readonly walletId: string; readonly reuse: boolean; readonly now: Timestamp },
): Wallet {
  const openingBalance = startingBalance(request);
  const { locale, language, languageOverride, numberStyle, hourStyle, dateOrder, autoLockSeconds, cloud } =
    source.settings;
  const empty = createEmptyState({
    walletId,
    walletName: request.name,
    baseCurrency: request.currency,
    locale,
    language,
    formattingScope: 'device',
    languageOverride: languageOverride ?? 'app',
    numberStyle: numberStyle ?? 'auto',
    hourStyle: hourStyle ?? 'auto',
    dateOrder: dateOrder ?? 'regional',
    autoLockSeconds,
    createdAt: now,
    updatedAt: now,
    openingBalanceConfirmed: true,
    cloud,
  });
  if (!reuse) return { ...empty, openingBalance };
  const { categories, categoryColors, settings } = source;
  const builtInCategories = settings.builtInCategories ?? { income: [], expense: [] };
  // Without these two the formats above would give way to the device's.
  const formatted = withFieldsOf(empty.settings, settings, ['formattingScope', 'regionMode']);
  return { ...empty, openingBalance, categories, categoryColors, settings: { ...formatted, builtInCategories } };
}

export function applyCurrencyPreview(
  wallet: Wallet,
  wallets: readonly Wallet[],
  preview: CurrencyChangePreview,
): WalletChange {
  assertWalletContext(wallet, preview.source);
  const { request, destinationId, destination } = preview;
  const unchanged = () => {
    const again = previewCurrencyChange(wallet, wallets, request, destinationId, destination.settings.updatedAt);
    return again.mode === preview.mode && JSON.stringify(again.destination) === JSON.stringify(destination);
  };
  const sameSource = sources.get(preview) === wallet || JSON.stringify(wallet) === preview.sourceBasis;
  if (!sameSource || !unchanged()) {
    throw new Error('The wallet changed. Review the new wallet preview again.');
  }
  return {
    wallet: destination,
    wallets: preview.mode === 'new' ? [...wallets, destination] : replaceWallets(wallets, destination),
    activeWalletId: destination.settings.walletId,
  };
}

/** No ordinary edit changes what a wallet's amounts mean. */
export function assertSafeCurrencyEdits(
  previous: readonly Wallet[],
  next: readonly Wallet[],
  restoredWalletId?: string,
): void {
  const nextById = new Map(next.map((wallet) => [wallet.settings.walletId, wallet]));
  for (const before of previous) {
    const after = nextById.get(before.settings.walletId);
    if (!after) continue;
    const advanced = after.settings.financialRevision === nextFinancialRevision(before.settings);
    if (before.settings.walletId === restoredWalletId) {
      if (!advanced) throw new Error('Please reopen the backup preview.');
    } else if (before.settings.baseCurrency === after.settings.baseCurrency) {
      assertSameDigits(before, after);
    } else {
      if (currencyChangeBlockers(before, previous).length > 0 || currencyChangeBlockers(after, next).length > 0) {
        throw new Error('This wallet has financial history. Start a wallet in another currency instead.');
      }
      if (!advanced) throw new Error('Review the currency change before saving.');
    }
  }
}

function assertSameDigits(before: Wallet, after: Wallet): void {
  if (before.settings.currencyPrecision === after.settings.currencyPrecision) return;
  if (walletCurrencies(before).some((code) => walletDigits(before, code) !== walletDigits(after, code))) {
    throw new Error('The saved decimal settings cannot be changed by an ordinary edit. No amounts were changed.');
  }
}
