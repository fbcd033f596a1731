import {
  categoryColorIssue,
  getCategoryColor,
  getDistinctCategoryColor,
  newCategoryColorIssue,
  normalizeHexColor,
  withCategoryColor,
} from '../categories/colors';
import { registerTransactionCategories } from '../categories/registration';
import { sharedCategoryNames } from '../categories/sharedCategories';
import { entryCategoryType } from '../entryFields';
import { definedFields } from '../fields';
import { mapRecords } from '../mapRecords';
import { requiredName } from '../names';
import { policyRateUse, saveRatePolicy } from '../rates/savedRates';
import { startRepeat } from '../recurring/schedules';
import type { TransactionInput } from '../requests';
import type { CachedRate, RecurringRule, Transaction, Wallet } from '../types';
import { prepareTransaction } from './prepare';

/**
 * The wallet with the requested entry saved, and with all that comes with it: a reviewed saved rate, the category and
 * its colour, a schedule, the last rate used. There is no entry where a balance needs no correction.
 */
export function applyTransactionInput(
  wallet: Wallet,
  input: TransactionInput,
  editId?: string,
): { readonly wallet: Wallet; readonly entry?: Transaction } {
  const name = requiredName(input.name, 'entry');
  const category = requiredName(input.category, 'category');
  const reviewed = applyRateReview(wallet, { ...input, name, category });
  const entry = prepareTransaction(reviewed.wallet, reviewed.input, editId);
  if (!entry) return { wallet: reviewed.wallet };
  const saved = withEntry(reviewed.wallet, entry, input, editId);
  if (entry.action === 'moved') return saved;
  // A split entry keeps the category of its first share, which has a colour of its own.
  const color = entry.category === category ? input.categoryColor : undefined;
  return { ...saved, wallet: withCategories(saved.wallet, entry, color) };
}

/** A reviewed saved rate is saved first; the entry then uses it. */
function applyRateReview(wallet: Wallet, input: TransactionInput): { wallet: Wallet; input: TransactionInput } {
  const review = input.ratePolicyReview;
  if (!review) return { wallet, input };
  const saved = saveRatePolicy(wallet, review);
  const policy = saved.settings.ratePolicies?.find(({ from }) => from === input.currency.toUpperCase());
  if (review.scope === 'transaction' || !policy) return { wallet: saved, input };
  const { rateText, quote: rateQuote } = policy.origin;
  const rate = { rateUse: policyRateUse(policy), rateText, rateQuote, exchangeRate: Number(rateText) };
  return { wallet: saved, input: { ...input, ...rate } };
}

function withEntry(
  wallet: Wallet,
  entry: Transaction,
  input: TransactionInput,
  editId: string | undefined,
): { wallet: Wallet; entry: Transaction } {
  const existing = editId === undefined ? undefined : wallet.transactions.find(({ id }) => id === editId);
  const settings = {
    ...wallet.settings,
    cachedRates: { ...wallet.settings.cachedRates, ...lastRate(entry, existing) },
    updatedAt: new Date().toISOString(),
  };
  if (existing) {
    const transactions = mapRecords(wallet.transactions, (other) => (other === existing ? entry : other));
    return { wallet: { ...wallet, settings, transactions }, entry };
  }
  const { rules, transaction } = firstOccurrence(entry, input);
  const recurringEntries = rules.length > 0 ? [...rules, ...wallet.recurringEntries] : wallet.recurringEntries;
  const transactions = [transaction].concat(wallet.transactions); // newest first
  return { wallet: { ...wallet, settings, recurringEntries, transactions }, entry: transaction };
}

function firstOccurrence(
  entry: Transaction,
  input: TransactionInput,
): { rules: RecurringRule[]; transaction: Transaction } {
  if (!input.recurringFrequency) return { rules: [], transaction: entry };
  const { rule, transaction } = startRepeat(
    entry,
    input.recurringFrequency,
    input.recurringMode,
    input.recurringInterval,
  );
  return { rules: [rule], transaction };
}

/** What the editor offers the next time for this pair of currencies: not the rate of an old entry that kept its own. */
function lastRate(entry: Transaction, existing: Transaction | undefined): Readonly<Record<string, CachedRate>> {
  if (entry.originalCurrency === entry.baseCurrency) return {};
  if (existing?.originalCurrency === entry.originalCurrency && existing.rateText === entry.rateText) return {};
  const origin = entry.rateUse?.origin;
  const cached: CachedRate = definedFields({
    rate: entry.exchangeRate,
    rateText: entry.rateText,
    origin,
    timestamp: origin?.confirmedAt ?? entry.exchangeRateTimestamp,
  });
  return { [`${entry.originalCurrency}/${entry.baseCurrency}`]: cached };
}

/** Lists the entry's categories. A colour that looks like another one gives way to one that can be told apart. */
function withCategories(wallet: Wallet, entry: Transaction, requestedColor: string | undefined): Wallet {
  const type = entryCategoryType(entry);
  const { category } = entry;
  const known = sharedCategoryNames(wallet).includes(category);
  const current = known ? getCategoryColor(wallet, type, category) : undefined;
  const wanted = normalizeHexColor(requestedColor) ?? current;
  const issue =
    wanted === undefined || wanted === current
      ? undefined
      : known
        ? categoryColorIssue(wallet, type, wanted, category)
        : newCategoryColorIssue(wallet, wanted);
  const color = wanted && !issue ? wanted : getDistinctCategoryColor(wallet, type, category);
  const names = wallet.categories[type];
  const listed = names.includes(category)
    ? wallet
    : { ...wallet, categories: { ...wallet.categories, [type]: [...names, category] } };
  return registerTransactionCategories(withCategoryColor(listed, type, category, color), [entry]);
}
