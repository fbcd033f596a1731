import { sharedCategoryItems } from '../../../ledger/categories/sharedCategories';
import type { CategoryIdentity, Wallet } from '../../../ledger/types';
import { searchKey } from '../../../localization/searchKey';
import { categoryLabel } from '../../../ui/display/categoryLabel';

/** A category as people see it: one name, in whichever lists it stands. */
export interface CategoryChoice extends CategoryIdentity {
  /** Translated if the category is a built-in one. */
  readonly label: string;
}

export function categoryChoices(wallet: Wallet): readonly CategoryChoice[] {
  return sharedCategoryItems(wallet).map((item) => ({ ...item, label: categoryLabel(wallet, item.type, item.name) }));
}

export function matchingChoices(choices: readonly CategoryChoice[], search: string): readonly CategoryChoice[] {
  const wanted = searchKey(search);
  return choices.filter(({ label }) => searchKey(label).includes(wanted));
}
