import { Platform, StyleSheet, Text, View } from 'react-native';
import type { Transaction } from '../../ledger/types';
import { useToday } from '../../ui/dates/useToday';
import { UnseenText } from '../../ui/display/UnseenText';
import { Icon } from '../../ui/icons/Icon';
import { layout, radius, space, type } from '../../ui/layout/tokens';
import { useLargeText } from '../../ui/layout/useLargeText';
import { AnimatedNumberText } from '../../ui/motion/AnimatedNumberText';
import { useThemeColors } from '../../ui/theme/appearance';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';
import { EntryTarget } from './EntryTarget';
import { type EntryStanding, entryStanding, isToCome } from './entryStanding';
import { type EntryTexts, entryLabel, entryTexts } from './entryTexts';
import type { MenuAccessibilityActions } from './rowActions';

interface CompactTransactionRowProps {
  readonly transaction: Transaction;
  readonly categoryColor: string;
  readonly categoryDisplayName?: string;
  readonly isLast?: boolean;
  readonly selected?: boolean;
  readonly onPress?: (() => void) | undefined;
  readonly onLongPress?: () => void;
  readonly menuActions?: MenuAccessibilityActions;
}

/** An entry on one line, for lists that tell the day in a heading. */
export function CompactTransactionRow({
  transaction,
  categoryColor,
  categoryDisplayName = transaction.category,
  isLast = false,
  selected = false,
  onPress,
  onLongPress,
  menuActions = [],
}: CompactTransactionRowProps) {
  const styles = useStyles();
  const largeText = useLargeText();
  const today = useToday();
  const standing = entryStanding(transaction, today);
  const texts = entryTexts(transaction, standing, today);
  // Browsers read the texts of the row, so that a control can be spoken to by all that it shows.
  const label = Platform.OS === 'web' ? undefined : entryLabel(texts, categoryDisplayName);
  return (
    <EntryTarget
      entryId={transaction.id}
      label={label}
      menuActions={menuActions}
      selected={selected}
      onPress={onPress}
      onLongPress={onLongPress}
      style={[styles.row, largeText && styles.roomy, !isLast && styles.divided, selected && styles.selected]}
    >
      <RowContent
        transaction={transaction}
        standing={standing}
        texts={texts}
        largeText={largeText}
        categoryColor={categoryColor}
        categoryName={categoryDisplayName}
      />
    </EntryTarget>
  );
}

interface RowContentProps {
  readonly transaction: Transaction;
  readonly standing: EntryStanding;
  readonly texts: EntryTexts;
  readonly largeText: boolean;
  readonly categoryColor: string;
  readonly categoryName: string;
}

function RowContent({ transaction, standing, texts, largeText, categoryColor, categoryName }: RowContentProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const muted = isToCome(standing);
  const tone = muted && { color: colors.plannedText };
  const statusColor = muted ? colors.plannedText : colors.warning;
  return (
    <>
      <View style={[styles.dot, { borderColor: categoryColor }, !muted && { backgroundColor: categoryColor }]} />
      <View style={styles.name}>
        <Text numberOfLines={largeText ? undefined : 1} style={[styles.title, tone]}>
          {texts.title}
        </Text>
        <UnseenText text={`, ${texts.date}, ${categoryName}, `} />
        {texts.status ? (
          <View style={styles.status}>
            <Icon name={muted ? 'time-outline' : 'alert-circle-outline'} size={14} color={statusColor} />
            <Text style={[styles.small, { color: statusColor }]}>{texts.status}</Text>
          </View>
        ) : null}
      </View>
      <View style={styles.money}>
        <AnimatedNumberText
          key={transaction.id} // a row that another entry takes over does not roll to its amount
          value={texts.amount}
          numericValue={texts.signedAmount}
          numberOfLines={1}
          style={[styles.amount, transaction.type === 'income' && styles.income, tone]}
        />
        {texts.original ? <Text style={styles.small}>{texts.original}</Text> : null}
      </View>
    </>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    row: {
      minHeight: 52,
      paddingHorizontal: layout.cardInset,
      paddingVertical: space.sm,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.md,
    },
    roomy: { alignItems: 'flex-start', flexWrap: 'wrap', rowGap: 0 },
    divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.border },
    selected: { backgroundColor: colors.secondaryContainer },
    dot: { width: 10, height: 10, borderRadius: radius.round, borderWidth: 2 },
    name: { flexGrow: 1, flexShrink: 1, flexBasis: 96, gap: 2, alignItems: 'flex-start' },
    title: { color: colors.ink, ...type.body },
    status: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
    small: { color: colors.muted, ...type.caption, fontVariant: ['tabular-nums'] },
    money: { flexShrink: 0, alignItems: 'flex-end', gap: 2, marginStart: 'auto' },
    amount: { color: colors.ink, ...type.body, fontWeight: '600' },
    income: { color: colors.income },
  }),
);
