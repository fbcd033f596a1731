import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { DateKey } from '../../ledger/types';
import { formatUiNumber } from '../../localization/formatDates';
import { formatDate } from '../../localization/formattingStore';
import { tr } from '../../localization/translate';
import { chosenProps } from '../interaction/chosenProps';
import { pressedDim } from '../interaction/pressedDim';
import { layout, radius, type } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';
import { type DayMark, DayMarks } from './DayMarks';

export interface DayProps {
  readonly day: DateKey;
  readonly selected: boolean;
  readonly today: boolean;
  readonly marks: readonly DayMark[];
  readonly disabled: boolean;
  readonly onChoose: (day: DateKey) => void;
  /** Draws the day again when the language or a format changes. */
  readonly revision: number;
}

interface MonthDayProps extends DayProps {
  /** The day at which the Tab key stops in a browser. */
  readonly tabStop: boolean;
}

/** One day of the month calendar. Kept as drawn, since choosing a day changes two cells of forty. */
export const MonthDay = memo(function MonthDay(props: MonthDayProps) {
  const { day, selected, today, marks, disabled, onChoose, tabStop } = props;
  const styles = useDayStyles();
  return (
    <Pressable
      role="button"
      aria-label={[formatDate(day, fullDate), ...marks.map(markName)].join(', ')}
      {...chosenProps(selected)}
      tabIndex={tabStop ? 0 : -1}
      disabled={disabled}
      onPress={() => onChoose(day)}
      style={(state) => [
        styles.cell,
        styles.day,
        today && styles.today,
        selected && styles.selected,
        pressedDim(state),
      ]}
    >
      <Text style={[styles.number, selected && styles.selectedNumber]}>{formatUiNumber(Number(day.slice(8)))}</Text>
      <View style={styles.marks}>
        <DayMarks marks={marks} selected={selected} />
      </View>
    </Pressable>
  );
});

function markName(mark: DayMark): string {
  switch (mark) {
    case 'income':
      return tr('Income (entry)');
    case 'expense':
      return tr('Expense');
    case 'scheduled':
      return tr('Planned');
  }
}

const fullDate = { weekday: 'long', year: 'numeric', month: 'long', day: 'numeric' } as const;

export const useDayStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    cell: { width: `${100 / 7}%`, minHeight: layout.controlHeight },
    day: {
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.control,
      borderWidth: 1.5,
      borderColor: 'transparent',
    },
    today: { borderColor: colors.brand },
    selected: { backgroundColor: colors.actionFill },
    number: { color: colors.ink, ...type.body, fontVariant: ['tabular-nums'] },
    marks: { position: 'absolute', bottom: 3 },
    selectedNumber: { color: colors.white, fontWeight: '700' },
  }),
);
