import { applyCategoryAction, type CategoryAction } from '../../ledger/categories/actions';
import { categoryColorIssue, withCategoryColor } from '../../ledger/categories/colors';
import type { EntryType } from '../../ledger/types';
import { commitWalletState, noticeFailure } from '../commits';
import type { Root } from '../root';

export function changeCategoryColor(root: Root, type: EntryType, name: string, color: string): Promise<void> {
  return noticeFailure(root, () =>
    commitWalletState(root, (wallet) => {
      const issue = categoryColorIssue(wallet, type, color, name);
      if (issue) throw new Error(issue);
      return { wallet: withCategoryColor(wallet, type, name, color) };
    }),
  );
}

export async function changeCategory(root: Root, action: CategoryAction): Promise<void> {
  await commitWalletState(root, (wallet) => ({ wallet: applyCategoryAction(wallet, action) }));
}
