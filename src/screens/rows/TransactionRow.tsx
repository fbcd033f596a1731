import type { Transaction } from '../../ledger/types';
import { useToday } from '../../ui/dates/useToday';
import { DirectionBadge } from './DirectionBadge';
import { EntryLine } from './EntryLine';
import { EntryRow } from './EntryRow';
import { entryStanding } from './entryStanding';
import { entryLabel, entryTexts } from './entryTexts';
import type { MenuAccessibilityActions } from './rowActions';

interface TransactionRowProps {
  readonly transaction: Transaction;
  readonly categoryColor: string;
  readonly categoryDisplayName?: string;
  /** Off in a list of one day. */
  readonly showDate?: boolean;
  readonly isLast?: boolean;
  readonly selected?: boolean;
  readonly onPress?: (() => void) | undefined;
  /** With these, the date and the category are targets of their own. */
  readonly onDatePress?: (() => void) | undefined;
  readonly onCategoryPress?: (() => void) | undefined;
  readonly onLongPress?: () => void;
  readonly menuActions?: MenuAccessibilityActions;
}

/** An entry with its category, and with its date where the list does not tell it. */
export function TransactionRow({
  transaction,
  categoryColor,
  categoryDisplayName = transaction.category,
  showDate = true,
  isLast = false,
  selected = false,
  onPress,
  onDatePress,
  onCategoryPress,
  onLongPress,
  menuActions = [],
}: TransactionRowProps) {
  const today = useToday();
  const standing = entryStanding(transaction, today);
  const texts = entryTexts(transaction, standing, today);
  const date = showDate ? texts.date : '';
  return (
    <EntryRow
      transaction={transaction}
      standing={standing}
      texts={texts}
      label={entryLabel({ ...texts, date }, categoryDisplayName)}
      disc={<DirectionBadge type={transaction.type} standing={standing} />}
      line={
        <EntryLine
          standing={standing}
          status={texts.status}
          date={date}
          category={categoryDisplayName}
          categoryColor={categoryColor}
          onDatePress={onDatePress}
          onCategoryPress={onCategoryPress}
          onLongPress={onLongPress}
        />
      }
      isLast={isLast}
      selected={selected}
      menuActions={menuActions}
      onPress={onPress}
      onLongPress={onLongPress}
    />
  );
}
