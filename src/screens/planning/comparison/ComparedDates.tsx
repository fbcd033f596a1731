import { StyleSheet, Text, View } from 'react-native';
import type { ComparisonPeriods, DateRange } from '../../../ledger/periodComparison';
import { formatDate } from '../../../localization/formattingStore';
import { tr } from '../../../localization/translate';
import { Row, RowText } from '../../../ui/controls/Row';
import { DayField } from '../../../ui/dates/DayField';
import { Icon } from '../../../ui/icons/Icon';
import { heading } from '../../../ui/interaction/heading';
import { iconSize, layout, space, type } from '../../../ui/layout/tokens';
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
        <Row key={period} start={<PeriodDot period={period} />}>
          <RowText label={periodLabel(period)} value={rangeText(periods[period])} />
        </Row>
      ))}
      <Row icon="calendar-outline" last aria-expanded={editing} onPress={onToggle}>
        <RowText label={tr('Change comparison dates')} />
        <Icon name={editing ? 'chevron-up' : 'chevron-down'} size={iconSize.row} color={muted} />
      </Row>
      {editing
        ? COMPARED_PERIODS.map((period) => (
            <PeriodDays
              key={period}
              period={period}
              range={periods[period]}
              onChange={(range) => onChange({ ...periods, [period]: range })}
            />
          ))
        : null}
    </View>
  );
}

function rangeText({ from, to }: DateRange): string {
  return `${formatDate(from)} – ${formatDate(to)}`;
}

interface PeriodDaysProps {
  readonly period: ComparedPeriod;
  readonly range: DateRange;
  readonly onChange: (range: DateRange) => void;
}

/** Stands below the row that opens it, which so stays where it was pressed. */
function PeriodDays({ period, range, onChange }: PeriodDaysProps) {
  const styles = useStyles();
  const label = periodLabel(period);
  return (
    <View role="group" aria-label={label} style={styles.days}>
      <View style={styles.head}>
        <PeriodDot period={period} />
        <Text {...heading(2)} style={styles.label}>
          {label}
        </Text>
      </View>
      <DayField label={tr('From date')} value={range.from} onChange={(from) => onChange({ ...range, from })} />
      <DayField label={tr('To date')} value={range.to} onChange={(to) => onChange({ ...range, to })} />
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    days: {
      gap: space.md,
      padding: layout.cardInset,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.border,
    },
    head: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
    label: { color: colors.ink, ...type.heading },
  }),
);
