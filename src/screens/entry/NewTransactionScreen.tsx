import { StyleSheet, View } from 'react-native';
import { text, tr } from '../../localization/translate';
import { DateStrip } from '../../ui/dates/DateStrip';
import { ErrorText } from '../../ui/feedback/ErrorText';
import { useAccessibilityAnnouncement } from '../../ui/feedback/useAccessibilityAnnouncement';
import { layout, space } from '../../ui/layout/tokens';
import { Editor } from '../../ui/pages/Editor';
import { changeDate } from './draft/draftChanges';
import { countsAtOnce, hasOtherSide } from './draft/draftMeaning';
import { AmountField } from './fields/AmountField';
import { CategoryField } from './fields/CategoryField';
import { NameField } from './fields/NameField';
import { NoteField } from './fields/NoteField';
import { PaidField } from './fields/PaidField';
import { TypeField } from './fields/TypeField';
import { type EntryFormProps, useEntryForm } from './useEntryForm';

interface NewTransactionScreenProps extends EntryFormProps {
  readonly onClose: () => void;
  /** Leaves the editor for the wallets in the settings. */
  readonly onOpenWalletSettings?: () => void;
}

/** Writes a new entry down, or changes one. Give it another key at every opening. */
export function NewTransactionScreen({ onClose, ...props }: NewTransactionScreenProps) {
  const form = useEntryForm(props);
  const { draft, context, saving, change } = form;
  useAccessibilityAnnouncement(draft.feedback && tr(draft.feedback));
  const saveLabel = countsAtOnce(draft, context.today) ? text('Save Transaction') : text('Save planned entry');
  return (
    <Editor
      title={context.edited ? text('Edit transaction') : text('New transaction')}
      onClose={onClose}
      closeDisabled={saving}
      saveAction={{
        label: saving ? text('Saving…') : saveLabel,
        onPress: form.save,
        disabled: saving,
        testID: 'entry-save',
      }}
      feedbackKey={draft.feedback}
    >
      <View style={[entryStyles.form, saving && entryStyles.still]}>
        <ErrorText message={draft.feedback} />
        <TypeField form={form} />
        <AmountField form={form} />
        <DateStrip
          surface="entry"
          disabled={saving}
          selectedDate={draft.date}
          onChange={(date) => change(changeDate(date))}
        />
        <NameField form={form} />
        {draft.action === 'adjusted' || hasOtherSide(draft, context) ? null : <CategoryField form={form} />}
        {draft.action === 'adjusted' ? null : <PaidField form={form} />}
        <NoteField form={form} />
      </View>
    </Editor>
  );
}

const entryStyles = StyleSheet.create({
  form: { width: '100%', maxWidth: layout.formWidth, alignSelf: 'center', gap: space.xl },
  still: { pointerEvents: 'none' },
});
