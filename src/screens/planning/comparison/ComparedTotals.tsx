import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { PeriodAmounts, PeriodComparison } from '../../../ledger/periodComparison';
import type { Minor } from '../../../ledger/types';
import { formatCurrency } from '../../../localization/formattingStore';
import { tr } from '../../../localization/translate';
import { ShareLine } from '../../../ui/charts/ShareLine';
import { Row, RowEnd, RowText } from '../../../ui/controls/Row';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { heading } from '../../../ui/interaction/heading';
import { readWhenChanged } from '../../../ui/interaction/readAloud';
import { spoken } from '../../../ui/interaction/spoken';
import { layout, space, type } from '../../../ui/layout/tokens';
import { Segmented } from '../../../ui/menus/Segmented';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import {
  COMPARED_PERIODS,
  type ComparedPeriod,
  changeText,
  periodLabel,
  useChangeColor,
  usePeriodColor,
} from './comparedPeriod';

type Metric = keyof PeriodAmounts;

interface ComparedTotalsProps {
  /** Absent while it is worked out. */
  readonly comparison: PeriodComparison | undefined;
  /** English source text: why there is none. */
  readonly error: string | undefined;
}

/** One figure of both periods, and how much it has changed. */
export function ComparedTotals({ comparison, error }: ComparedTotalsProps) {
  const shared = useSharedStyles();
  const styles = useStyles();
  const [metric, setMetric] = useState<Metric>('spending');
  return (
    <View style={styles.group}>
      <Segmented
        label={tr('Compare')}
        options={[
          { value: 'spending', label: tr('Spent (total)') },
          { value: 'income', label: tr('Income') },
          { value: 'net', label: tr('Net') },
        ]}
        value={metric}
        onChange={setMetric}
      />
      {comparison ? <Totals comparison={comparison} metric={metric} /> : null}
      {error ? <ErrorText message={error} /> : null}
      {comparison || error ? null : (
        <Text {...readWhenChanged} style={shared.explanation}>
          {tr('Working…')}
        </Text>
      )}
    </View>
  );
}

interface TotalsProps {
  readonly comparison: PeriodComparison;
  readonly metric: Metric;
}

function Totals({ comparison, metric }: TotalsProps) {
  const shared = useSharedStyles();
  const styles = useStyles();
  const change = comparison.change[metric];
  const changeColor = useChangeColor(metric === 'spending' ? -change : change);
  const scale = Math.max(...COMPARED_PERIODS.map((period) => Math.abs(comparison[period][metric])), 1);
  return (
    <View style={shared.card}>
      <View style={styles.totals}>
        <Text {...heading(2)} style={styles.heading}>
          {metricTitle(metric)}
        </Text>
        {COMPARED_PERIODS.map((period) => (
          <Total
            key={period}
            period={period}
            title={metricTitle(metric)}
            amount={comparison[period][metric]}
            scale={scale}
          />
        ))}
      </View>
      <Row last accessible>
        <RowText label={tr('Change between periods')} />
        <RowEnd value={changeText(change)} color={changeColor} />
      </Row>
    </View>
  );
}

interface TotalProps {
  readonly period: ComparedPeriod;
  readonly title: string;
  readonly amount: Minor;
  readonly scale: Minor;
}

function Total({ period, title, amount, scale }: TotalProps) {
  const styles = useStyles();
  const label = periodLabel(period);
  const shown = formatCurrency(amount);
  return (
    <View accessible role="group" aria-label={spoken(label, title, shown)} style={styles.total}>
      <View style={styles.line}>
        <Text style={styles.label}>{label}</Text>
        <Text style={styles.amount}>{shown}</Text>
      </View>
      <ShareLine share={Math.abs(amount) / scale} color={usePeriodColor(period)} />
    </View>
  );
}

function metricTitle(metric: Metric): string {
  switch (metric) {
    case 'spending':
      return tr('Spending after refunds');
    case 'income':
      return tr('Income');
    case 'net':
      return tr('Income minus spending');
  }
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    group: { gap: space.md },
    totals: {
      gap: space.md,
      padding: layout.cardInset,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.border,
    },
    heading: { color: colors.ink, ...type.heading },
    total: { gap: space.sm },
    line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.md },
    label: { flexGrow: 1, color: colors.inkSoft, ...type.text },
    amount: { color: colors.ink, fontVariant: ['tabular-nums'], ...type.heading },
  }),
);
