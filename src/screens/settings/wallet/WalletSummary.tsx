import { StyleSheet, Text, View } from 'react-native';
import type { Wallet } from '../../../ledger/types';
import { formatUiNumber } from '../../../localization/formatDates';
import { labelled, listed, tr } from '../../../localization/translate';
import { layout, space, type } from '../../../ui/layout/tokens';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';

/** Which wallet it is, and how much is in it. */
export function WalletSummary({ wallet }: { readonly wallet: Wallet }) {
  const shared = useSharedStyles();
  const styles = useStyles();
  return (
    <View style={[shared.card, styles.card]}>
      <Text selectable style={styles.name}>
        {wallet.settings.walletName}
      </Text>
      <Text style={shared.muted}>{contents(wallet)}</Text>
    </View>
  );
}

function contents({ settings, transactions, budgets, recurringEntries }: Wallet): string {
  const { baseCurrency, savingsGoals = [], debts = [] } = settings;
  const plans = [
    [tr('Budgets'), budgets],
    [tr('Repeating transactions'), recurringEntries],
    [tr('Savings goals'), savingsGoals],
    [tr('Debts'), debts],
  ] as const;
  return listed(
    baseCurrency,
    tr('{count} entries', undefined, { count: transactions.length }),
    ...plans.flatMap(([label, { length }]) => (length > 0 ? [labelled(label, formatUiNumber(length))] : [])),
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    card: { padding: layout.cardInset, gap: space.xs },
    name: { color: colors.ink, ...type.heading },
  }),
);
