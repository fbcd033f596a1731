import { View } from 'react-native';
import { DateStrip } from '../../../ui/dates/DateStrip';
import { changeDate } from '../draft/draftChanges';
import type { EntryForm } from '../useEntryForm';
import { useFieldPart } from './useFieldPart';

export function DateField({ form }: { readonly form: EntryForm }) {
  const { draft, saving, change } = form;
  return (
    <View ref={useFieldPart(form, 'date')}>
      <DateStrip
        surface="entry"
        disabled={saving}
        selectedDate={draft.date}
        onChange={(date) => change(changeDate(date))}
      />
    </View>
  );
}
