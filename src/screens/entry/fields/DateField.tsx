import { View } from 'react-native';
import { useFieldStyles } from '../../../ui/controls/TextField';
import { DateStrip } from '../../../ui/dates/DateStrip';
import { changeDate } from '../draft/draftChanges';
import type { EntryForm } from '../useEntryForm';
import { useFieldPart } from './useFieldPart';

export function DateField({ form }: { readonly form: EntryForm }) {
  const { draft, change } = form;
  const field = useFieldStyles();
  return (
    <View ref={useFieldPart(form, 'date')} style={form.isFlawed('date') && field.flawed}>
      <DateStrip surface="entry" selectedDate={draft.date} onChange={(date) => change(changeDate(date))} />
    </View>
  );
}
