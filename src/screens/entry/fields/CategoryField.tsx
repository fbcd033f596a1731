import { useMemo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getCategoryColor } from '../../../ledger/categories/colors';
import { sharedCategoryNames } from '../../../ledger/categories/sharedCategories';
import { tr } from '../../../localization/translate';
import { IconButton } from '../../../ui/controls/IconButton';
import { useFieldStyles } from '../../../ui/controls/TextField';
import { categoryLabel } from '../../../ui/display/categoryLabel';
import { Icon } from '../../../ui/icons/Icon';
import { heading } from '../../../ui/interaction/heading';
import { iconSize, space } from '../../../ui/layout/tokens';
import { Chip } from '../../../ui/menus/Chip';
import { SelectField } from '../../../ui/menus/SelectField';
import { useThemeColors } from '../../../ui/theme/appearance';
import { chooseCategory, chooseNewCategory } from '../draft/draftChanges';
import { categoryKind } from '../draft/draftMeaning';
import { NEW_CATEGORY } from '../draft/entryDraft';
import { recentCategoryNames } from '../draft/recentCategoryNames';
import type { EntryForm } from '../useEntryForm';
import { NewCategorySheet } from './NewCategorySheet';
import { useFieldPart } from './useFieldPart';

/** The categories used last are one touch away, the others stand in a menu. */
export function CategoryField({ form }: { readonly form: EntryForm }) {
  const { draft, context, openedWallet, saving, change } = form;
  const { wallet } = context;
  const colors = useThemeColors();
  const styles = useFieldStyles();
  const kind = categoryKind(draft);
  // Found among all entries, which takes too long for every letter of a name.
  const lastUsed = useMemo(() => recentCategoryNames(openedWallet, kind), [openedWallet, kind]);
  const names = sharedCategoryNames(wallet);
  const recent = lastUsed.filter((name) => names.includes(name));
  const part = useFieldPart(form, 'category');
  const { newCategory } = draft;
  const [naming, setNaming] = useState(false);
  return (
    <View style={styles.field}>
      <View style={ownStyles.heading}>
        <Text ref={part} {...heading(2)} style={[styles.label, form.isFlawed('category') && styles.error]}>
          {tr('Category')}
        </Text>
        <IconButton
          name="add"
          accessibilityLabel={tr('New category')}
          color={colors.brand}
          disabled={saving}
          onPress={() => setNaming(true)}
          style={ownStyles.add}
        />
      </View>
      <View testID="entry-categories" style={ownStyles.choices}>
        {newCategory || recent.length > 0 ? (
          <Icon name="time-outline" size={iconSize.row} color={colors.muted} />
        ) : null}
        {newCategory ? (
          <Chip
            label={newCategory.name}
            accessibilityLabel={tr('{name}, new category', undefined, {
              name: { kind: 'user', value: newCategory.name },
            })}
            size="compact"
            color={newCategory.color}
            selected={draft.category === NEW_CATEGORY}
            disabled={saving}
            onPress={() => (draft.category === NEW_CATEGORY ? setNaming(true) : change(chooseCategory(NEW_CATEGORY)))}
          />
        ) : null}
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
      <NewCategorySheet
        visible={naming}
        wallet={wallet}
        type={kind}
        draft={newCategory}
        onClose={() => setNaming(false)}
        onDone={(category) => change(chooseNewCategory(category))}
      />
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
  const options = names.map((name) => ({
    value: name,
    label: categoryLabel(wallet, kind, name),
    color: getCategoryColor(wallet, kind, name),
  }));
  const marked = options.find(({ value }) => value === draft.category);
  const chosen = marked && recent.includes(marked.value) ? undefined : marked;
  return (
    <SelectField
      value={marked?.value} // in the menu, also where a button shows it
      valueLabel={chosen ? undefined : tr('All categories')}
      accessibilityLabel={
        chosen ? tr('All categories, {category}', undefined, { category: chosen.label }) : tr('All categories')
      }
      options={options}
      disabled={saving}
      onSelect={(name) => change(chooseCategory(name))}
      style={ownStyles.all}
    />
  );
}

const ownStyles = StyleSheet.create({
  // Above the choices, which the touch area of its button reaches into.
  heading: { zIndex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  // The icon, not its larger touch area, stands in line with the content.
  add: { marginVertical: -space.md, marginEnd: -space.md },
  all: { width: '100%' },
  choices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.sm },
});
