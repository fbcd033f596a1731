import { Pressable, StyleSheet, Text, View } from 'react-native';
import { firstDayOf, type MonthKey, monthOf } from '../../ledger/dates';
import type { DateKey } from '../../ledger/types';
import { formatDate } from '../../localization/formattingStore';
import { chosenProps } from '../interaction/chosenProps';
import { pressedDim } from '../interaction/pressedDim';
import { layout, radius, space, type } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';
import { monthsOfYear } from './calendarDays';

interface MonthPickerProps {
  readonly month: MonthKey;
  readonly today: DateKey;
  readonly disabled: boolean;
  readonly onChoose: (month: MonthKey) => void;
}

/** The twelve months of the shown year. */
export function MonthPicker({ month, today, disabled, onChoose }: MonthPickerProps) {
  const styles = usePickerStyles();
  return (
    <View style={styles.months}>
      {monthsOfYear(month).map((option) => {
        const selected = option === month;
        return (
          <View key={option} style={styles.cell}>
            <Pressable
              role="button"
              aria-label={formatDate(firstDayOf(option), { month: 'long', year: 'numeric' })}
              {...chosenProps(selected)}
              disabled={disabled}
              onPress={() => onChoose(option)}
              style={(state) => [
                styles.month,
                option === monthOf(today) && styles.current,
                selected && styles.selected,
                pressedDim(state, disabled),
              ]}
            >
              <Text style={[styles.name, selected && styles.selectedName]}>
                {formatDate(firstDayOf(option), { month: 'short' })}
              </Text>
            </Pressable>
          </View>
        );
      })}
    </View>
  );
}

const usePickerStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    months: { flexDirection: 'row', flexWrap: 'wrap' },
    cell: { width: `${100 / 3}%`, padding: space.xs },
    month: {
      minHeight: layout.controlHeight,
      borderRadius: radius.control,
      borderWidth: 1.5,
      borderColor: 'transparent',
      alignItems: 'center',
      justifyContent: 'center',
    },
    current: { borderColor: colors.brand },
    selected: { backgroundColor: colors.actionFill },
    name: { color: colors.ink, ...type.text },
    selectedName: { color: colors.white, fontWeight: '700' },
  }),
);
