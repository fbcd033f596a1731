import { Text, TextInput, View } from 'react-native';
import { inputDirectionStyle } from '../../../localization/presentation';
import { tr } from '../../../localization/translate';
import { useThemeColors } from '../../../ui/theme/appearance';
import type { EntryForm } from '../useEntryForm';
import { useFieldStyles } from './useFieldStyles';

const LONGEST_NOTE = 10_000;

export function NoteField({ form }: { readonly form: EntryForm }) {
  const { draft, saving, change } = form;
  const styles = useFieldStyles();
  return (
    <View style={styles.field}>
      <Text style={styles.heading}>
        {tr('Note')} <Text style={styles.aside}>{tr('(optional)')}</Text>
      </Text>
      <TextInput
        aria-label={tr('Transaction note')}
        multiline
        numberOfLines={3}
        maxLength={LONGEST_NOTE}
        placeholder={tr('Optional details')}
        placeholderTextColor={useThemeColors().muted}
        value={draft.memo}
        onChangeText={(memo) => change({ memo })}
        editable={!saving}
        style={[styles.input, styles.lines, inputDirectionStyle()]}
      />
    </View>
  );
}
