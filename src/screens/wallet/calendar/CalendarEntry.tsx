import type { Transaction } from '../../../ledger/types';
import { RowMenu } from '../../../ui/menus/RowMenu';
import { ActivityGroup } from '../rows/ActivityGroup';
import { menuAccessibilityActions } from '../rows/rowActions';
import { TransactionRow } from '../rows/TransactionRow';
import { useTransactionMenu } from '../rows/useTransactionMenu';

interface CalendarEntryProps {
  readonly transaction: Transaction;
  readonly categoryName: string;
  readonly categoryColor: string;
  readonly isFirst: boolean;
  readonly isLast: boolean;
  readonly selected: boolean;
  readonly onOpenTransaction: (entry: Transaction) => void;
}

/** An entry among those of its day, with its share of the card that holds them. */
export function CalendarEntry({
  transaction,
  categoryName,
  categoryColor,
  isFirst,
  isLast,
  selected,
  onOpenTransaction,
}: CalendarEntryProps) {
  const menu = useTransactionMenu(transaction, { recorded: transaction.status !== 'projected', categoryName });
  return (
    <ActivityGroup first={isFirst} last={isLast}>
      <RowMenu items={menu}>
        <TransactionRow
          transaction={transaction}
          categoryDisplayName={categoryName}
          categoryColor={categoryColor}
          showDate={false}
          isLast={isLast}
          selected={selected}
          onPress={() => onOpenTransaction(transaction)}
          menuActions={menuAccessibilityActions(menu)}
        />
      </RowMenu>
    </ActivityGroup>
  );
}
