import type { EntryType, Wallet } from '../../ledger/types';
import { tr } from '../../localization/translate';

/** The name to show for a category: built-in names are translated, the user's own stay as typed. */
export function categoryLabel(wallet: Wallet, _type: EntryType, name: string): string {
  const { income, expense } = wallet.settings.builtInCategories;
  return income.includes(name) || expense.includes(name) ? tr(name) : name;
}
