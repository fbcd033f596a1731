import { StyleSheet, Text, View } from 'react-native';
import { ledgerSummary } from '../../../ledger/balances';
import type { Wallet } from '../../../ledger/types';
import { formatCurrency } from '../../../localization/formattingStore';
import { tr } from '../../../localization/translate';
import { fittedSize } from '../../../ui/display/fittedSize';
import { Icon } from '../../../ui/icons/Icon';
import { iconSize, layout, radius, space, type } from '../../../ui/layout/tokens';
import { useContentLayout } from '../../../ui/layout/useContentLayout';
import { AnimatedNumberText } from '../../../ui/motion/AnimatedNumberText';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';

export function BalanceHero({ state }: { readonly state: Wallet }) {
  const colors = useThemeColors();
  const styles = useStyles();
  const { balance } = ledgerSummary(state);
  const amount = formatCurrency(balance);
  const { width } = useContentLayout();
  const size = fittedSize(amount, type.figure.fontSize, Math.min(width, layout.formWidth) - 2 * layout.screenInset);
  return (
    <View accessible aria-label={`${tr('Wallet balance')}, ${amount}`} style={styles.hero}>
      <View style={styles.disc}>
        <Icon name="wallet-outline" size={iconSize.empty} color={colors.brand} />
      </View>
      <Text style={styles.label}>{tr('Wallet balance')}</Text>
      <AnimatedNumberText value={amount} numericValue={balance} style={[styles.amount, { fontSize: size }]} />
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    hero: { alignItems: 'center', gap: space.xs },
    disc: {
      width: 56,
      height: 56,
      borderRadius: radius.round,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.brandSoft,
    },
    label: { marginTop: space.sm, color: colors.inkSoft, ...type.strong, textAlign: 'center' },
    amount: { color: colors.ink, ...type.figure, textAlign: 'center' },
  }),
);
