import { useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getCategoryColor } from '../../../ledger/categories/colors';
import { sharedCategoryNames } from '../../../ledger/categories/sharedCategories';
import { tr } from '../../../localization/translate';
import { moveAccessibilityFocus } from '../../../ui/controls/moveAccessibilityFocus';
import { useFieldStyles } from '../../../ui/controls/TextField';
import { categoryLabel } from '../../../ui/display/categoryLabel';
import { Icon } from '../../../ui/icons/Icon';
import { iconSize, space } from '../../../ui/layout/tokens';
import { Chip } from '../../../ui/menus/Chip';
import { MenuButton } from '../../../ui/menus/MenuButton';
import { useThemeColors } from '../../../ui/theme/appearance';
import { chooseCategory } from '../draft/draftChanges';
import { categoryKind } from '../draft/draftMeaning';
import { recentCategoryNames } from '../draft/recentCategoryNames';
import type { EntryForm } from '../useEntryForm';

/** The categories used last are one touch away, the others stand in a menu. */
export function CategoryField({ form }: { readonly form: EntryForm }) {
  const { draft, context, saving, change } = form;
  const { wallet } = context;
  const colors = useThemeColors();
  const styles = useFieldStyles();
  const kind = categoryKind(draft);
  // Found among all entries, which takes too long for every letter of a name.
  const recent = useMemo(() => recentCategoryNames(wallet, kind), [wallet, kind]);
  const names = sharedCategoryNames(wallet);
  const register = form.register('category');
  return (
    <View style={styles.field}>
      <Text
        ref={(heading) => register(heading && { focus: () => moveAccessibilityFocus(heading) })}
        role="heading"
        style={styles.label}
      >
        {tr('Category')}
      </Text>
      <View testID="entry-categories" style={ownStyles.choices}>
        {recent.length > 0 ? <Icon name="time-outline" size={iconSize.row} color={colors.muted} /> : null}
        {recent.map((name) => (
          <Chip
            key={name}
            label={categoryLabel(wallet, kind, name)}
            size="compact"
            color={getCategoryColor(wallet, kind, name)}
            selected={name === draft.category}
            disabled={saving}
            onPress={() => change(chooseCategory(name))}
          />
        ))}
        {names.length > recent.length ? <AllCategories form={form} names={names} recent={recent} /> : null}
      </View>
    </View>
  );
}

interface AllCategoriesProps {
  readonly form: EntryForm;
  readonly names: readonly string[];
  readonly recent: readonly string[];
}

function AllCategories({ form, names, recent }: AllCategoriesProps) {
  const { draft, context, saving, change } = form;
  const { wallet } = context;
  const kind = categoryKind(draft);
  const options = names.map((name) => ({ value: name, label: categoryLabel(wallet, kind, name) }));
  const chosen = options.find(({ value }) => value === draft.category && !recent.includes(value));
  return (
    <MenuButton
      label={chosen?.label ?? tr('All categories')}
      accessibilityLabel={
        chosen ? tr('All categories, {category}', undefined, { category: chosen.label }) : tr('All categories')
      }
      options={options}
      selected={options.find(({ value }) => value === draft.category)?.value}
      active={chosen !== undefined}
      color={chosen && getCategoryColor(wallet, kind, chosen.value)}
      disabled={saving}
      stretch
      onSelect={(name) => change(chooseCategory(name))}
    />
  );
}

const ownStyles = StyleSheet.create({
  choices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.sm },
});
