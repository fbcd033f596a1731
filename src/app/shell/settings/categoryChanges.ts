import { buildCategoryActivityFilter } from '../../../ledger/activity/activity';
import type { CategoryAction } from '../../../ledger/categories/actions';
import { changeCategory } from '../../commands/categories';
import { unlockedVault } from '../../root';
import type { Shell } from '../shell';

/** Changes a category, and keeps the filter of the activity on what has become of it. */
export async function changeFilteredCategory({ root, view }: Shell, action: CategoryAction): Promise<void> {
  const nameOf = (id: string) =>
    unlockedVault(root)?.wallet.settings.categoryIdentities?.find((identity) => identity.id === id)?.name;
  const earlierName = action.kind === 'add' ? undefined : nameOf(action.id);
  await changeCategory(root, action);
  const { categoryFilter } = view.get();
  const wallet = unlockedVault(root)?.wallet;
  if (!wallet || !categoryFilter || action.kind === 'add') return;
  const name = nameOf(action.kind === 'merge' ? action.targetId : action.id);
  const selections = categoryFilter.selections.flatMap((selection) => {
    if (selection.category !== earlierName) return [selection];
    return name === undefined ? [] : [{ ...selection, category: name }];
  });
  view.set({ categoryFilter: buildCategoryActivityFilter(wallet, selections, categoryFilter.period) });
}
