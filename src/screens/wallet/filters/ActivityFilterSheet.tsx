/*
 * Shows the activity filters in a modal sheet: time range, category, status, notes and sort order.
 * ActivityFilterSheet holds the modal and hands its other props to ActivityFiltersContent, which
 * lays out the sections. No draft is kept here: each control shows the value from the props and
 * calls its callback on a press, so the parent has to pass the new value back before the choice
 * appears.
 */
import { ScrollView, StyleSheet } from 'react-native';
import type {
  ActivityOrder,
  ActivityScope,
  CategoryActivityFilter,
  NoteFilter,
} from '../../../ledger/activity/activity';
import type { ActivityStatus } from '../../../ledger/activity/activityTypes';
import type { Wallet } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { layout, space } from '../../../ui/layout/tokens';
import { useLargeText } from '../../../ui/layout/useLargeText';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { PageFoot } from '../../../ui/pages/PageFoot';
import { Section } from '../../../ui/pages/Section';
import { SettingsLayout } from '../../../ui/pages/SettingsLayout';
import { SettingsPageHeader } from '../../../ui/pages/SettingsPageHeader';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { noteLabels, scopeLabels, statusLabels } from './activityFilters';
import { CategoryChips } from './CategoryChips';
import { FilterOptions } from './FilterOptions';
import { SortLines } from './SortLines';

interface ActivityFiltersProps {
  /**
   * Handed on to CategoryChips under this same name, as are scope, categoryFilter and
   * onCategoryFilterChange.
   */
  readonly state: Wallet;
  readonly scope: ActivityScope;
  readonly statusFilter: ActivityStatus;
  readonly noteFilter: NoteFilter;
  readonly sortOrder: ActivityOrder;
  /**
   * Undefined stands for all categories; the time range, status and notes have a value of their
   * own for that.
   */
  readonly categoryFilter: CategoryActivityFilter | undefined;
  readonly onScopeChange: (scope: ActivityScope) => void;
  readonly onCategoryFilterChange: (filter: CategoryActivityFilter | undefined) => void;
  readonly onStatusFilterChange: (status: ActivityStatus) => void;
  readonly onNoteFilterChange: (notes: NoteFilter) => void;
  readonly onSortOrderChange: (order: ActivityOrder) => void;
  readonly onReset: () => void;
  /**
   * Serves the header's close button, the modal's close request and "Show results" alike, so
   * closing can't tell confirming from cancelling.
   */
  readonly onClose: () => void;
}

/** What the wallet's activity is narrowed to. The list follows every choice at once. */
export function ActivityFilterSheet({ visible, ...filters }: ActivityFiltersProps & { readonly visible: boolean }) {
  // Only visible is split off; the rest travels as one object, so a new filter prop reaches the
  // content without a change here.
  return (
    <AccessibleModal
      nativeEditor
      visible={visible}
      sheet={{ detents: [0.7, 1] }}
      animationType="slide"
      presentationStyle="pageSheet"
      onRequestClose={filters.onClose}
    >
      <ActivityFiltersContent {...filters} />
    </AccessibleModal>
  );
}

/**
 * The props stay in one object because CategoryChips receives them by spreading. Renaming one of
 * the props it reads would break that link, though no prop is named at the call.
 */
function ActivityFiltersContent(filters: ActivityFiltersProps) {
  const styles = useStyles();
  const shared = useSharedStyles();
  // Large text gives each status and note option a full line, while the time ranges stay two to a
  // line. Otherwise three note options share a line at a third of the width each, and 'due', with
  // its long label, keeps a line to itself in either case.
  const largeText = useLargeText();
  // Built ahead of the layout because PageFoot takes the buttons as a prop. It hands a foot back
  // to its child function, which has to place it, here as the last item in the scroll view.
  const buttons = (
    <>
      <Button
        kind="outlined"
        label={text('Reset')}
        accessibilityLabel={text('Reset activity filters')}
        onPress={filters.onReset}
        style={styles.share}
      />
      <Button label={text('Show results')} onPress={filters.onClose} style={styles.share} />
    </>
  );
  // FilterOptions translates its title itself and so gets the source text, while Section is given
  // the finished translation. A title passed to FilterOptions through tr would be translated
  // twice.
  return (
    <SettingsLayout style={shared.safe}>
      <SettingsPageHeader
        title={text('Activity filters')}
        closeLabel={text('Close activity filters')}
        onClose={filters.onClose}
      />
      <PageFoot buttons={buttons}>
        {(foot) => (
          <ScrollView style={shared.flex} contentContainerStyle={styles.content}>
            <FilterOptions
              title={text('Time range')}
              labels={scopeLabels}
              value={filters.scope}
              onChange={filters.onScopeChange}
              perLine={() => 2}
            />
            <Section title={tr('Category')}>
              <CategoryChips {...filters} />
            </Section>
            <FilterOptions
              title={text('Status')}
              labels={statusLabels}
              value={filters.statusFilter}
              onChange={filters.onStatusFilterChange}
              perLine={(status) => (largeText || status === 'due' ? 1 : 2)}
            />
            <FilterOptions
              title={text('Notes')}
              labels={noteLabels}
              value={filters.noteFilter}
              onChange={filters.onNoteFilterChange}
              perLine={() => (largeText ? 1 : 3)}
            />
            <Section title={tr('Sort by')}>
              <SortLines value={filters.sortOrder} onChange={filters.onSortOrderChange} />
            </Section>
            {foot}
          </ScrollView>
        )}
      </PageFoot>
    </SettingsLayout>
  );
}

/**
 * The content fills the width up to layout.formWidth and is centred beyond that. The top and
 * bottom padding follow the spread of sidePadding, so they win over the same keys in it.
 */
const useStyles = createThemedStyles((_colors, _outline, sidePadding) =>
  StyleSheet.create({
    content: {
      width: '100%',
      maxWidth: layout.formWidth,
      alignSelf: 'center',
      ...sidePadding,
      paddingTop: space.sm,
      paddingBottom: space.section,
      gap: space.section,
    },
    share: { flex: 1 },
  }),
);
