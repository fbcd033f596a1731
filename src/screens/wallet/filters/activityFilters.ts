/*
 * Defines the activity filters with their starting values and texts, and turns a set of filters
 * into the list of those that are on. THIS_MONTH serves as the yardstick: a filter is on when its
 * value differs from the one there, and FilterPills puts that value back. The label maps hold
 * source texts to be translated on display, while activeFilters returns finished translations.
 */
import {
  type ActivityOrder,
  type ActivityScope,
  activityPeriodLabel,
  type CategoryActivityFilter,
} from '../../../ledger/activity/activity';
import type { ActivityQuery } from '../../../ledger/activity/activityTypes';
import type { Wallet } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { categoryLabel } from '../../../ui/display/categoryLabel';

/** What narrows the wallet's activity, beside the search. */
export interface ActivityFilters extends Pick<ActivityQuery, 'type' | 'scope' | 'status' | 'notes'> {
  /**
   * Compared by identity with the undefined in THIS_MONTH, so any filter object counts as on,
   * whatever it selects.
   */
  readonly categories: CategoryActivityFilter | undefined;
}

/** What the list starts with. */
export const THIS_MONTH: ActivityFilters = {
  type: 'all',
  scope: 'month',
  status: 'all',
  notes: 'all',
  categories: undefined,
};

/** English source texts, as are those below. Pages offer the values in this order. */
export const scopeLabels: Readonly<Record<ActivityScope, string>> = {
  today: activityPeriodLabel('today'),
  week: activityPeriodLabel('week'),
  'last-week': activityPeriodLabel('last-week'),
  month: activityPeriodLabel('month'),
  all: activityPeriodLabel('all'),
};

/**
 * The sort order is not part of ActivityFilters, so changing it brings up no pill.
 */
export const orderLabels: Readonly<Record<ActivityOrder, string>> = {
  newest: text('Newest first'),
  oldest: text('Oldest first'),
  'amount-high': text('Highest amount'),
  'amount-low': text('Lowest amount'),
};

export const statusLabels: Readonly<Record<ActivityFilters['status'], string>> = {
  all: text('All'),
  posted: text('Recorded'),
  pending: text('Pending'),
  due: text('Due for confirmation'),
};

/**
 * Wording for the list of choices; a pill says "With notes" or "Without notes" instead.
 */
export const noteLabels: Readonly<Record<ActivityFilters['notes'], string>> = {
  all: text('Any'),
  'with-note': text('With note'),
  'without-note': text('No note'),
};

/** A filter that is on, as its pill tells it. */
export interface ActiveFilter {
  readonly name: keyof ActivityFilters;
  /** Translated. */
  readonly label: string;
  readonly color?: string;
}

export function activeFilters(wallet: Wallet, filters: ActivityFilters): readonly ActiveFilter[] {
  const { type, scope, status, notes, categories } = filters;
  // Labels are made for filters that are off, too, where they mean nothing: type 'all' yields
  // "Expenses only". The comparison with THIS_MONTH below drops those.
  const labels: Readonly<Record<keyof ActivityFilters, string>> = {
    type: tr(type === 'income' ? 'Income only' : 'Expenses only'),
    scope: tr(activityPeriodLabel(scope)),
    status: tr(statusLabels[status]),
    notes: tr(notes === 'with-note' ? 'With notes' : 'Without notes'),
    categories: categories ? categoriesLabel(wallet, categories) : '',
  };
  // The pills follow the key order of labels, so "Expenses only" comes before "Last week". Only
  // the category filter brings a color; for the others the spread adds nothing.
  return (Object.keys(labels) as (keyof ActivityFilters)[])
    .filter((name) => filters[name] !== THIS_MONTH[name])
    .map((name) => ({
      name,
      label: labels[name],
      ...(name === 'categories' && categories && { color: categories.color }),
    }));
}

/** The label that the filter was made with is English where it only names or counts its categories. */
function categoriesLabel(wallet: Wallet, { label, selections }: CategoryActivityFilter): string {
  // A set, so that a category selected more than once, say under two types, is counted once.
  const names = new Set(selections.map(({ category }) => category));
  // A label that equals a chosen category is that category's stored name, so it is shown the way
  // categories are shown elsewhere.
  if (names.has(label)) return categoryLabel(wallet, 'expense', label);
  // For Groceries and Bills the count is 2, so the label "2 categories" matches and is translated.
  // "Household" matches neither test and is returned as it stands.
  const count = names.size;
  return label === `${count} categories` ? tr('{count} categories', undefined, { count }) : label;
}
