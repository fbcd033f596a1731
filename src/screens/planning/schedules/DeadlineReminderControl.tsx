import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { formatUiTime } from '../../../localization/formatDates';
import { text, tr } from '../../../localization/translate';
import type { DeadlineReminderState } from '../../../reminders/reminderSwitch';
import { Button } from '../../../ui/controls/Button';
import { Disclosure } from '../../../ui/controls/Disclosure';
import { SwitchRow } from '../../../ui/controls/SwitchRow';
import { TextButton } from '../../../ui/controls/TextButton';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { HelpInfo } from '../../../ui/feedback/HelpInfo';
import { LiveText } from '../../../ui/interaction/LiveText';
import { layout, space } from '../../../ui/layout/tokens';
import { useSaving } from '../../../ui/pages/useSaving';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';

interface DeadlineReminderProps {
  readonly value: DeadlineReminderState;
}

const REMINDER_HOUR = 9;

/** Whether this device reminds of deadlines, and whether that works. */
export function DeadlineReminderControl({ value }: DeadlineReminderProps) {
  const shared = useSharedStyles();
  const { enabled, busy, error, deferredDays, needsReview, onRetry } = value;
  const waiting = enabled && deferredDays > 0;
  const missed = enabled && needsReview.length > 0;
  return (
    <View style={shared.card}>
      <Disclosure
        icon="notifications-outline"
        label={tr('Reminder settings')}
        value={standing(value)}
        valueIsNews
        warning={
          missed
            ? tr('Some deadlines have reached or passed their reminder time. Review your schedules now.')
            : undefined
        }
      >
        {() => <ReminderSettings value={value} />}
      </Disclosure>
      {waiting ? (
        <Text style={[shared.muted, styles.note]}>
          {tr('More dates are waiting. Open Quonda after earlier reminders to schedule the next dates.')}
        </Text>
      ) : null}
      {error ? (
        <View style={styles.note}>
          <ErrorText message={error} />
          <TextButton label={text('Retry reminders')} disabled={busy} onPress={onRetry} />
        </View>
      ) : null}
    </View>
  );
}

function standing({ enabled, busy, error }: DeadlineReminderState): string | undefined {
  if (busy) return tr('Updating reminders…');
  if (error) return undefined;
  return enabled ? tr('On') : tr('Off');
}

function ReminderSettings({ value }: DeadlineReminderProps) {
  const shared = useSharedStyles();
  const { available, enabled, busy, onChange } = value;
  const time = formatUiTime(REMINDER_HOUR);
  const details = [
    tr(
      'This device only. Private reminders cover trial and cancellation dates in all wallets. Service names and amounts stay hidden.',
    ),
    tr(
      'Reminders are scheduled at {time} the day before. No later alert is added if that time has passed. Open Quonda regularly to refresh dates. Check provider cutoffs and cancel services separately.',
      undefined,
      { time },
    ),
  ];
  return (
    <>
      <SwitchRow
        last
        label={tr('Subscription deadline reminders')}
        description={tr('Remind me the day before at {time}', undefined, { time })}
        on={enabled}
        onChange={(on) => void onChange(on)}
        disabled={busy || !available}
      />
      <View style={styles.note}>
        {available ? null : <Text style={shared.muted}>{tr('This browser cannot deliver reminders.')}</Text>}
        <HelpInfo title={text('Reminder details')} text={{ shown: details.join('\n\n') }} />
        {enabled ? <ReminderTest value={value} /> : null}
      </View>
    </>
  );
}

function ReminderTest({ value: { busy, onTest } }: DeadlineReminderProps) {
  const shared = useSharedStyles();
  const [scheduled, setScheduled] = useState(false);
  const { busy: testing, error, save } = useSaving();
  const test = async () => {
    setScheduled(false);
    setScheduled(await save(onTest));
  };
  return (
    <>
      <Button
        kind="outlined"
        label={text('Test reminder')}
        disabled={busy}
        busy={testing}
        busyLabel={text('Scheduling test…')}
        onPress={() => void test()}
      />
      {scheduled ? (
        <LiveText style={shared.muted}>
          {tr('Test scheduled. Keep Quonda open for five seconds, then tap the notification to review deadlines.')}
        </LiveText>
      ) : null}
      {error ? (
        <ErrorText message={text('Could not schedule the test. Check notification permission and try again.')} />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  note: { paddingHorizontal: layout.cardInset, paddingBottom: space.md, gap: space.sm },
});
