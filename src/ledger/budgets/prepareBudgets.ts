import { decimalToMinor, minorToDecimal } from '../../localization/money';
import { text } from '../../localization/translate';
import { secureRandomUUID } from '../../platform/crypto';
import { errorMessage } from '../../platform/errorMessage';
import { sharedCategoryNames } from '../categories/sharedCategories';
import { dateKey } from '../dates';
import { walletDigits } from '../recordDigits';
import { type BudgetRolloverChoice, updateBudgetRollover } from '../rollover';
import type { Budget, BudgetPeriod, DateKey, Minor, Wallet } from '../types';

/** A limit that cannot be saved. Its message names the category, so a page puts the reason into words by itself. */
export class BudgetLimitError extends Error {
  constructor(
    readonly category: string,
    /** English source text. */
    readonly reason: string,
  ) {
    super(`${category}: ${reason}`);
  }
}

/**
 * The wallet's budgets with one period's limits as typed. Texts and choices stand under keys such as "monthly:Food". A
 * budget about which nothing was changed stays as it is, so that no other one can keep it from being saved.
 */
export function prepareBudgets(
  wallet: Wallet,
  period: BudgetPeriod,
  limits: Readonly<Record<string, string>>,
  choices: Readonly<Record<string, BudgetRolloverChoice>> = {},
  today: DateKey = dateKey(new Date()),
): Budget[] {
  const names = sharedCategoryNames(wallet);
  const edited = new Set(names);
  const kept = wallet.budgets.filter((budget) => budget.period !== period || !edited.has(budget.category));
  const prepared = names.flatMap((category) => {
    const key = `${period}:${category}`;
    const typed = limits[key]?.trim();
    if (!typed) return [];
    const existing = wallet.budgets.find((budget) => budget.period === period && budget.category === category);
    const limit = budgetLimit(wallet, category, typed);
    if (existing?.limit === limit && !choices[key]) return existing;
    const budget: Budget = {
      ...existing,
      id: existing?.id ?? secureRandomUUID(),
      category,
      limit,
      currency: wallet.settings.baseCurrency,
      period,
    };
    return updateBudgetRollover(budget, existing, choices[key], today);
  });
  return [...kept, ...prepared];
}

export interface BudgetEdit {
  readonly period: BudgetPeriod;
  readonly category: string;
  /** As plain decimal text. */
  readonly limitText: string;
  readonly rollover: BudgetRolloverChoice;
}

/** The wallet's budgets with one of them as typed. */
export function withBudget(wallet: Wallet, { period, category, limitText, rollover }: BudgetEdit): Budget[] {
  // Two devices can each set one for the same category. The first of them stays, with its own limit.
  const others = wallet.budgets.filter((budget) => budget.period === period).reverse();
  const textOf = ({ limit }: Budget) => minorToDecimal(limit, wallet.settings.baseCurrency, walletDigits(wallet));
  const limits = Object.fromEntries(others.map((budget) => [`${period}:${budget.category}`, textOf(budget)]));
  const key = `${period}:${category}`;
  return prepareBudgets(wallet, period, { ...limits, [key]: limitText }, { [key]: rollover });
}

function budgetLimit(wallet: Wallet, category: string, typed: string): Minor {
  try {
    const limit = decimalToMinor(typed, wallet.settings.baseCurrency, 'typed', walletDigits(wallet));
    if (limit < 0) throw new Error('Enter zero or a positive limit. Leave blank to remove it.');
    return limit;
  } catch (error) {
    throw new BudgetLimitError(category, errorMessage(error, text('Check this limit.')));
  }
}
