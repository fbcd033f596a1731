import { StyleSheet, View } from 'react-native';
import type { EntryAction } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { leavesFocusInField } from '../../../ui/interaction/leavesFocusInField';
import { translatedOptions } from '../../../ui/interaction/options';
import { space } from '../../../ui/layout/tokens';
import { Segmented } from '../../../ui/menus/Segmented';
import { SelectField } from '../../../ui/menus/SelectField';
import { changeAction } from '../draft/draftChanges';
import { offeredActions } from '../draft/draftMeaning';
import type { EntryForm } from '../useEntryForm';

const commonTypes = { spent: text('Expense'), received: text('Income (entry)') };
const moreTypes = { moved: text('Transfer'), refunded: text('Refund'), adjusted: text('Adjust balance') };

export function TypeField({ form }: { readonly form: EntryForm }) {
  const { draft, context, saving, change } = form;
  const choose = (action: EntryAction) => change(changeAction(action));
  const offered = offeredActions(context);
  const more = translatedOptions(moreTypes).filter(({ value }) => offered.includes(value));
  const rare = more.find(({ value }) => value === draft.action);
  if (offered.length === 0) return null;
  return (
    <View {...leavesFocusInField} style={styles.row}>
      <Segmented
        label={tr('Type')}
        options={translatedOptions(commonTypes)}
        value={draft.action}
        onChange={choose}
        disabled={saving}
        style={styles.common}
      />
      {more.length > 0 ? (
        <SelectField
          value={rare?.value}
          valueLabel={rare?.label ?? tr('More')}
          accessibilityLabel={rare ? tr('More types, {type}', undefined, { type: rare.label }) : tr('More types')}
          options={more}
          chosen={rare !== undefined}
          disabled={saving}
          onSelect={choose}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.sm },
  common: { flexGrow: 1, flexShrink: 1, flexBasis: 200 },
});
