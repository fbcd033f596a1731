import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { Transaction } from '../../../ledger/types';
import { useToday } from '../../../ui/dates/useToday';
import { layout, space, type } from '../../../ui/layout/tokens';
import { useContentLayout } from '../../../ui/layout/useContentLayout';
import { AnimatedNumberText } from '../../../ui/motion/AnimatedNumberText';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { DirectionBadge } from './DirectionBadge';
import { EntryLine } from './EntryLine';
import { EntryTarget } from './EntryTarget';
import { entryStanding, isToCome } from './entryStanding';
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

/** Below this width the amount leaves some of its room to the name. */
const NARROW = 380;

/** An entry with all that a list can tell of it, for lists without day headings. */
export function TransactionRow({
  transaction,
  categoryColor,
  categoryDisplayName = transaction.category,
  showDate = true,
  isLast = false,
  selected = false,
  onPress,
  onLongPress,
  menuActions = [],
  ...targets
}: TransactionRowProps) {
  const styles = useStyles();
  const largeText = useWindowDimensions().fontScale > 1.3;
  const narrow = useContentLayout().width < NARROW;
  const standing = entryStanding(transaction, useToday());
  const texts = entryTexts(transaction, standing);
  const date = showDate ? texts.date : '';
  const tone = isToCome(standing) && styles.toCome;
  return (
    <View style={[styles.row, !isLast && styles.divided, selected && styles.selected]}>
      {/* Lies below the rest, which lets presses through unless it is a target itself. */}
      <EntryTarget
        label={entryLabel(transaction, categoryDisplayName, { ...texts, date })}
        menuActions={menuActions}
        onPress={onPress}
        onLongPress={onLongPress}
        style={StyleSheet.absoluteFill}
      />
      <DirectionBadge type={transaction.type} standing={standing} />
      <View style={[styles.content, largeText && styles.stacked]}>
        <View style={[styles.name, !largeText && styles.besideAmount]}>
          <View aria-hidden style={styles.still}>
            <Text numberOfLines={largeText ? undefined : 1} style={[styles.title, tone]}>
              {transaction.title}
            </Text>
          </View>
          <EntryLine
            {...targets}
            standing={standing}
            status={texts.status}
            date={date}
            category={categoryDisplayName}
            categoryColor={categoryColor}
            largeText={largeText}
            onLongPress={onLongPress}
          />
        </View>
        <View aria-hidden style={[styles.money, styles.still, largeText && styles.below]}>
          <AnimatedNumberText
            key={transaction.id} // a row that another entry takes over does not roll to its amount
            value={texts.amount}
            numericValue={texts.signedAmount}
            style={[styles.amount, narrow && styles.small, transaction.type === 'income' && styles.income, tone]}
          />
          {texts.original ? <Text style={styles.original}>{texts.original}</Text> : null}
        </View>
      </View>
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    row: {
      minHeight: 72,
      paddingHorizontal: layout.cardInset,
      paddingVertical: space.sm,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.md,
    },
    divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.border },
    selected: { backgroundColor: colors.secondaryContainer },
    still: { pointerEvents: 'none' },
    content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.md, pointerEvents: 'box-none' },
    stacked: { flexDirection: 'column', alignItems: 'stretch', gap: space.xs },
    name: { pointerEvents: 'box-none' },
    besideAmount: { flex: 1 },
    title: { color: colors.ink, ...type.body, fontWeight: '600' },
    money: { maxWidth: '60%', alignItems: 'flex-end' },
    below: { alignSelf: 'flex-end' },
    amount: { color: colors.ink, ...type.strong, textAlign: 'end' },
    small: { fontSize: 14 },
    income: { color: colors.income },
    toCome: { color: colors.plannedText },
    original: { color: colors.muted, ...type.caption, textAlign: 'end', fontVariant: ['tabular-nums'] },
  }),
);
