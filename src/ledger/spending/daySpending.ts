import { expenseContribution } from '../balances';
import { categoryAllocations } from '../splits';
import type { Minor, Transaction } from '../types';

/**
 * What was spent, refunds subtracted, in all and by category. Plain numbers are exact here: no wallet is saved whose
 * entries add up to more.
 */
export class Spending {
  amount: Minor = 0;
  readonly categories = new Map<string, Minor>();

  include({ amount, categories }: Pick<Spending, 'amount' | 'categories'>): void {
    this.amount += amount;
    for (const [category, share] of categories) this.add(category, share);
  }

  add(category: string, amount: Minor): void {
    this.categories.set(category, (this.categories.get(category) ?? 0) + amount);
  }
}

const known = new WeakMap<readonly Transaction[], Spending>();

/** The spending of one day's entries. `entriesByDay` keeps the list of a day that no change has touched. */
export function daySpending(entries: readonly Transaction[]): Spending {
  const remembered = known.get(entries);
  if (remembered) return remembered;
  const spending = new Spending();
  for (const entry of entries) {
    const contribution = expenseContribution(entry);
    if (contribution === 0) continue;
    spending.amount += contribution;
    for (const { category, amount } of categoryAllocations(entry)) {
      spending.add(category, contribution < 0 ? -amount : amount);
    }
  }
  known.set(entries, spending);
  return spending;
}
