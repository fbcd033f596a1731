import { useState } from 'react';
import { View } from 'react-native';
import { getCategoryColor } from '../../../ledger/categories/colors';
import type { CategoryIdentity, EntryType, Wallet } from '../../../ledger/types';
import { tr } from '../../../localization/translate';
import { Row, RowText } from '../../../ui/controls/Row';
import { SearchField } from '../../../ui/controls/SearchField';
import { ColorDot } from '../../../ui/icons/ColorDot';
import { Icon } from '../../../ui/icons/Icon';
import { inReadingDirection } from '../../../ui/icons/inReadingDirection';
import { FEW_CATEGORIES } from '../../../ui/inputs/pickerOptions';
import { LiveText } from '../../../ui/interaction/LiveText';
import { rowLabel } from '../../../ui/interaction/rowLabel';
import { iconSize } from '../../../ui/layout/tokens';
import { Segmented } from '../../../ui/menus/Segmented';
import { useThemeColors } from '../../../ui/theme/appearance';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { categoryChoices, matchingChoices } from './categoryChoices';

interface CategoryListProps {
  readonly wallet: Wallet;
  readonly search: string;
  readonly onSearch: (search: string) => void;
  /** Gets the category that was pressed, or nothing for a new one. */
  readonly onOpen: (category: CategoryIdentity | undefined) => void;
}

export function CategoryList({ wallet, search, onSearch, onOpen }: CategoryListProps) {
  const colors = useThemeColors();
  const shared = useSharedStyles();
  const [type, setType] = useState<EntryType>('expense');
  const newCategory = tr('New category');
  const choices = categoryChoices(wallet);
  const matches = new Map(matchingChoices(choices, search).map((choice) => [choice.name, choice]));
  // A name can stand in both lists, and does as soon as it was changed here.
  const shown = wallet.categories[type].flatMap((name) => matches.get(name) ?? []);
  return (
    <View style={shared.form}>
      <View style={shared.card}>
        <Row icon="add-circle-outline" last aria-label={rowLabel(newCategory)} onPress={() => onOpen(undefined)}>
          <RowText label={newCategory} color={colors.brand} />
        </Row>
      </View>
      <Segmented
        label={tr('Category type')}
        options={[
          { value: 'expense', label: tr('Expenses') },
          { value: 'income', label: tr('Income') },
        ]}
        value={type}
        onChange={setType}
      />
      {choices.length > FEW_CATEGORIES ? (
        <SearchField
          placeholder={tr('Search categories')}
          value={search}
          onChangeText={onSearch}
          onClear={() => onSearch('')}
        />
      ) : null}
      {shown.length === 0 && search ? (
        <LiveText style={shared.explanation}>{tr('No matching categories')}</LiveText>
      ) : null}
      {shown.length > 0 ? (
        <View style={shared.card}>
          {shown.map((category, index) => (
            <Row
              key={category.id}
              last={index === shown.length - 1}
              aria-label={rowLabel(category.label)}
              onPress={() => onOpen(category)}
            >
              <ColorDot color={getCategoryColor(wallet, type, category.name)} size={14} />
              <RowText label={category.label} />
              <Icon name={inReadingDirection('chevron-forward')} size={iconSize.row} color={colors.muted} />
            </Row>
          ))}
        </View>
      ) : null}
    </View>
  );
}
