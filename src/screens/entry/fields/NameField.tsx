import { Text, TextInput, View } from 'react-native';
import { NAME_LIMITS } from '../../../ledger/names';
import type { EntryAction } from '../../../ledger/types';
import { inputDirectionStyle } from '../../../localization/presentation';
import { text, tr } from '../../../localization/translate';
import { browserEnter } from '../../../ui/controls/browserEnter';
import { useThemeColors } from '../../../ui/theme/appearance';
import type { EntryForm } from '../useEntryForm';
import { useFieldStyles } from './useFieldStyles';

const PLACEHOLDERS: Readonly<Record<EntryAction, string>> = {
  spent: text('What was it for?'),
  received: text('Where did it come from?'),
  moved: text('What is the transfer for?'),
  refunded: text('What was refunded?'),
  adjusted: text('Why does the balance need correcting?'),
};

export function NameField({ form }: { readonly form: EntryForm }) {
  const { draft, saving, change } = form;
  const styles = useFieldStyles();
  return (
    <View style={styles.field}>
      <Text style={styles.heading}>{tr('Name')}</Text>
      <TextInput
        ref={form.register('name')}
        testID="entry-name"
        aria-label={tr('Transaction name')}
        autoCapitalize="sentences"
        autoComplete="off"
        maxLength={NAME_LIMITS.entry}
        placeholder={tr(PLACEHOLDERS[draft.action])}
        placeholderTextColor={useThemeColors().muted}
        value={draft.name}
        onChangeText={(name) => change({ name })}
        editable={!saving}
        {...browserEnter(form.save)}
        style={[styles.input, inputDirectionStyle()]}
      />
    </View>
  );
}
