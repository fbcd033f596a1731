import type { Budget } from '../../ledger/types';
import { createPacer } from '../../platform/pacer';
import type { SyncUnitKey } from '../../vault/syncUnits';
import type { ResolvedValues } from './Choices';
import { type SyncContent, unitPlace } from './SyncContent';

/**
 * Two devices can each have set a limit for one category and period, and its spending would count towards both. The one
 * that its owner was asked about stays. Without a question, every device keeps the same one. Only for the end of a
 * merge: between two heads, an answer could change which one goes, and so raise the next question.
 */
export async function withSingleBudgets(content: SyncContent, resolved?: ResolvedValues): Promise<SyncContent> {
  const budgets: { readonly key: SyncUnitKey; readonly place: string; readonly isDecided: boolean }[] = [];
  const pace = createPacer();
  for (const [key, value] of content.units()) {
    await pace();
    const { letter, walletId, id } = unitPlace(key) ?? {};
    if (letter !== 'b') continue;
    const { period, category } = value as Budget;
    const place = JSON.stringify([walletId, period, category]);
    budgets.push({ key, place, isDecided: resolved?.has(`wallet/${walletId}/budget/${id}`) ?? false });
  }
  budgets.sort((a, b) => Number(b.isDecided) - Number(a.isDecided) || (a.key < b.key ? -1 : 1));
  const taken = new Set<string>();
  const surplus = new Map<SyncUnitKey, undefined>();
  for (const { key, place } of budgets) {
    if (taken.has(place)) surplus.set(key, undefined);
    taken.add(place);
  }
  return content.with(surplus);
}

/** The one that a device has for the same category and period. */
export function budgetInPlaceOf(budget: Budget, content: SyncContent, walletId: string): Budget | undefined {
  for (const [key, value] of content.unitsOfWallet(walletId)) {
    const { period, category } = value as Budget;
    if (unitPlace(key)?.letter === 'b' && period === budget.period && category === budget.category) {
      return value as Budget;
    }
  }
  return undefined;
}
