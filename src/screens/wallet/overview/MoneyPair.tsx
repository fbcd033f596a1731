import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Minor } from '../../../ledger/types';
import { formatCurrency } from '../../../localization/formattingStore';
import { space } from '../../../ui/layout/tokens';
import { useContentLayout } from '../../../ui/layout/useContentLayout';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { MoneyStat } from './MoneyStat';
import { DIVIDER, pairedFigures } from './pairedFigures';

interface Sum {
  /** Translated. */
  readonly label: string;
  readonly value: Minor;
}

interface MoneyPairProps {
  readonly incoming: Sum;
  readonly outgoing: Sum;
  /** A screen reader is told that these are the month's. */
  readonly ofMonth?: boolean;
}

/** Money in and money out, for a card as wide as the page, in one size that shows both whole. */
export function MoneyPair({ incoming, outgoing, ofMonth = false }: MoneyPairProps) {
  const styles = useStyles();
  const { fontScale } = useWindowDimensions();
  const { width } = useContentLayout();
  const amounts = [incoming, outgoing].map(({ value }) => formatCurrency(value));
  const { stacked, size } = pairedFigures(amounts, width, fontScale);
  const figure = { ofMonth, size, style: !stacked && styles.half };
  return (
    <View style={[styles.pair, stacked && styles.stacked]}>
      <MoneyStat {...incoming} direction="in" {...figure} />
      <View style={stacked ? styles.rule : styles.divider} />
      <MoneyStat {...outgoing} direction="out" {...figure} />
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    pair: { flexDirection: 'row', alignItems: 'center', gap: space.md },
    stacked: { flexDirection: 'column', alignItems: 'stretch' },
    half: { flex: 1 },
    divider: { width: DIVIDER, height: 32, backgroundColor: colors.border },
    rule: { height: DIVIDER, backgroundColor: colors.border },
  }),
);
