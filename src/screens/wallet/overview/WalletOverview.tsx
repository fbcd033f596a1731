import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { ledgerSummary } from '../../../ledger/balances';
import type { Wallet } from '../../../ledger/types';
import { formatCurrency } from '../../../localization/formattingStore';
import { isRtl } from '../../../localization/presentation';
import { tr } from '../../../localization/translate';
import { IconButton } from '../../../ui/controls/IconButton';
import { useToday } from '../../../ui/dates/useToday';
import { fittedSize } from '../../../ui/display/fittedSize';
import { iconSize, layout, radius, space, type } from '../../../ui/layout/tokens';
import { useContentLayout } from '../../../ui/layout/useContentLayout';
import { AnimatedNumberText } from '../../../ui/motion/AnimatedNumberText';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { MoneyStat, STAT_BADGE } from './MoneyStat';
import { monthFigures } from './monthFigures';

export interface WalletOverviewProps {
  readonly state: Wallet;
  readonly hidden: boolean;
  readonly onHide: (hidden: boolean) => void;
  readonly onOpenBalance?: (() => void) | undefined;
}

const HIDDEN = '••••••';
/** Below this width the month's figures stand one above the other. */
const TWO_FIGURES = 362;
const WIDEST_BALANCE = 290;

/** The wallet's balance and its month. */
export function WalletOverview({ state, hidden, onHide, onOpenBalance }: WalletOverviewProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const { fontScale } = useWindowDimensions();
  const { width } = useContentLayout();
  const today = useToday();
  const { balance } = ledgerSummary(state);
  const { income, spending } = monthFigures(state.transactions, today);
  const amount = hidden ? HIDDEN : formatCurrency(balance);
  const scale = Math.max(1, fontScale);
  const stacked = width / scale < TWO_FIGURES;
  const inner = (width - 2 * (layout.screenInset + layout.cardInset)) / scale;
  const figureWidth = (stacked ? inner : inner / 2 - space.md) - STAT_BADGE;
  const figure = {
    style: !stacked && styles.half,
    size: Math.min(...[income, spending].map((value) => fittedSize(formatCurrency(value), 17, figureWidth))),
  };
  return (
    <View style={styles.card}>
      <View style={styles.heading}>
        <Text style={styles.label}>{tr('Wallet balance')}</Text>
        <IconButton
          name={hidden ? 'eye-off-outline' : 'eye-outline'}
          size={iconSize.row}
          color={colors.muted}
          accessibilityLabel={tr(hidden ? 'Show balance' : 'Hide balance')}
          accessibilityHint={tr('Only the balance and forecast are hidden. Other amounts remain visible.')}
          onPress={() => onHide(!hidden)}
        />
        <View style={styles.space} />
        {onOpenBalance ? (
          <IconButton
            name={isRtl() ? 'chevron-back' : 'chevron-forward'}
            color={colors.muted}
            accessibilityLabel={tr('Open balance details')}
            onPress={onOpenBalance}
            style={styles.details}
          />
        ) : null}
      </View>
      <AnimatedNumberText
        value={amount}
        numericValue={balance}
        rollIn
        style={[styles.balance, { fontSize: fittedSize(amount, 38, Math.min(inner, WIDEST_BALANCE)) }]}
      />
      <Text style={styles.month}>{tr('This month’s activity')}</Text>
      <View style={[styles.figures, stacked && styles.stacked]}>
        <MoneyStat label={tr('Income')} value={income} direction="in" {...figure} />
        <View style={stacked ? styles.rule : styles.divider} />
        <MoneyStat label={tr(spending < 0 ? 'Net spending' : 'Spent')} value={spending} direction="out" {...figure} />
      </View>
    </View>
  );
}

const useStyles = createThemedStyles((colors, outline) =>
  StyleSheet.create({
    card: {
      borderRadius: radius.balance,
      padding: layout.cardInset,
      paddingTop: space.sm,
      backgroundColor: colors.balanceSurface,
      backgroundImage: `linear-gradient(180deg, ${colors.balanceSurfaceTop} 0%, ${colors.balanceSurface} 82%)`,
      ...outline,
    },
    heading: { flexDirection: 'row', alignItems: 'center' },
    label: { color: colors.inkSoft, ...type.strong },
    space: { flex: 1 },
    details: { marginEnd: -space.md },
    balance: { color: colors.ink, fontWeight: '700', lineHeight: 46 },
    month: { alignSelf: 'flex-start', color: colors.muted, ...type.caption, marginTop: space.md },
    figures: { flexDirection: 'row', alignItems: 'center', gap: space.md, marginTop: space.sm },
    stacked: { flexDirection: 'column', alignItems: 'stretch' },
    half: { flex: 1 },
    divider: { width: 1, height: 32, backgroundColor: colors.border },
    rule: { height: 1, backgroundColor: colors.border },
  }),
);
