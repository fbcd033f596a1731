import { StyleSheet, Text, View } from 'react-native';
import { tr } from '../../../localization/translate';
import { FormCheckbox } from '../../../ui/controls/FormCheckbox';
import { Icon } from '../../../ui/icons/Icon';
import { layout, radius, space, type } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { countsAtOnce, entryType, isDue } from '../draft/draftMeaning';
import type { EntryDraft } from '../draft/entryDraft';
import type { EntryForm } from '../useEntryForm';

/** Whether the money has moved already. What lies ahead has not. */
export function PaidField({ form }: { readonly form: EntryForm }) {
  const { draft, context, saving, change } = form;
  const styles = usePaidStyles();
  const { muted } = useThemeColors();
  if (!isDue(draft, context)) {
    return (
      <View style={[styles.card, styles.planned]}>
        <Icon name="time-outline" color={muted} />
        <View style={styles.copy}>
          <Text style={styles.title}>{tr('Planned')}</Text>
          <Text style={styles.explanation}>{tr('Excluded from your balance until confirmed.')}</Text>
        </View>
      </View>
    );
  }
  const paid = countsAtOnce(draft, context);
  return (
    <FormCheckbox
      label={entryType(draft, context) === 'income' ? tr('Already received') : tr('Already paid')}
      description={consequence(draft, paid)}
      checked={paid}
      disabled={saving}
      onChange={(postedChoice) => change({ postedChoice })}
      style={styles.card}
    />
  );
}

function consequence({ action }: EntryDraft, paid: boolean): string {
  if (!paid) return tr('Excluded from your balance until confirmed.');
  return action === 'spent' ? tr('Included in your balance and spending.') : tr('Included in your balance.');
}

const usePaidStyles = createThemedStyles((colors, outline) =>
  StyleSheet.create({
    card: {
      minHeight: 64,
      paddingHorizontal: layout.cardInset,
      paddingVertical: space.sm,
      borderRadius: radius.control,
      backgroundColor: colors.surface,
      ...outline,
    },
    planned: { flexDirection: 'row', alignItems: 'center', gap: space.md },
    copy: { flex: 1, gap: 2 },
    title: { color: colors.ink, ...type.body, fontWeight: '600' },
    explanation: { color: colors.muted, ...type.caption },
  }),
);
