import { useState } from 'react';
import type { ActivityOrder, CategoryActivityFilter } from '../../../ledger/activity/activity';
import type { ActivityQuery } from '../../../ledger/activity/activityTypes';
import { ALL_ACTIVITY } from '../../../ledger/activity/queryActivity';
import { useToday } from '../../../ui/dates/useToday';
import { type ActivityFilters, THIS_MONTH } from './activityFilters';
import { useSettled } from './useSettled';

export interface ActivityFiltering {
  /** As it stands in the search field. */
  readonly search: string;
  readonly filters: ActivityFilters;
  readonly order: ActivityOrder;
  readonly query: ActivityQuery;
  readonly onSearch: (text: string) => void;
  readonly onChange: (changes: Partial<ActivityFilters>) => void;
  readonly onOrderChange: (order: ActivityOrder) => void;
  readonly onReset: () => void;
  readonly onShowAll: () => void;
}

/**
 * What the wallet's activity is searched for and narrowed to. The filter of the categories belongs to the shell, where
 * other pages set it too: while it is on, its period is the list's.
 */
export function useActivityFilters(
  categories: CategoryActivityFilter | undefined,
  onCategoryFilterChange: (filter: CategoryActivityFilter | undefined) => void,
): ActivityFiltering {
  const [search, setSearch] = useState('');
  const [order, setOrder] = useState<ActivityOrder>('newest');
  const [own, setOwn] = useState(THIS_MONTH);
  const filters = { ...own, scope: categories?.period ?? own.scope, categories };
  const change = (changes: Partial<ActivityFilters>) => {
    const next = { ...filters, ...changes };
    setOwn(next);
    onCategoryFilterChange(next.categories && { ...next.categories, period: next.scope });
  };
  const startOver = (scope: ActivityFilters['scope']) => {
    setSearch('');
    change({ ...THIS_MONTH, scope });
  };
  return {
    search,
    filters,
    order,
    query: { ...ALL_ACTIVITY, ...filters, query: useSettled(search), order, today: useToday() },
    onSearch: setSearch,
    onChange: change,
    onOrderChange: setOrder,
    onReset: () => startOver('month'),
    onShowAll: () => startOver('all'),
  };
}
