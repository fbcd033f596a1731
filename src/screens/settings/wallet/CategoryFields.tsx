import type { Ref } from 'react';
import { type HostInstance, View } from 'react-native';
import { categoryColors, getCategoryColor, isColorDistinctFrom } from '../../../ledger/categories/colors';
import { sharedCategoryNames } from '../../../ledger/categories/sharedCategories';
import { NAME_LIMITS } from '../../../ledger/names';
import type { CategoryIdentity, Wallet } from '../../../ledger/types';
import { tr } from '../../../localization/translate';
import { SettingsRow } from '../../../ui/controls/SettingsRow';
import { TextField } from '../../../ui/controls/TextField';
import { CategoryColorPicker } from '../../../ui/inputs/CategoryColorPicker';
import { browserEnter } from '../../../ui/interaction/browserEnter';
import { onlyField } from '../../../ui/interaction/onlyField';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';

interface CategoryFieldsProps {
  readonly wallet: Wallet;
  /** Absent for a new category. */
  readonly category: CategoryIdentity | undefined;
  readonly name: string;
  readonly color: string;
  readonly busy: boolean;
  /** The category was refused because of its name. */
  readonly nameFails: boolean;
  readonly onName: (name: string) => void;
  readonly onColor: (color: string) => void;
  /** For the focus that comes back from the step to which a row leads. */
  readonly registerRow: (step: 'merge' | 'removal') => Ref<HostInstance>;
  readonly onEnter: () => void;
  readonly onMerge: () => void;
  /** Absent while something uses the category. */
  readonly onRemove: (() => void) | undefined;
}

export function CategoryFields(props: CategoryFieldsProps) {
  const { wallet, category, busy, onRemove } = props;
  const shared = useSharedStyles();
  const others = sharedCategoryNames(wallet).filter((other) => other !== category?.name);
  return (
    <>
      <TextField
        {...(!category && onlyField())}
        {...browserEnter(props.onEnter)}
        label={tr('Category name')}
        value={props.name}
        onChangeText={props.onName}
        invalid={props.nameFails}
        maxLength={NAME_LIMITS.category}
        clearButtonMode="while-editing"
        editable={!busy}
      />
      <CategoryColorPicker
        value={props.color}
        onChange={props.onColor}
        palette={paletteFor(wallet, category, others)}
        emptyPaletteMessage={tr('The preset palette is in use. A new custom color was selected for you.')}
        disabled={busy}
      />
      {category ? (
        <View style={shared.card}>
          <SettingsRow
            icon="git-merge-outline"
            focusRef={props.registerRow('merge')}
            label={tr('Merge into another category')}
            last={!onRemove}
            disabled={busy}
            onPress={props.onMerge}
          />
          {onRemove ? (
            <SettingsRow
              icon="trash-outline"
              focusRef={props.registerRow('removal')}
              label={tr('Remove unused category')}
              destructive
              trailing={null}
              last
              disabled={busy}
              onPress={onRemove}
            />
          ) : null}
        </View>
      ) : null}
    </>
  );
}

/** The category's own colour, and those of the palette that can be told from all others. */
function paletteFor(wallet: Wallet, category: CategoryIdentity | undefined, others: readonly string[]) {
  const taken = others.map((name) => getCategoryColor(wallet, 'expense', name));
  const free = categoryColors.filter((color) => isColorDistinctFrom(color, taken));
  return category ? [...new Set([getCategoryColor(wallet, category.type, category.name), ...free])] : free;
}
