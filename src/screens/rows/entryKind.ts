import { entryAction } from '../../ledger/entryFields';
import type { Transaction } from '../../ledger/types';
import { text } from '../../localization/translate';
import type { IconName } from '../../ui/icons/iconSymbols';

interface EntryKind {
  /** English source text. */
  readonly label: string;
  readonly icon: IconName;
  /** Neither earned nor spent: the money moved between wallets, or a balance was put right. */
  readonly neutral: boolean;
  /** Its direction alone does not tell what it is. */
  readonly special: boolean;
}

export function entryKind(entry: Transaction): EntryKind {
  const income = entry.type === 'income';
  switch (entryAction(entry)) {
    case 'moved': {
      const label = income ? text('Transfer in') : text('Transfer out');
      return { label, icon: 'swap-horizontal', neutral: true, special: true };
    }
    case 'refunded':
      return { label: text('Refund'), icon: 'return-down-back', neutral: false, special: true };
    case 'adjusted':
      return { label: text('Balance correction'), icon: 'options-outline', neutral: true, special: true };
    default:
      return income
        ? { label: text('Income (entry)'), icon: 'arrow-down', neutral: false, special: false }
        : { label: text('Expense'), icon: 'arrow-up', neutral: false, special: false };
  }
}
