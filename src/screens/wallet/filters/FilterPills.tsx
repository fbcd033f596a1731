import { ScrollView, StyleSheet } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { TextButton } from '../../../ui/controls/TextButton';
import { RING_ROOM } from '../../../ui/layout/focusRing';
import { space } from '../../../ui/layout/tokens';
import { Chip } from '../../../ui/menus/Chip';
import { Appear } from '../../../ui/motion/Appear';
import { MotionItem } from '../../../ui/motion/MotionItem';
import { type ActiveFilter, type ActivityFilters, THIS_MONTH } from './activityFilters';

interface FilterPillsProps {
  readonly active: readonly ActiveFilter[];
  readonly onChange: (changes: Partial<ActivityFilters>) => void;
  readonly onReset: () => void;
}

/** The filters that are on. A press takes one away. */
export function FilterPills({ active, onChange, onReset }: FilterPillsProps) {
  return (
    <Appear>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.row}
      >
        {active.map(({ name, label, color }) => (
          <MotionItem key={name}>
            <Chip
              size="compact"
              label={label}
              color={color}
              trailingIcon="close"
              accessibilityLabel={tr('Remove {label} filter', undefined, { label })}
              onPress={() => onChange({ [name]: THIS_MONTH[name] })}
            />
          </MotionItem>
        ))}
        <TextButton label={text('Clear all')} onPress={onReset} />
      </ScrollView>
    </Appear>
  );
}

const styles = StyleSheet.create({
  strip: { margin: -RING_ROOM },
  row: { padding: RING_ROOM, alignItems: 'center', gap: space.sm },
});
