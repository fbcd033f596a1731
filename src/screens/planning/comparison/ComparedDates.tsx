import { StyleSheet, View } from 'react-native';
import type { ComparisonPeriods, DateRange } from '../../../ledger/periodComparison';
import { formatDate } from '../../../localization/formattingStore';
import { tr } from '../../../localization/translate';
import { Row, RowText } from '../../../ui/controls/Row';
import { DayField } from '../../../ui/dates/DayField';
import { Icon } from '../../../ui/icons/Icon';
import { iconSize, layout, space } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { COMPARED_PERIODS, type ComparedPeriod, periodLabel } from './comparedPeriod';
import { PeriodDot } from './PeriodDot';

interface ComparedDatesProps {
  readonly periods: ComparisonPeriods;
  /** The dates can be chosen. */
  readonly editing: boolean;
  readonly onToggle: () => void;
  readonly onChange: (periods: ComparisonPeriods) => void;
}

/** Which days are compared. */
export function ComparedDates({ periods, editing, onToggle, onChange }: ComparedDatesProps) {
  const shared = useSharedStyles();
  const { muted } = useThemeColors();
  return (
    <View style={shared.card}>
      {COMPARED_PERIODS.map((period) => (
        <PeriodDates
          key={period}
          period={period}
          range={periods[period]}
          editing={editing}
          onChange={(range) => onChange({ ...periods, [period]: range })}
        />
      ))}
      <Row icon="calendar-outline" last aria-expanded={editing} onPress={onToggle}>
        <RowText label={tr('Change comparison dates')} />
        <Icon name={editing ? 'chevron-up' : 'chevron-down'} size={iconSize.row} color={muted} />
      </Row>
    </View>
  );
}

interface PeriodDatesProps {
  readonly period: ComparedPeriod;
  readonly range: DateRange;
  readonly editing: boolean;
  readonly onChange: (range: DateRange) => void;
}

function PeriodDates({ period, range, editing, onChange }: PeriodDatesProps) {
  const styles = useStyles();
  const label = periodLabel(period);
  return (
    <View role="group" aria-label={label} style={styles.period}>
      <Row last start={<PeriodDot period={period} />}>
        <RowText label={label} value={`${formatDate(range.from)} – ${formatDate(range.to)}`} />
      </Row>
      {editing ? (
        <View style={styles.days}>
          <DayField label={tr('From date')} value={range.from} onChange={(from) => onChange({ ...range, from })} />
          <DayField label={tr('To date')} value={range.to} onChange={(to) => onChange({ ...range, to })} />
        </View>
      ) : null}
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    period: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.border },
    days: { gap: space.md, paddingHorizontal: layout.cardInset, paddingBottom: layout.cardInset },
  }),
);
