import { StyleSheet, Text, View } from 'react-native';
import { tr } from '../../../localization/translate';
import { ChoiceGroup } from '../../../ui/controls/ChoiceGroup';
import { FormCheckbox } from '../../../ui/controls/FormCheckbox';
import { useFieldStyles } from '../../../ui/controls/TextField';
import { RecurringFrequencyControl } from '../../../ui/inputs/RecurringFrequencyControl';
import { layout, space } from '../../../ui/layout/tokens';
import { useStayInView } from '../../../ui/layout/useStayInView';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { isForeign } from '../draft/draftMeaning';
import type { EntryForm } from '../useEntryForm';
import { useFieldPart } from './useFieldPart';

/** Whether a new entry comes again. An edit only says what becomes of the entries that its schedule still makes. */
export function RepeatField({ form }: { readonly form: EntryForm }) {
  const { draft, context, saving, change } = form;
  const shared = useSharedStyles();
  const field = useFieldStyles();
  const part = useFieldPart(form, 'repeat');
  const { recurringFrequency: frequency, recurringInterval: interval } = draft;
  return (
    <View ref={useStayInView(frequency !== undefined)}>
      <View ref={part} style={[shared.card, styles.card, form.isFlawed('repeat') && field.flawed]}>
        {context.edited ? null : (
          <FormCheckbox
            label={tr('Make this repeat')}
            checked={frequency !== undefined}
            disabled={saving}
            onChange={(repeats) => change({ recurringFrequency: repeats ? draft.lastFrequency : undefined })}
          />
        )}
        {frequency ? (
          <View style={styles.part}>
            <RecurringFrequencyControl
              frequency={frequency}
              interval={interval}
              disabled={saving}
              onChange={(chosen, every) =>
                change({ recurringFrequency: chosen, recurringInterval: every, lastFrequency: chosen })
              }
            />
          </View>
        ) : null}
        {frequency || context.edited ? <FutureEntries form={form} /> : null}
      </View>
    </View>
  );
}

function FutureEntries({ form }: { readonly form: EntryForm }) {
  const { draft, context, saving, change } = form;
  const field = useFieldStyles();
  return (
    <View style={[field.field, styles.part]}>
      <Text style={field.label}>{tr('For future entries')}</Text>
      <ChoiceGroup
        label={tr('For future entries')}
        options={[
          {
            value: 'auto_post',
            label: tr('Auto-log on due date'),
            ...(isForeign(draft, context) && {
              description: tr(
                'Entries in another currency wait for you to confirm them, unless you add them with a saved exchange rate.',
              ),
            }),
          },
          { value: 'remind_only', label: tr('Ask me to confirm') },
        ]}
        value={draft.recurringMode}
        onChange={(recurringMode) => change({ recurringMode })}
        disabled={saving}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: layout.cardInset, paddingVertical: space.xs },
  part: { paddingVertical: space.sm },
});
