import { useState } from 'react';
import { Text } from 'react-native';
import { getCategoryColor } from '../../../ledger/categories/colors';
import type { CategoryIdentity, Wallet } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { ChoiceGroup } from '../../../ui/controls/ChoiceGroup';
import { SearchField } from '../../../ui/controls/SearchField';
import { FEW_CATEGORIES } from '../../../ui/inputs/pickerOptions';
import { LiveText } from '../../../ui/interaction/LiveText';
import { useFocusedHeading } from '../../../ui/interaction/useFocusedHeading';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { categoryChoices, matchingChoices } from './categoryChoices';

interface CategoryMergeProps {
  readonly wallet: Wallet;
  readonly category: CategoryIdentity;
  readonly busy: boolean;
  readonly onConfirm: (targetId: string) => void;
  readonly onCancel: () => void;
}

/** Chooses the category that takes over everything from this one. */
export function CategoryMerge({ wallet, category, busy, onConfirm, onCancel }: CategoryMergeProps) {
  const shared = useSharedStyles();
  const beginning = useFocusedHeading(undefined);
  const [search, setSearch] = useState('');
  const [targetId, setTargetId] = useState('');
  const choices = categoryChoices(wallet);
  const others = choices.filter(({ name }) => name !== category.name);
  const matches = matchingChoices(others, search);
  const target = matches.find(({ id }) => id === targetId); // none that a search has hidden since
  return (
    <>
      <Text ref={beginning} style={shared.explanation}>
        {tr(
          'Choose the destination category. Entries and schedules keep their amounts. Budget limits for the same period are added together.',
        )}
      </Text>
      {choices.length > FEW_CATEGORIES ? (
        <SearchField
          placeholder={tr('Search categories')}
          value={search}
          onChangeText={setSearch}
          onClear={() => setSearch('')}
          disabled={busy}
        />
      ) : null}
      {matches.length === 0 ? <LiveText style={shared.explanation}>{tr('No matching categories')}</LiveText> : null}
      <ChoiceGroup
        label={tr('Merge into another category')}
        options={matches.map(({ id, type, name, label }) => ({
          value: id,
          label,
          color: getCategoryColor(wallet, type, name),
        }))}
        value={targetId}
        onChange={setTargetId}
        disabled={busy}
      />
      {target ? (
        <Button label={text('Confirm category merge')} busy={busy} onPress={() => onConfirm(target.id)} />
      ) : null}
      <Button kind="outlined" label={text('Cancel')} disabled={busy} onPress={onCancel} />
    </>
  );
}
