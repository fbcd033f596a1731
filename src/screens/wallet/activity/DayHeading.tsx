import { StyleSheet, Text, View } from 'react-native';
import type { ActivityOrder } from '../../../ledger/activity/activity';
import { addCalendarDays } from '../../../ledger/dates';
import type { DateKey, Minor } from '../../../ledger/types';
import { formatCurrency, formatDate } from '../../../localization/formattingStore';
import { tr } from '../../../localization/translate';
import { useToday } from '../../../ui/dates/useToday';
import { heading } from '../../../ui/interaction/heading';
import { layout, space, type } from '../../../ui/layout/tokens';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';

interface DayHeadingProps {
  readonly day: DateKey;
  readonly net: Minor;
  readonly planned: boolean;
}

export function DayHeading({ day, net, planned }: DayHeadingProps) {
  const styles = useStyles();
  const today = useToday();
  return (
    <View style={styles.heading}>
      <Text {...heading(3)} style={[styles.day, planned && styles.planned]}>
        {dayName(day, today)}
      </Text>
      <Text numberOfLines={1} style={[styles.net, planned && styles.planned]}>
        {formatCurrency(net, true)}
      </Text>
    </View>
  );
}

/** Over a list in the order of its amounts. */
export function AmountHeading({ order }: { readonly order: ActivityOrder }) {
  const styles = useStyles();
  return (
    <View style={styles.heading}>
      <Text {...heading(3)} style={styles.day}>
        {tr(order === 'amount-low' ? 'Lowest amounts' : 'Highest amounts')}
      </Text>
    </View>
  );
}

function dayName(day: DateKey, today: DateKey): string {
  if (day === today) return tr('Today');
  if (day === addCalendarDays(today, -1)) return tr('Yesterday');
  if (day === addCalendarDays(today, 1)) return tr('Tomorrow');
  const thisYear = day.slice(0, 4) === today.slice(0, 4);
  return formatDate(day, {
    weekday: 'short',
    month: 'short',
    day: 'numeric',
    ...(!thisYear && { year: 'numeric' }),
  });
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    heading: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'baseline',
      columnGap: space.md,
      paddingHorizontal: layout.cardInset,
      paddingTop: space.xl,
      paddingBottom: space.sm,
    },
    day: { flexShrink: 1, color: colors.ink, ...type.label },
    net: { flexShrink: 0, marginStart: 'auto', color: colors.muted, ...type.text, fontVariant: ['tabular-nums'] },
    planned: { color: colors.plannedText },
  }),
);
