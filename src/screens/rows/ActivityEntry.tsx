import { memo } from 'react';
import type { Transaction } from '../../ledger/types';
import { RowMenu } from '../../ui/menus/RowMenu';
import { ActivityGroup } from './ActivityGroup';
import { CompactTransactionRow } from './CompactTransactionRow';
import { menuAccessibilityActions } from './rowActions';
import { TransactionRow } from './TransactionRow';
import { useTransactionMenu } from './useTransactionMenu';

interface ActivityEntryProps {
  readonly transaction: Transaction;
  readonly categoryName: string;
  readonly categoryColor: string;
  readonly isFirst: boolean;
  readonly isLast: boolean;
  readonly selected: boolean;
  /** Grows with every change of language or formats, so that the row draws again. */
  readonly presentation: number;
  /** On one line, where a heading tells the day. */
  readonly compact?: boolean;
  readonly onOpenTransaction: (entry: Transaction) => void;
  /** Absent in a list of one day. */
  readonly onOpenDate?: (entry: Transaction) => void;
  readonly onOpenCategory?: (entry: Transaction) => void;
}

/** An entry in a list, with its share of the card that holds its group. */
// After every save the list asks for all of its rows, and nearly all of them are as they were.
export const ActivityEntry = memo(function ActivityEntry({
  transaction,
  categoryName,
  categoryColor,
  isFirst,
  isLast,
  selected,
  compact = false,
  onOpenTransaction,
  onOpenDate,
  onOpenCategory,
}: ActivityEntryProps) {
  const openDate = onOpenDate && (() => onOpenDate(transaction));
  const openCategory = onOpenCategory && (() => onOpenCategory(transaction));
  const menu = useTransactionMenu(transaction, {
    categoryName,
    onOpenDate: openDate,
    onOpenCategory: openCategory,
  });
  const row = {
    transaction,
    categoryDisplayName: categoryName,
    categoryColor,
    isLast,
    selected,
    onPress: () => onOpenTransaction(transaction),
    menuActions: menuAccessibilityActions(menu),
  };
  return (
    <ActivityGroup first={isFirst} last={isLast}>
      <RowMenu items={menu}>
        {compact ? (
          <CompactTransactionRow {...row} />
        ) : (
          <TransactionRow
            {...row}
            showDate={openDate !== undefined}
            onDatePress={openDate}
            onCategoryPress={openCategory}
          />
        )}
      </RowMenu>
    </ActivityGroup>
  );
});
