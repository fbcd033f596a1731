/** Entries bring their categories along: a new one joins its list and takes a colour far from all others. */

import { ownValue } from '../../platform/ownValue';
import { entryCategoryType } from '../entryFields';
import { VAULT_LIMITS } from '../limits';
import { categoryAllocations } from '../splits';
import type { ByEntryType, CategoryIdentity, EntryType, Transaction, Wallet } from '../types';
import {
  candidateColors,
  categoryColorEntries,
  categoryColors,
  colorDistance,
  DISTINCT_DISTANCE,
  normalizeHexColor,
} from './colors';

type NewCategory = Pick<CategoryIdentity, 'type' | 'name'>;

/** The very same wallet when it lists every category of the entries. */
export function registerTransactionCategories(wallet: Wallet, transactions: readonly Transaction[]): Wallet {
  return listCategories(wallet, missingCategories(wallet, transactions));
}

export function listCategories(wallet: Wallet, additions: readonly NewCategory[]): Wallet {
  if (additions.length === 0) return wallet;
  const choice = new ColorChoice(categoryColorEntries(wallet).map(({ color }) => color));
  const colors = {
    income: new Map(Object.entries(wallet.categoryColors.income)),
    expense: new Map(Object.entries(wallet.categoryColors.expense)),
  };
  for (const { type, name } of additions) {
    const kept = normalizeHexColor(ownValue(wallet.categoryColors[type], name));
    const color = kept ?? choice.farthest();
    choice.take(color);
    colors[type].set(name, color);
  }
  const namesOf = (type: EntryType) => [
    ...wallet.categories[type],
    ...additions.flatMap((addition) => (addition.type === type ? [addition.name] : [])),
  ];
  return {
    ...wallet,
    categories: { income: namesOf('income'), expense: namesOf('expense') },
    categoryColors: { income: Object.fromEntries(colors.income), expense: Object.fromEntries(colors.expense) },
  };
}

function missingCategories(wallet: Wallet, transactions: readonly Transaction[]): NewCategory[] {
  const listed: ByEntryType<Set<string>> = {
    income: new Set(wallet.categories.income),
    expense: new Set(wallet.categories.expense),
  };
  const missing: NewCategory[] = [];
  for (const entry of transactions) {
    const type = entryCategoryType(entry);
    for (const { category: name } of categoryAllocations(entry)) {
      if (listed[type].has(name)) continue;
      listed[type].add(name);
      missing.push({ type, name });
      if (listed[type].size > VAULT_LIMITS.categoriesPerKind) {
        throw new Error('The wallet exceeds its supported collection capacity. No changes were saved.');
      }
    }
  }
  return missing;
}

/** How far each candidate lies from the nearest colour in use. */
class ColorChoice {
  private readonly distances = candidateColors.map(() => Number.POSITIVE_INFINITY);

  constructor(used: readonly string[]) {
    for (const color of used) this.take(color);
  }

  take(color: string): void {
    for (const [index, candidate] of candidateColors.entries()) {
      this.distances[index] = Math.min(this.distances[index] as number, colorDistance(candidate, color));
    }
  }

  /** From the palette for as long as one of its colours can be told apart. */
  farthest(): string {
    const inPalette = this.distances.slice(0, categoryColors.length);
    const farthestInPalette = Math.max(...inPalette);
    const index =
      farthestInPalette >= DISTINCT_DISTANCE
        ? inPalette.indexOf(farthestInPalette)
        : this.distances.indexOf(Math.max(...this.distances));
    return candidateColors[index] as string;
  }
}
