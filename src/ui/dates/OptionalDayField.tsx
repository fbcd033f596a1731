import { Text, View } from 'react-native';
import type { DateKey } from '../../ledger/types';
import { tr } from '../../localization/translate';
import { TextButton } from '../controls/TextButton';
import { useFieldStyles } from '../controls/TextField';
import { DayField } from './DayField';

interface OptionalDayFieldProps {
  /** Already translated. */
  readonly label: string;
  readonly value: DateKey | undefined;
  readonly onChange: (day: DateKey | undefined) => void;
  /** The day that it begins with. */
  readonly firstDay: DateKey;
  /** English source texts. */
  readonly addLabel: string;
  readonly removeLabel: string;
  readonly disabled?: boolean;
}

/** A day that a form can do without: a button until it is wanted. */
export function OptionalDayField(props: OptionalDayFieldProps) {
  const { label, value, onChange, firstDay, addLabel, removeLabel, disabled = false } = props;
  const styles = useFieldStyles();
  const optional = tr('(optional)');
  return value ? (
    <View>
      <DayField label={label} aside={optional} value={value} onChange={onChange} disabled={disabled} />
      <TextButton label={removeLabel} disabled={disabled} onPress={() => onChange(undefined)} />
    </View>
  ) : (
    <View role="group" aria-label={label}>
      <Text style={styles.label}>
        {label}
        <Text style={styles.aside}> {optional}</Text>
      </Text>
      <TextButton label={addLabel} disabled={disabled} onPress={() => onChange(firstDay)} />
    </View>
  );
}
