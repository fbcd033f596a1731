/*
 * Shows a pill for each active filter in a row that scrolls sideways, with a button at its end
 * that clears them all. A pressed pill sends the starting value of its filter, looked up in
 * THIS_MONTH by name: the pill of 'scope' sends { scope: 'month' }. The pill itself goes when the
 * parent passes a new active list.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { TextButton } from '../../../ui/controls/TextButton';
import { RING_ROOM } from '../../../ui/layout/focusRing';
import { layout, space } from '../../../ui/layout/tokens';
import { Chip } from '../../../ui/menus/Chip';
import { Appear } from '../../../ui/motion/Appear';
import { MotionItem } from '../../../ui/motion/MotionItem';
import { EdgeFades } from '../../../ui/pages/EdgeFades';
import { type ActiveFilter, type ActivityFilters, THIS_MONTH } from './activityFilters';

interface FilterPillsProps {
  readonly active: readonly ActiveFilter[];
  /** Which keeps its own distance from the edges. */
  readonly inPane: boolean;
  readonly onChange: (changes: Partial<ActivityFilters>) => void;
  readonly onReset: () => void;
}

/** The filters that are on, in one row that runs to the edges of the page. A press takes one away. */
export function FilterPills({ active, inPane, onChange, onReset }: FilterPillsProps) {
  // The wrapper grows by this much on both sides and the row is padded by the same amount, so the
  // first pill keeps its place while the scrolling area reaches further out. The two have to stay
  // equal.
  const edge = inPane ? RING_ROOM : layout.screenInset;
  return (
    <Appear style={{ marginVertical: -RING_ROOM, marginHorizontal: -edge }}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={[styles.row, { paddingHorizontal: edge }]}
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
      <EdgeFades width={edge} />
    </Appear>
  );
}

/**
 * Cancels the wrapper's negative vertical margin, which leaves room for a focus ring inside the
 * scroll view, where it would otherwise be cut off, without making the row take more height.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: RING_ROOM, alignItems: 'center', gap: space.sm },
});
