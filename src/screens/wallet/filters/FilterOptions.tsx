import { StyleSheet, View } from 'react-native';
import { tr } from '../../../localization/translate';
import { space } from '../../../ui/layout/tokens';
import { Section } from '../../../ui/pages/Section';
import { Segment } from './Segment';

interface FilterOptionsProps<Value extends string> {
  /** English source text, as are the labels. */
  readonly title: string;
  readonly labels: Readonly<Record<Value, string>>;
  readonly value: Value;
  readonly onChange: (value: Value) => void;
  /** How many options as wide as this one fill a line. */
  readonly perLine: (value: Value) => number;
}

/** A filter with a few fixed options, one of which is always chosen. */
export function FilterOptions<Value extends string>(props: FilterOptionsProps<Value>) {
  const { title, labels, value, onChange, perLine } = props;
  return (
    <Section title={tr(title)}>
      <View style={styles.grid}>
        {(Object.keys(labels) as Value[]).map((option) => (
          <View key={option} style={[styles.place, { width: `${100 / perLine(option)}%` }]}>
            <Segment label={labels[option]} selected={option === value} onPress={() => onChange(option)} />
          </View>
        ))}
      </View>
    </Section>
  );
}

const GAP = space.sm;

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -GAP / 2 },
  place: { padding: GAP / 2 },
});
