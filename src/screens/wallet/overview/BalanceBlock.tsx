import { useDeferredValue, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { getBalanceTrend } from '../../../ledger/activity/balanceTrend';
import { ledgerSummary } from '../../../ledger/balances';
import type { Minor, Wallet } from '../../../ledger/types';
import { tr } from '../../../localization/translate';
import { IconButton } from '../../../ui/controls/IconButton';
import { useToday } from '../../../ui/dates/useToday';
import { fittedSize } from '../../../ui/display/fittedSize';
import { hyphenated } from '../../../ui/display/hyphenated';
import { inReadingDirection } from '../../../ui/icons/inReadingDirection';
import { iconSize, layout, space, type } from '../../../ui/layout/tokens';
import { useContentLayout } from '../../../ui/layout/useContentLayout';
import { useLargeText } from '../../../ui/layout/useLargeText';
import { AnimatedNumberText } from '../../../ui/motion/AnimatedNumberText';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { BalanceSparkline } from './BalanceSparkline';
import { MoneyPair } from './MoneyPair';
import { monthFigures } from './monthFigures';

interface BalanceBlockProps {
  readonly state: Wallet;
  readonly hidden: boolean;
  readonly onHide: (hidden: boolean) => void;
  readonly onOpenBalance: () => void;
  /** Writes an amount, or hides it. */
  readonly money: (value: Minor) => string;
}

const WIDEST_BALANCE = 290;
const CURVE = { width: 150, height: 48, shortest: 60 };

/** What the wallet holds, and what this month brought and took. */
export function BalanceBlock({ state, hidden, onHide, onOpenBalance, money }: BalanceBlockProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const { fontScale } = useWindowDimensions();
  const { width } = useContentLayout();
  const today = useToday();
  const { balance } = ledgerSummary(state);
  const { income, spending } = monthFigures(state.transactions, today);
  const amount = money(balance);
  const inner = (width - 2 * (layout.screenInset + layout.cardInset)) / Math.max(1, fontScale);
  return (
    <View style={styles.block}>
      <View>
        <View style={styles.heading}>
          <Text style={styles.label}>{tr('Wallet balance')}</Text>
          <IconButton
            name={hidden ? 'eye-off-outline' : 'eye-outline'}
            size={iconSize.row}
            color={colors.muted}
            accessibilityLabel={tr(hidden ? 'Show balance' : 'Hide balance')}
            accessibilityHint={tr('Only the balance and forecast are hidden. Other amounts remain visible.')}
            onPress={() => onHide(!hidden)}
            style={useLargeText() && styles.closer}
          />
          <View style={styles.space} />
          <IconButton
            name={inReadingDirection('chevron-forward')}
            color={colors.muted}
            accessibilityLabel={tr('Open balance details')}
            onPress={onOpenBalance}
            style={styles.details}
          />
        </View>
        <View style={styles.figure}>
          <AnimatedNumberText
            value={amount}
            numericValue={balance}
            rollIn
            style={[styles.balance, { fontSize: fittedSize(amount, 38, Math.min(inner, WIDEST_BALANCE)) }]}
          />
          <BalanceCurve state={state} />
        </View>
      </View>
      <Text style={styles.month}>{tr('This month’s activity')}</Text>
      <MoneyPair
        ofMonth
        incoming={{ label: tr('Income'), value: income }}
        outgoing={{ label: tr(spending < 0 ? 'Net spending' : 'Spent (total)'), value: spending }}
      />
    </View>
  );
}

/** In the room that the balance leaves. It is drawn after everything else, because it looks at every entry. */
function BalanceCurve({ state }: { readonly state: Wallet }) {
  const styles = useStyles();
  const wallet = useDeferredValue<Wallet | null>(state, null); // with `undefined` it would be drawn at once
  const [room, setRoom] = useState(0);
  return (
    <View style={styles.curve} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}>
      {wallet && room >= CURVE.shortest ? (
        <BalanceSparkline data={getBalanceTrend(wallet)} width={Math.min(room, CURVE.width)} height={CURVE.height} />
      ) : null}
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    block: {
      padding: layout.cardInset,
      paddingTop: space.sm,
      backgroundColor: colors.balanceSurface,
      backgroundImage: `linear-gradient(180deg, ${colors.balanceSurfaceTop} 0%, ${colors.balanceSurface} 82%)`,
    },
    heading: { flexDirection: 'row', alignItems: 'center' },
    label: { flexShrink: 1, color: colors.inkSoft, ...type.strong, ...hyphenated },
    /** Its icon is smaller than the button. */
    closer: { marginHorizontal: -10 },
    space: { flex: 1 },
    details: { marginEnd: -space.md },
    figure: { flexDirection: 'row', alignItems: 'flex-end' },
    balance: { color: colors.ink, fontWeight: '700', lineHeight: 46 },
    /** Up to the edge of the card, and no higher than the balance makes the block. */
    curve: {
      flex: 1,
      alignItems: 'flex-end',
      marginStart: space.md,
      marginEnd: -layout.cardInset,
      marginTop: -space.sm,
      opacity: 0.64,
      pointerEvents: 'none',
    },
    month: {
      alignSelf: 'flex-start',
      color: colors.muted,
      ...type.caption,
      marginTop: space.md,
      marginBottom: space.sm,
    },
  }),
);
