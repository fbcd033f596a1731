/** One amount shared out over several categories. The entry itself keeps the category of its first share. */
import { safeMoneyNumber } from '../localization/money';
import { text } from '../localization/translate';
import { nameIssue, requiredName } from './names';
import { optionalRecordField } from './recordFields';
import type { Minor, Transaction, TransactionSplit } from './types';

export const MAX_SPLITS = 20;
export const SPLIT_ISSUE = text(
  'Enter 2 to 20 different categories with positive amounts that add up to the transaction total.',
);
export const SPLIT_SCOPE_ISSUE = text('Transfers, balance corrections and repeating entries cannot be split.');

type SplitScope = Pick<
  Transaction,
  'action' | 'recurringEntryId' | 'transferGroupId' | 'linkedWalletId' | 'occurrenceKey'
>;

export function canSplit(entry: SplitScope): boolean {
  if (entry.action === 'moved' || entry.action === 'adjusted') return false;
  return !(entry.recurringEntryId || entry.transferGroupId || entry.linkedWalletId || entry.occurrenceKey);
}

/** Shares the wallet amount in proportion to what was entered; units left over go to the largest remainders. */
export function allocateSplits(
  shares: readonly Pick<TransactionSplit, 'category' | 'originalAmount'>[],
  originalTotal: Minor,
  baseTotal: Minor,
): TransactionSplit[] {
  const validTotals = isPositive(originalTotal) && isPositive(baseTotal);
  if (shares.length < 2 || shares.length > MAX_SPLITS || !validTotals) throw new Error(SPLIT_ISSUE);
  const named = namedShares(shares);
  if (exactSum(named.map((share) => share.originalAmount)) !== BigInt(originalTotal)) throw new Error(SPLIT_ISSUE);

  const divisor = BigInt(originalTotal);
  const parts = named.map((share) => {
    const product = BigInt(baseTotal) * BigInt(share.originalAmount);
    return { ...share, amount: Number(product / divisor), remainder: product % divisor };
  });
  const left = baseTotal - parts.reduce((sum, part) => sum + part.amount, 0);
  const receivers = new Set([...parts].sort((a, b) => Number(b.remainder - a.remainder)).slice(0, left));
  return parts.map((part) => ({
    category: part.category,
    originalAmount: part.originalAmount,
    amount: part.amount + (receivers.has(part) ? 1 : 0),
  }));
}

/** Judges a stored entry whose own amounts are known to be whole numbers. */
export function validTransactionSplits(entry: Transaction): boolean {
  const splits: unknown = entry.splits;
  if (splits === undefined) return true;
  if (!Array.isArray(splits) || splits.length < 2 || splits.length > MAX_SPLITS || !canSplit(entry)) return false;
  if (!splits.every(validShare) || new Set(splits.map((share) => share.category)).size < splits.length) return false;
  return (
    addsUpTo(
      entry.originalAmount,
      splits.map((share) => share.originalAmount),
    ) &&
    addsUpTo(
      entry.amount,
      splits.map((share) => share.amount),
    ) &&
    entry.category === splits[0]?.category &&
    entry.categoryId === splits[0]?.categoryId
  );
}

/** What to count per category: the shares, or the whole entry as one. It stands for itself: a copy takes six times as long. */
export function categoryAllocations(entry: Transaction): readonly TransactionSplit[] {
  return entry.splits ?? [entry];
}

/** The entry with one category replaced. A share that meets another of its new category joins it. */
export function remapSplitCategory(
  entry: Transaction,
  categoryId: string,
  newName: string,
  newCategoryId: string,
): Transaction {
  if (!entry.splits) {
    return entry.categoryId === categoryId ? { ...entry, category: newName, categoryId: newCategoryId } : entry;
  }
  if (!entry.splits.some((share) => share.categoryId === categoryId)) return entry;
  const shares = new Map<unknown, TransactionSplit>();
  for (const share of entry.splits) {
    const moved = share.categoryId === categoryId ? { ...share, category: newName, categoryId: newCategoryId } : share;
    const identity = moved.categoryId ?? moved;
    const met = shares.get(identity);
    shares.set(identity, met ? joinShares(met, moved) : moved);
  }
  const splits = [...shares.values()] as [TransactionSplit, ...TransactionSplit[]];
  const { splits: _, categoryId: __, ...whole } = entry;
  const renamed = { ...whole, ...categoryOf(splits[0]) };
  return splits.length > 1 ? { ...renamed, splits } : renamed;
}

function categoryOf({ category, categoryId }: Pick<TransactionSplit, 'category' | 'categoryId'>) {
  return categoryId === undefined ? { category } : { category, categoryId };
}

function namedShares(shares: readonly Pick<TransactionSplit, 'category' | 'originalAmount'>[]) {
  const seen = new Set<string>();
  return shares.map(({ category, originalAmount }) => {
    const name = requiredName(category, 'category');
    if (seen.has(name) || !isPositive(originalAmount)) throw new Error(SPLIT_ISSUE);
    seen.add(name);
    return { category: name, originalAmount };
  });
}

function joinShares(met: TransactionSplit, joining: TransactionSplit): TransactionSplit {
  return {
    ...met,
    originalAmount: safeMoneyNumber(met.originalAmount + joining.originalAmount),
    amount: safeMoneyNumber(met.amount + joining.amount),
  };
}

function validShare(value: unknown): value is TransactionSplit {
  if (typeof value !== 'object' || value === null) return false;
  const share = value as TransactionSplit;
  return (
    nameIssue(share.category, 'category') === undefined &&
    optionalRecordField(share.categoryId, isCategoryId) &&
    isPositive(share.originalAmount) &&
    Number.isSafeInteger(share.amount) &&
    share.amount >= 0
  );
}

export function isCategoryId(value: unknown): value is string {
  return typeof value === 'string' && /^cat-[0-9a-f]{64}$/.test(value);
}

const isPositive = (amount: unknown) => Number.isSafeInteger(amount) && (amount as number) >= 1;
const exactSum = (amounts: readonly Minor[]) => amounts.reduce((sum, amount) => sum + BigInt(amount), 0n);
const addsUpTo = (total: Minor, parts: readonly Minor[]) =>
  Number.isSafeInteger(total) && exactSum(parts) === BigInt(total);
