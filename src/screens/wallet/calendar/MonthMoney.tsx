/*
 * Shows two figures for one calendar month: the money that came in and the money that went out. A
 * ListTotals kept outside the component turns the entry list into sums keyed by month and type,
 * and the component reads the two keys of its own month from them. Each sum passes from bigint
 * through safeMoneyNumber to a plain number, which is both formatted and handed to Figures.
 */
import { StyleSheet, View } from 'react-native';
import { firstDayOf, type MonthKey, monthOf } from '../../../ledger/dates';
import { isPosted } from '../../../ledger/entryFields';
import { ListTotals } from '../../../ledger/listMemory';
import type { EntryType, Transaction } from '../../../ledger/types';
import { formatCurrency, formatDate } from '../../../localization/formattingStore';
import { safeMoneyNumber } from '../../../localization/money';
import { tr } from '../../../localization/translate';
import { Figures } from '../../../ui/controls/Figures';
import { layout } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';

/** Under keys such as "2026-03 income". */
const totals = new ListTotals<Transaction>((entry, add) => {
  // Entries that are not posted add nothing. The lookup in total has to build its key in exactly
  // this form, or it finds no sum and shows zero.
  if (isPosted(entry)) add(`${monthOf(entry.date)} ${entry.type}`, entry.amount);
});

interface MonthMoneyProps {
  readonly entries: readonly Transaction[];
  readonly month: MonthKey;
}

/** All that moved in a month, in the direction in which it moved. */
export function MonthMoney({ entries, month }: MonthMoneyProps) {
  const colors = useThemeColors();
  const shared = useSharedStyles();
  const sums = totals.of(entries);
  const total = (type: EntryType) => {
    // A month without posted entries of this type has no key at all, hence the 0n.
    const numericValue = safeMoneyNumber(sums.get(`${month} ${type}`) ?? 0n);
    return { numericValue, value: formatCurrency(numericValue) };
  };
  const name = formatDate(firstDayOf(month), { month: 'long' });
  return (
    <View style={[shared.card, styles.card]}>
      <Figures
        figures={[
          { label: tr('{month} in', undefined, { month: name }), ...total('income'), color: colors.income },
          { label: tr('{month} out', undefined, { month: name }), ...total('expense') },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({ card: { padding: layout.cardInset } });
