import { StyleSheet, View } from 'react-native';
import { NAME_LIMITS } from '../../../ledger/names';
import type { EntryAction } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { TextField } from '../../../ui/controls/TextField';
import { browserEnter } from '../../../ui/interaction/browserEnter';
import { space } from '../../../ui/layout/tokens';
import { ServiceNameSuggestions } from '../names/ServiceNameSuggestions';
import type { EntryForm } from '../useEntryForm';

const PLACEHOLDERS: Readonly<Record<EntryAction, string>> = {
  spent: text('What was it for?'),
  received: text('Where did it come from?'),
  moved: text('What is the transfer for?'),
  refunded: text('What was refunded?'),
  adjusted: text('Why does the balance need correcting?'),
};

export function NameField({ form }: { readonly form: EntryForm }) {
  const { draft, context, saving, change } = form;
  const mayBeSubscription = !context.edited && draft.action === 'spent' && draft.recurringFrequency !== undefined;
  return (
    <View style={styles.name}>
      <TextField
        ref={form.register('name')}
        testID="entry-name"
        label={tr('Name')}
        accessibilityLabel={tr('Transaction name')}
        autoCapitalize="sentences"
        maxLength={NAME_LIMITS.entry}
        placeholder={tr(PLACEHOLDERS[draft.action])}
        value={draft.name}
        invalid={form.isFlawed('name')}
        onChangeText={(name) => change({ name })}
        editable={!saving}
        {...browserEnter(form.save)}
      />
      {mayBeSubscription ? (
        <ServiceNameSuggestions query={draft.name} disabled={saving} onSelect={(name) => change({ name })} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ name: { gap: space.sm } });
