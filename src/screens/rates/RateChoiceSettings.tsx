import { useState } from 'react';
import { Text } from 'react-native';
import { canonicalRateOf } from '../../ledger/rates/exactRates';
import { text, tr } from '../../localization/translate';
import { TextField } from '../../ui/controls/TextField';
import { translatedOptions } from '../../ui/interaction/options';
import { SelectField } from '../../ui/menus/SelectField';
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
  const reminder = custom ? CUSTOM : reuse.interval;
  const chooseReminder = (value: string) => {
    setCustom(value === CUSTOM);
    reuse.typeInterval(value === CUSTOM ? reuse.interval : value);
  };
  return (
    <>
      <SelectField
        label={tr('Use this rate for')}
        value={reuse.period}
        options={translatedOptions(reusePeriods)}
        disabled={disabled}
        onSelect={reuse.choosePeriod}
      />
      <SelectField
        label={tr('Review reminder')}
        value={reminder}
        options={translatedOptions(reminders)}
        disabled={disabled}
        onSelect={chooseReminder}
      />
      <Text style={shared.muted}>{periodText(props.date, reuse.period)}</Text>
      {custom ? (
        <TextField
          label={tr('Review interval in days')}
          keyboardType="number-pad"
          maxLength={3}
          value={reuse.interval}
          onChangeText={reuse.typeInterval}
          invalid={props.refused && reuse.message !== '' && canonicalRateOf(props.text) !== undefined}
          editable={!disabled}
        />
      ) : null}
    </>
  );
}
