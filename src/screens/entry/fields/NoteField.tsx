import { tr } from '../../../localization/translate';
import { TextField } from '../../../ui/controls/TextField';
import type { EntryForm } from '../useEntryForm';

const LONGEST_NOTE = 10_000;

export function NoteField({ form }: { readonly form: EntryForm }) {
  const { draft, saving, change } = form;
  return (
    <TextField
      label={tr('Note')}
      aside={tr('(optional)')}
      accessibilityLabel={tr('Transaction note')}
      multiline
      numberOfLines={3}
      maxLength={LONGEST_NOTE}
      placeholder={tr('Optional details')}
      value={draft.memo}
      onChangeText={(memo) => change({ memo })}
      editable={!saving}
    />
  );
}
