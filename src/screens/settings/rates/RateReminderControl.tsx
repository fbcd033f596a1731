import { StyleSheet, Text, View } from 'react-native';
import { text, tr } from '../../../localization/translate';
import type { RateReminderState } from '../../../reminders/reminderSwitch';
import { SwitchRow } from '../../../ui/controls/SwitchRow';
import { TextButton } from '../../../ui/controls/TextButton';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { HelpInfo } from '../../../ui/feedback/HelpInfo';
import { space } from '../../../ui/layout/tokens';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';

export function RateReminderControl({ state }: { readonly state: RateReminderState }) {
  const shared = useSharedStyles();
  const { available, enabled, busy, error, deferred, onChange, onRetry } = state;
  return (
    <View style={styles.control}>
      <View style={shared.card}>
        <SwitchRow
          last
          icon="notifications-outline"
          label={tr('Rate review notifications')}
          on={enabled}
          onChange={(on) => void onChange(on)}
          disabled={busy || !available}
        />
      </View>
      {available ? null : <Text style={shared.muted}>{tr('This browser cannot deliver reminders.')}</Text>}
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
