/*
 * Renders the head of the activity list: the title, the sort menu, the type filter, any children
 * and the pills of the filters that are on. The values and their setters arrive together in
 * filtering, and presses go straight back through them. While no filter is active the period
 * stands under the title; once one is, the pills take its place as the account of what is shown.
 */
import type { ReactNode, Ref } from 'react';
import { type HostInstance, StyleSheet, Text, View } from 'react-native';
import { activityPeriodLabel } from '../../../ledger/activity/activity';
import { tr } from '../../../localization/translate';
import { heading } from '../../../ui/interaction/heading';
import { translatedOptions } from '../../../ui/interaction/options';
import { layout, space, type } from '../../../ui/layout/tokens';
import { MenuButton } from '../../../ui/menus/MenuButton';
import { Leaving } from '../../../ui/motion/Leaving';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { ActivityTypeFilter } from './ActivityTypeFilter';
import { type ActiveFilter, type ActivityFilters, orderLabels } from './activityFilters';
import { FilterPills } from './FilterPills';
import type { ActivityFiltering } from './useActivityFilters';

interface ActivityControlsProps {
  readonly filtering: ActivityFiltering;
  /**
   * Passed in rather than worked out here, so it has to match filtering.filters: an empty list
   * shows the period and hides the pills.
   */
  readonly active: readonly ActiveFilter[];
  /** Its title stands in line with that of the pane beside it. */
  readonly inPane: boolean;
  /**
   * Goes to the heading text, which stays in place when the pills leave.
   */
  readonly titleRef: Ref<HostInstance>;
  /** A filter has gone, and with it the button that was pressed. */
  readonly onRemoved: () => void;
  /** Stands below the types. */
  readonly children?: ReactNode;
}

/** Over the list: its order, and what it is narrowed to. */
export function ActivityControls(props: ActivityControlsProps) {
  const { filtering, active, inPane, titleRef, onRemoved, children } = props;
  const styles = useStyles();
  const { filters, order, onChange, onOrderChange, onReset } = filtering;
  // Translated once for two uses: as the menu button's visible label and inside its accessibility
  // label.
  const orderLabel = tr(orderLabels[order]);
  // FilterPills sends just the field to put back, such as { type: 'all' }. The change is passed on
  // before the removal is reported, so onRemoved runs after the filter was asked to go.
  const removePill = (changes: Partial<ActivityFilters>) => {
    onChange(changes);
    onRemoved();
  };
  // Reports a single removal, however many pills were on.
  const removeAll = () => {
    onReset();
    onRemoved();
  };
  // Leaving stays mounted while the pills inside it come and go. With the condition outside, the
  // wrapper would be unmounted together with them and could not outlast them.
  return (
    <View style={styles.controls}>
      <View style={[styles.heading, inPane && styles.paneTitle]}>
        <View style={styles.titles}>
          <Text ref={titleRef} {...heading(2)} style={styles.title}>
            {tr('Activity')}
          </Text>
          {active.length === 0 ? (
            <Text style={[styles.period, inPane && styles.hanging]}>{tr(activityPeriodLabel(filters.scope))}</Text>
          ) : null}
        </View>
        <MenuButton
          size="compact"
          label={orderLabel}
          accessibilityLabel={tr('Sort activity, {order}', undefined, { order: orderLabel })}
          options={translatedOptions(orderLabels)}
          selected={order}
          onSelect={onOrderChange}
        />
      </View>
      <ActivityTypeFilter value={filters.type} onChange={(type) => onChange({ type })} />
      {children}
      <Leaving>
        {active.length > 0 ? (
          <FilterPills active={active} inPane={inPane} onChange={removePill} onReset={removeAll} />
        ) : null}
      </Leaving>
    </View>
  );
}

/**
 * In the heading's style array paneTitle follows heading, so in a pane its minHeight replaces the
 * one made of two line heights. The negative margin of hanging takes back one caption line, so a
 * period of one line adds no height to the titles.
 */
const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    controls: { gap: space.md },
    heading: {
      minHeight: type.block.lineHeight + type.caption.lineHeight, // or a filter would move what was just pressed
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      alignContent: 'center',
      columnGap: space.md,
    },
    paneTitle: { marginTop: layout.titleTop, minHeight: layout.rowHeight },
    titles: { flexGrow: 1, flexShrink: 1, flexBasis: 96 },
    title: { color: colors.ink, ...type.block },
    period: { color: colors.muted, ...type.caption },
    /** Leaves the title in the middle, where its neighbour's is. */
    hanging: { marginBottom: -type.caption.lineHeight },
  }),
);
