import { StyleSheet, Text, TextInput, View } from 'react-native';
import type { RecurringFrequency, RecurringInterval } from '../../ledger/types';
import { tr } from '../../localization/translate';
import { useFieldStyles } from '../controls/TextField';
import { keepsFocus } from '../interaction/browserEnter';
import { leadsToField } from '../interaction/leadsToField';
import { translatedOptions } from '../interaction/options';
import { space } from '../layout/tokens';
import { useSharedStyles } from '../theme/useSharedStyles';
import { IntervalPicker } from './IntervalPicker';
import { frequencyNames, recurringFrequencyLabel, unitNames } from './recurringFrequencyLabel';
import { typedCount } from './typedCount';

interface RecurringFrequencyProps {
  readonly frequency: RecurringFrequency;
  readonly interval?: RecurringInterval | undefined;
  /** The interval comes with "custom" alone. */
  readonly onChange: (frequency: RecurringFrequency, interval?: RecurringInterval) => void;
  readonly disabled?: boolean;
}

const everyDay: RecurringInterval = { unit: 'day', count: 1 };

/** Chooses how often an entry repeats. */
export function RecurringFrequencyControl(props: RecurringFrequencyProps) {
  const { frequency, interval, onChange, disabled = false } = props;
  return (
    <View style={ownStyles.control}>
      <IntervalPicker
        label={tr('Repeating interval')}
        value={frequency}
        valueLabel={recurringFrequencyLabel(frequency, interval)}
        options={translatedOptions(frequencyNames)}
        onSelect={(value) => (value === 'custom' ? onChange(value, interval ?? everyDay) : onChange(value))}
        disabled={disabled}
      />
      {frequency === 'custom' ? (
        <CustomInterval
          interval={interval ?? everyDay}
          onChange={(next) => onChange('custom', next)}
          disabled={disabled}
        />
      ) : null}
    </View>
  );
}

interface CustomIntervalProps {
  readonly interval: RecurringInterval;
  readonly onChange: (interval: RecurringInterval) => void;
  readonly disabled: boolean;
}

function CustomInterval({ interval, onChange, disabled }: CustomIntervalProps) {
  const styles = useSharedStyles();
  const field = useFieldStyles();
  const type = (typed: string) => {
    const count = typedCount(typed);
    if (count !== undefined) onChange({ ...interval, count });
  };
  return (
    <>
      <Text {...leadsToField} style={styles.muted}>
        {tr('Repeat every')}
      </Text>
      <View style={ownStyles.row}>
        <TextInput
          {...keepsFocus}
          aria-label={tr('Number of intervals')}
          inputMode="numeric"
          autoComplete="off"
          maxLength={3}
          value={String(interval.count)}
          onChangeText={type}
          editable={!disabled}
          style={[field.input, ownStyles.count]}
        />
        <View style={styles.flex}>
          <IntervalPicker
            label={tr('Interval unit')}
            value={interval.unit}
            options={translatedOptions(unitNames)}
            onSelect={(unit) => onChange({ ...interval, unit })}
            disabled={disabled}
          />
        </View>
      </View>
    </>
  );
}

const ownStyles = StyleSheet.create({
  control: { gap: space.md },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: space.md },
  count: { width: 80, textAlign: 'center' },
});
