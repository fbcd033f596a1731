import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { reconciliationStatus } from '../../../ledger/balanceCheck';
import type { DateKey, Wallet } from '../../../ledger/types';
import { formatCurrency, formatDate } from '../../../localization/formattingStore';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { NewsText } from '../../../ui/feedback/NewsText';
import { RiskNotice } from '../../../ui/feedback/RiskNotice';
import { heading } from '../../../ui/interaction/heading';
import { space, type } from '../../../ui/layout/tokens';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { BalanceCheckForm } from './BalanceCheckForm';
import type { BalanceSectionProps } from './balanceSection';

interface BalanceCheckProps extends BalanceSectionProps {
  readonly onSave: (amountText: string, date: DateKey) => Promise<void>;
}

/** When the balance was last compared with the real one, and a way to do it again. */
export function BalanceCheck({ isOpen, disabled, onOpen, openerRef, ...form }: BalanceCheckProps) {
  const shared = useSharedStyles();
  const styles = useStyles();
  const [saved, setSaved] = useState(false);
  const open = () => {
    setSaved(false);
    onOpen();
  };
  const close = () => {
    setSaved(true);
    form.onClose();
  };
  return (
    <View style={styles.section}>
      <Text {...heading(2)} style={styles.heading}>
        {tr('Check your balance')}
      </Text>
      <Text style={shared.explanation}>{tr('Any difference adds a dated balance correction.')}</Text>
      <LastCheck wallet={form.state} />
      {isOpen ? <BalanceCheckForm {...form} onSaved={close} /> : null}
      {isOpen || disabled ? null : (
        <Button label={text('Check recorded balance')} focusRef={openerRef} onPress={open} />
      )}
      {saved ? <NewsText message={text('Balance check saved.')} /> : null}
    </View>
  );
}

function LastCheck({ wallet }: { readonly wallet: Wallet }) {
  const shared = useSharedStyles();
  const check = wallet.settings.lastReconciliation;
  if (!check) return <Text style={shared.explanation}>{tr('No balance check recorded yet.')}</Text>;
  const status = reconciliationStatus(wallet);
  const last = { date: formatDate(check.date), amount: formatCurrency(check.amount) };
  return (
    <>
      <Text style={shared.explanation}>{tr('Last checked: {date}, {amount}', undefined, last)}</Text>
      {status === 'changed' ? <RiskNotice message={CHANGED} /> : null}
      {status === 'untracked' ? <Text style={shared.explanation}>{tr(UNTRACKED)}</Text> : null}
    </>
  );
}

const CHANGED = text(
  'Entries or starting funds covered by this check have changed. Review that period and check the balance again.',
);
const UNTRACKED = text(
  'This earlier check did not track later changes. Check the balance again to verify the current records.',
);

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    section: { gap: space.md },
    heading: { color: colors.ink, ...type.heading },
  }),
);
