/*
 * Offers the wallet's shared categories as chips that toggle, after a first chip that clears the
 * choice. The choice belongs to the parent: toggle derives a new list of selections from
 * categoryFilter, has a filter built from it for this wallet and scope, and reports that filter.
 */
import { StyleSheet, View } from 'react-native';
import {
  type ActivityScope,
  buildCategoryActivityFilter,
  type CategoryActivityFilter,
} from '../../../ledger/activity/activity';
import { getCategoryColor } from '../../../ledger/categories/colors';
import { sharedCategoryNames } from '../../../ledger/categories/sharedCategories';
import type { Wallet } from '../../../ledger/types';
import { tr } from '../../../localization/translate';
import { categoryLabel } from '../../../ui/display/categoryLabel';
import { space } from '../../../ui/layout/tokens';
import { Chip } from '../../../ui/menus/Chip';

interface CategoryChipsProps {
  readonly state: Wallet;
  readonly scope: ActivityScope;
  readonly categoryFilter: CategoryActivityFilter | undefined;
  readonly onCategoryFilterChange: (filter: CategoryActivityFilter | undefined) => void;
}

/** Any number of the wallet's categories. */
export function CategoryChips({ state, scope, categoryFilter, onCategoryFilterChange }: CategoryChipsProps) {
  const selections = categoryFilter?.selections ?? [];
  // Compares the name alone, so a category counts as chosen whatever type it was selected under.
  const isChosen = (name: string) => selections.some(({ category }) => category === name);
  const toggle = (name: string) => {
    const others = selections.filter(({ category }) => category !== name);
    // With Groceries chosen, pressing Bills gives Groceries and Bills; pressing Groceries after
    // that leaves Bills. An added category gets the type 'expense', the same one that the chips
    // use to look up label and color.
    const chosen = isChosen(name) ? others : [...others, { category: name, type: 'expense' } as const];
    // The list is empty when the last chosen chip is turned off. "All categories" is then marked
    // only if the filter built from it is undefined.
    onCategoryFilterChange(buildCategoryActivityFilter(state, chosen, scope));
  };
  return (
    <View style={styles.chips}>
      <Chip
        label={tr('All categories')}
        tinted
        selected={!categoryFilter}
        onPress={() => onCategoryFilterChange(undefined)}
      />
      {sharedCategoryNames(state).map((name) => (
        <Chip
          key={name}
          label={categoryLabel(state, 'expense', name)}
          color={getCategoryColor(state, 'expense', name)}
          tinted
          selected={isChosen(name)}
          onPress={() => toggle(name)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', gap: space.sm } });
