import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { Minor } from '../../../ledger/types';
import { formatCurrency } from '../../../localization/formattingStore';
import { tr } from '../../../localization/translate';
import { Icon } from '../../../ui/icons/Icon';
import { iconSize, radius, space, type } from '../../../ui/layout/tokens';
import { AnimatedNumberText } from '../../../ui/motion/AnimatedNumberText';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { STAT_BADGE } from './pairedFigures';

interface MoneyStatProps {
  /** Translated. */
  readonly label: string;
  readonly value: Minor;
  readonly direction: 'in' | 'out';
  /** The amount's font size. */
  readonly size: number;
  /** A screen reader is told that it is the month's. */
  readonly ofMonth: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** Money that came in or went out. */
export function MoneyStat({ label, value, direction, size, ofMonth, style }: MoneyStatProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const amount = formatCurrency(value);
  const incoming = direction === 'in';
  return (
    <View
      accessible
      role="group"
      aria-label={ofMonth ? tr('{label}, {amount}, this month', undefined, { label, amount }) : `${label}, ${amount}`}
      style={[styles.stat, style]}
    >
      <View style={[styles.badge, { backgroundColor: incoming ? colors.incomeBadge : colors.expenseBadge }]}>
        <Icon
          name={incoming ? 'arrow-down' : 'arrow-up'}
          size={iconSize.row}
          color={incoming ? colors.income : colors.expenseAccent}
        />
      </View>
      <View style={styles.figure}>
        <Text style={styles.label}>{label}</Text>
        <AnimatedNumberText value={amount} numericValue={value} rollIn style={[styles.amount, { fontSize: size }]} />
      </View>
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    stat: { flexDirection: 'row', alignItems: 'center', gap: STAT_BADGE.gap },
    badge: {
      width: STAT_BADGE.size,
      height: STAT_BADGE.size,
      borderRadius: radius.round,
      alignItems: 'center',
      justifyContent: 'center',
    },
    figure: { flex: 1, gap: 1, alignItems: 'flex-start' },
    label: { color: colors.muted, ...type.caption },
    amount: { color: colors.ink, fontWeight: '700', lineHeight: 24, marginEnd: space.xs },
  }),
);
