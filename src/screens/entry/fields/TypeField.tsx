import { StyleSheet, View } from 'react-native';
import type { EntryAction } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { space } from '../../../ui/layout/tokens';
import { MenuButton } from '../../../ui/menus/MenuButton';
import { Segmented } from '../../../ui/menus/Segmented';
import { changeAction } from '../draft/draftChanges';
import type { EntryForm } from '../useEntryForm';

const COMMON_TYPES = [
  { value: 'spent', label: text('Expense') },
  { value: 'received', label: text('Income') },
] as const satisfies TypeOption[];

const MORE_TYPES: readonly TypeOption[] = [
  { value: 'refunded', label: text('Refund') },
  { value: 'adjusted', label: text('Adjust balance') },
];

interface TypeOption {
  readonly value: EntryAction;
  readonly label: string;
}

export function TypeField({ form }: { readonly form: EntryForm }) {
  const { draft, saving, change } = form;
  const choose = (action: EntryAction) => change(changeAction(action));
  const rare = MORE_TYPES.find(({ value }) => value === draft.action);
  return (
    <View style={styles.row}>
      <Segmented
        label={tr('Type')}
        options={COMMON_TYPES.map(translated)}
        value={draft.action}
        onChange={choose}
        disabled={saving}
        style={styles.common}
      />
      <MenuButton
        label={rare ? tr(rare.label) : tr('More')}
        accessibilityLabel={rare ? tr('More types, {type}', undefined, { type: tr(rare.label) }) : tr('More types')}
        options={MORE_TYPES.map(translated)}
        selected={draft.action}
        active={rare !== undefined}
        disabled={saving}
        onSelect={choose}
      />
    </View>
  );
}

const translated = ({ value, label }: TypeOption) => ({ value, label: tr(label) });

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.sm },
  common: { flex: 1, minWidth: 200 },
});
