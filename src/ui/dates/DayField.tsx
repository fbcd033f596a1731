import { Text, View } from 'react-native';
import type { DateKey } from '../../ledger/types';
import { useFieldStyles } from '../controls/TextField';
import { DateStrip } from './DateStrip';

interface DayFieldProps {
  /** Stands above the day, already translated. */
  readonly label: string;
  /** Beside the label, such as "(optional)". */
  readonly aside?: string;
  readonly value: DateKey;
  readonly onChange: (day: DateKey) => void;
  readonly disabled?: boolean;
}

/** One day of a form, with its label. */
export function DayField({ label, aside, value, onChange, disabled = false }: DayFieldProps) {
  const styles = useFieldStyles();
  return (
    <View role="group" aria-label={label} style={styles.field}>
      <Text style={styles.label}>
        {label}
        {aside ? <Text style={styles.aside}> {aside}</Text> : null}
      </Text>
      <DateStrip compact selectedDate={value} onChange={onChange} disabled={disabled} />
    </View>
  );
}
