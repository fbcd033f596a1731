import { StyleSheet, Text, View } from 'react-native';
import type { DateKey } from '../../../ledger/types';
import { formatDate } from '../../../localization/formattingStore';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { RiskNotice } from '../../../ui/feedback/RiskNotice';
import { heading } from '../../../ui/interaction/heading';
import { useFocusedHeading } from '../../../ui/interaction/useFocusedHeading';
import { layout, space, type } from '../../../ui/layout/tokens';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import type { ScheduleProps } from './scheduleProps';

interface ScheduleRemovalProps extends ScheduleProps {
  /** The day of the price change that goes. Absent for the whole schedule. */
  readonly priceDate: DateKey | undefined;
}

/** Asks before a schedule or one of its prices is removed. */
export function ScheduleRemoval({ rule, priceDate, schedules: { busy, closePanel, remove } }: ScheduleRemovalProps) {
  const styles = useStyles();
  const beginning = useFocusedHeading(undefined);
  return (
    <View style={styles.removal}>
      <Text ref={beginning} {...heading(2)} style={styles.question}>
        {priceDate ? tr('Remove this scheduled price change?') : tr('Remove this repeating schedule?')}
      </Text>
      <Text style={styles.explanation}>{explanation(priceDate)}</Text>
      <RiskNotice message={text('This removal has no Undo.')} />
      <View style={styles.choice}>
        <Button kind="outlined" label={text('Keep it')} disabled={busy} onPress={closePanel} />
        <Button
          kind="delete"
          label={priceDate ? text('Remove price change') : text('Remove schedule')}
          busy={busy}
          busyLabel={text('Removing…')}
          onPress={() => void remove(rule, priceDate)}
          style={styles.confirm}
        />
      </View>
    </View>
  );
}

function explanation(priceDate: DateKey | undefined): string {
  if (priceDate) {
    return tr(
      'The price change starting {date} will be removed. The preceding scheduled price will apply until the next price change. Existing entries stay unchanged.',
      undefined,
      { date: formatDate(priceDate) },
    );
  }
  return tr(
    'Quonda will stop generating new entries for this schedule. Existing recorded and pending entries stay in Activity. This does not cancel the service with its provider.',
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    removal: {
      padding: layout.cardInset,
      gap: space.md,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.border,
    },
    question: { color: colors.ink, ...type.heading },
    explanation: { color: colors.inkSoft, ...type.text },
    choice: { flexDirection: 'row', flexWrap: 'wrap', gap: space.md },
    confirm: { flexGrow: 1, flexShrink: 1 },
  }),
);
