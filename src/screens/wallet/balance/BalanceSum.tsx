import { StyleSheet, Text, View } from 'react-native';
import { ledgerSummary } from '../../../ledger/balances';
import type { Minor } from '../../../ledger/types';
import { MINUS } from '../../../localization/formatMoney';
import { formatCurrency } from '../../../localization/formattingStore';
import { tr } from '../../../localization/translate';
import { heading } from '../../../ui/interaction/heading';
import { layout, space, type } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { BalanceRow } from './BalanceRow';
import type { BalanceSectionProps } from './balanceSection';
import { StartingBalanceForm } from './StartingBalanceForm';

interface BalanceSumProps extends BalanceSectionProps {
  readonly onSave: (openingBalance: Minor) => Promise<void>;
}

/** What the balance is made of. What the wallet started with can be changed here. */
export function BalanceSum({ isOpen, disabled, onOpen, openerRef, ...form }: BalanceSumProps) {
  const shared = useSharedStyles();
  const colors = useThemeColors();
  const styles = useStyles();
  const { state } = form;
  const { cashIn, cashOut, balance } = ledgerSummary(state);
  return (
    <View>
      <Text {...heading(2)} style={styles.heading}>
        {tr('How it adds up')}
      </Text>
      <View style={shared.card}>
        {isOpen ? (
          <View style={styles.form}>
            <StartingBalanceForm {...form} />
          </View>
        ) : (
          <BalanceRow
            label={tr('Starting balance')}
            note={tr('Adjust your starting funds')}
            value={state.openingBalance}
            hint={tr('Edit starting balance')}
            disabled={disabled}
            onEdit={onOpen}
            focusRef={openerRef}
          />
        )}
        <BalanceRow
          label={tr('Recorded money in')}
          value={cashIn}
          amount={formatCurrency(cashIn, true)}
          color={colors.income}
        />
        <BalanceRow
          label={tr('Recorded money out')}
          value={cashOut}
          amount={formatCurrency(cashOut, true).replace('+', MINUS)}
          color={colors.expense}
        />
        <BalanceRow
          last
          emphasized
          label={tr('Wallet balance')}
          value={balance}
          amount={`= ${formatCurrency(balance)}`}
          color={colors.brand}
        />
      </View>
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    heading: { color: colors.ink, ...type.heading, marginBottom: space.md },
    form: {
      padding: layout.cardInset,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.border,
    },
  }),
);
