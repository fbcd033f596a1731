import { useContext } from 'react';
import { isForecast } from '../../ledger/entryFields';
import type { Transaction } from '../../ledger/types';
import { tr } from '../../localization/translate';
import { useToday } from '../../ui/dates/useToday';
import type { RowMenuItem } from '../../ui/menus/RowMenu';
import { entryDay } from './entryTexts';
import { TransactionActionsContext } from './transactionActions';

interface TransactionMenuOptions {
  readonly categoryName: string;
  readonly onOpenDate?: (() => void) | undefined;
  readonly onOpenCategory?: (() => void) | undefined;
}

/** What a long press on an entry offers. */
export function useTransactionMenu(
  transaction: Transaction,
  { categoryName, onOpenDate, onOpenCategory }: TransactionMenuOptions,
): readonly RowMenuItem[] {
  const act = useContext(TransactionActionsContext);
  const changes = isForecast(transaction) ? undefined : act;
  const day = entryDay(transaction, useToday());
  const items: (RowMenuItem | undefined)[] = [
    changes && { id: 'edit', label: tr('Edit transaction'), onPress: () => changes(transaction, 'edit') },
    onOpenDate && { id: 'day', label: tr('View {date} in Calendar', undefined, { date: day }), onPress: onOpenDate },
    onOpenCategory && {
      id: 'category',
      label: tr('View {category} activity', undefined, { category: { kind: 'user', value: categoryName } }),
      onPress: onOpenCategory,
    },
    changes && {
      id: 'delete',
      label: tr('Delete transaction'),
      destructive: true,
      onPress: () => changes(transaction, 'delete'),
    },
  ];
  return items.filter((item) => item !== undefined);
}
