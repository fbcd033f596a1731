import { View } from 'react-native';
import { moveAccessibilityFocus } from '../../../ui/controls/moveAccessibilityFocus';
import { DateStrip } from '../../../ui/dates/DateStrip';
import { changeDate } from '../draft/draftChanges';
import type { EntryForm } from '../useEntryForm';

export function DateField({ form }: { readonly form: EntryForm }) {
  const { draft, saving, change } = form;
  const register = form.register('date');
  return (
    <View ref={(field) => register(field && { focus: () => moveAccessibilityFocus(field) })}>
      <DateStrip
        surface="entry"
        disabled={saving}
        selectedDate={draft.date}
        onChange={(date) => change(changeDate(date))}
      />
    </View>
  );
}
