import { StyleSheet, Text, View } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { SwitchRow } from '../../../ui/controls/SwitchRow';
import { TextButton } from '../../../ui/controls/TextButton';
import { useSharedStyles } from '../../../ui/controls/useSharedStyles';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { HelpInfo } from '../../../ui/feedback/HelpInfo';
import { space } from '../../../ui/layout/tokens';

/** The notifications that ask for a look at the saved rates. */
export interface RateReminders {
  readonly enabled: boolean;
  readonly busy: boolean;
  /** English source text, empty when nothing is wrong. */
  readonly error: string;
  /** How many dates wait until the system takes more notifications. */
  readonly deferred: number;
  readonly onChange: (enabled: boolean) => void;
  readonly onRetry: () => void;
  /** Somebody came from such a notification. */
  readonly openRequested: boolean;
  readonly onDismiss: () => void;
}

export function RateReminderControl({ state }: { readonly state: RateReminders }) {
  const shared = useSharedStyles();
  const { enabled, busy, error, deferred, onChange, onRetry } = state;
  return (
    <View style={styles.control}>
      <View style={shared.card}>
        <SwitchRow
          last
          icon="notifications-outline"
          label={tr('Rate review notifications')}
          on={enabled}
          onChange={onChange}
          disabled={busy}
        />
      </View>
      <HelpInfo
        title={text('Reminder details')}
        text={text(
          'This device only. Reminders contain no currencies, amounts or wallet names. They never download or change rates.',
        )}
      />
      <ErrorText message={error} />
      {error ? <TextButton label={text('Retry reminders')} disabled={busy} onPress={onRetry} /> : null}
      {deferred > 0 ? (
        <Text style={shared.muted}>{tr('More dates are waiting. Open Quonda regularly to refresh reminders.')}</Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ control: { gap: space.sm } });
