import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CategoryActivityFilter } from '../../ledger/activity/activity';
import type { Transaction, Wallet } from '../../ledger/types';
import { labelled, text, tr } from '../../localization/translate';
import { SearchField } from '../../ui/controls/SearchField';
import { ErrorText } from '../../ui/feedback/ErrorText';
import { space } from '../../ui/layout/tokens';
import { useContentLayout } from '../../ui/layout/useContentLayout';
import { PaneTitle } from '../../ui/pages/PaneTitle';
import { useSettingsReturnFocus } from '../../ui/pages/useSettingsReturnFocus';
import { BadgedAction } from '../../ui/tabs/BadgedAction';
import { TabPanes } from '../../ui/tabs/TabPanes';
import { useTabHeader } from '../../ui/tabs/useTabHeader';
import { ActivityList } from './activity/ActivityList';
import { EmptyActivity } from './activity/EmptyActivity';
import { FoundEntries } from './activity/FoundEntries';
import { useActivity } from './activity/useActivity';
import { ActivityControls } from './filters/ActivityControls';
import { ActivityFilterSheet } from './filters/ActivityFilterSheet';
import { ActivitySummary } from './filters/ActivitySummary';
import { activeFilters } from './filters/activityFilters';
import { useActivityFilters } from './filters/useActivityFilters';
import { WalletOverview } from './overview/WalletOverview';
import { WatchedBudgets } from './overview/WatchedBudgets';
import { useWalletActions } from './useWalletActions';

export interface WalletScreenProps {
  /** The active wallet. */
  readonly state: Wallet;
  readonly onOpenAdd: () => void;
  readonly onOpenBalance: () => void;
  /** Opens the list of what waits to be confirmed. */
  readonly onOpenAttention: () => void;
  readonly onOpenRepeats: () => void;
  readonly onDismissQuickStart: () => void;
  readonly onOpenTransaction: (entry: Transaction) => void;
  readonly onOpenDate: (entry: Transaction) => void;
  /** Other pages set it, too. */
  readonly categoryFilter: CategoryActivityFilter | undefined;
  readonly onCategoryFilterChange: (filter: CategoryActivityFilter | undefined) => void;
  /** The entry whose details are open. */
  readonly selectedTransactionId?: string | undefined;
}

/** The first tab: the balance, the month, and everything that happened. */
export function WalletScreen(props: WalletScreenProps) {
  const { state, onOpenAdd, onCategoryFilterChange } = props;
  const { walletName } = state.settings;
  const { panes: wide } = useContentLayout();
  const filtering = useActivityFilters(props.categoryFilter, onCategoryFilterChange);
  const { search, filters, query, order, onSearch, onChange } = filtering;
  const activity = useActivity(state.transactions, query);
  const active = activeFilters(state, filters);
  const { register, returnTo } = useSettingsReturnFocus();
  const showAll = () => {
    filtering.onShowAll();
    returnTo('activity');
  };
  const [filtersShown, setFiltersShown] = useState(false);
  const { filterAction, attentionAction } = useWalletActions(state, active.length, {
    onFilter: () => setFiltersShown(true),
    onOpenAttention: props.onOpenAttention,
  });
  const { native } = useTabHeader({
    title: walletName,
    hidden: wide,
    search: {
      placeholder: text('Find a transaction'),
      text: search,
      onChange: onSearch,
      onClose: () => onSearch(''),
    },
    actions: [filterAction, attentionAction],
  });
  // Kept here, because the overview is drawn anew when the phone is turned or details open beside it. What was hidden
  // must not show then, nor what was opened close.
  const [hidden, setHidden] = useState(false);
  const [forecastOpen, setForecastOpen] = useState(false);

  const overview = (
    <View style={styles.overview}>
      {native ? null : (
        <PaneTitle level={1} title={walletName} aria-label={labelled(tr('Wallet'), walletName)}>
          <BadgedAction {...attentionAction} />
        </PaneTitle>
      )}
      <WalletOverview
        state={state}
        hidden={hidden}
        onHide={setHidden}
        forecastOpen={forecastOpen}
        onForecastOpen={setForecastOpen}
        onOpenBalance={props.onOpenBalance}
        onOpenAdd={onOpenAdd}
        onOpenRepeats={props.onOpenRepeats}
        onDismissQuickStart={props.onDismissQuickStart}
      />
      {wide ? (
        <View style={styles.budgets}>
          <WatchedBudgets state={state} onCategoryFilterChange={onCategoryFilterChange} />
        </View>
      ) : null}
    </View>
  );
  const narrowed = active.length > 0 || query.query.trim() !== '';
  const summary = narrowed ? <ActivitySummary result={activity.result} scope={filters.scope} /> : null;
  const searchRow = (
    <View style={styles.search}>
      <SearchField
        label={tr('Search transactions')}
        placeholder={tr('Find a transaction')}
        value={search}
        onChangeText={onSearch}
        onClear={() => onSearch('')}
      />
      <BadgedAction {...filterAction} />
    </View>
  );
  const list = (
    <ActivityList
      state={state}
      selectedTransactionId={props.selectedTransactionId}
      onOpenTransaction={props.onOpenTransaction}
      onOpenDate={props.onOpenDate}
      onCategoryFilterChange={onCategoryFilterChange}
      activity={activity}
      order={order}
      scope={filters.scope}
      inPane={wide}
      header={
        <View style={styles.header}>
          {wide ? null : (summary ?? overview)}
          <ActivityControls
            filtering={filtering}
            active={active}
            inPane={wide}
            titleRef={register('activity')}
            onRemoved={() => returnTo('activity')}
          >
            {wide ? searchRow : null}
          </ActivityControls>
          {/* Below the search field, which would otherwise move while somebody types in it. */}
          {wide ? summary : null}
          {activity.error ? <ErrorText message={activity.error} /> : null}
        </View>
      }
      empty={<EmptyActivity filtered={activity.searched} onShowAll={showAll} onOpenAdd={onOpenAdd} />}
    />
  );
  return (
    <>
      <TabPanes overview={wide ? overview : undefined} list={list} />
      <FoundEntries activity={activity} narrowed={narrowed && !filtersShown} />
      <ActivityFilterSheet
        visible={filtersShown}
        state={state}
        scope={filters.scope}
        statusFilter={filters.status}
        noteFilter={filters.notes}
        sortOrder={order}
        categoryFilter={filters.categories}
        onScopeChange={(scope) => onChange({ scope })}
        onCategoryFilterChange={(categories) => onChange({ categories })}
        onStatusFilterChange={(status) => onChange({ status })}
        onNoteFilterChange={(notes) => onChange({ notes })}
        onSortOrderChange={filtering.onOrderChange}
        onReset={filtering.onReset}
        onClose={() => setFiltersShown(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  overview: { gap: space.md },
  budgets: { marginTop: space.md },
  header: { gap: space.section },
  search: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
});
