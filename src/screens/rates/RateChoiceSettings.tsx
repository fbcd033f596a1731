import { useState } from 'react';
import { Text, View } from 'react-native';
import { canonicalRateOf } from '../../ledger/rates/exactRates';
import { text, tr } from '../../localization/translate';
import { DetailRow } from '../../ui/controls/DetailRow';
import { TextField } from '../../ui/controls/TextField';
import { SettingsPicker } from '../../ui/inputs/SettingsPicker';
import { translatedOptions } from '../../ui/interaction/options';
import { AccessibleModal } from '../../ui/pages/AccessibleModal';
import { useSharedStyles } from '../../ui/theme/useSharedStyles';
import { periodText, reusePeriods } from './rateReuse';
import type { RateChoiceProps, RateReuse } from './useRateReuse';

const CUSTOM = 'custom';
/** Days between two reminders. */
const reminders: Readonly<Record<string, string>> = {
  0: text('Off'),
  1: text('Daily'),
  7: text('Weekly'),
  30: text('Monthly'),
  [CUSTOM]: text('Custom'),
};

/** The days on which a saved rate holds, and how often it wants to be looked at. */
export function RateChoiceSettings(props: RateChoiceProps & { readonly reuse: RateReuse }) {
  const { reuse, disabled = false } = props;
  const shared = useSharedStyles();
  const [custom, setCustom] = useState(!(reuse.interval in reminders));
  const [picking, setPicking] = useState<'period' | 'reminder'>();
  const periods = translatedOptions(reusePeriods);
  const reminder = custom ? CUSTOM : reuse.interval;
  const chooseReminder = (value: string) => {
    setCustom(value === CUSTOM);
    reuse.typeInterval(value === CUSTOM ? reuse.interval : value);
  };
  return (
    <>
      <View style={shared.card}>
        <DetailRow
          icon="calendar-outline"
          label={tr('Use this rate for')}
          value={periods.find(({ value }) => value === reuse.period)?.label ?? ''}
          disabled={disabled}
          onPress={() => setPicking('period')}
        />
        <DetailRow
          icon="notifications-outline"
          label={tr('Review reminder')}
          value={tr(reminders[reminder] ?? text('Custom'))}
          disabled={disabled}
          onPress={() => setPicking('reminder')}
          last
        />
      </View>
      <Text style={shared.muted}>{periodText(props.date, reuse.period)}</Text>
      {custom ? (
        <TextField
          label={tr('Review interval in days')}
          keyboardType="number-pad"
          maxLength={3}
          value={reuse.interval}
          onChangeText={reuse.typeInterval}
          invalid={reuse.message !== '' && canonicalRateOf(props.text) !== undefined}
          editable={!disabled}
        />
      ) : null}
      <AccessibleModal
        visible={picking !== undefined}
        presentationStyle="pageSheet"
        animationType="slide"
        onRequestClose={() => setPicking(undefined)}
      >
        {picking === 'period' ? (
          <SettingsPicker
            title={text('Use this rate for')}
            options={periods}
            selected={reuse.period}
            onSelect={async (period) => reuse.choosePeriod(period as typeof reuse.period)}
            onClose={() => setPicking(undefined)}
          />
        ) : (
          <SettingsPicker
            title={text('Review reminder')}
            options={translatedOptions(reminders)}
            selected={reminder}
            onSelect={async (days) => chooseReminder(days)}
            onClose={() => setPicking(undefined)}
          />
        )}
      </AccessibleModal>
    </>
  );
}
