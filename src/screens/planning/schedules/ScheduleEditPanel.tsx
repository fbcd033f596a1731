import { StyleSheet, Text, View } from 'react-native';
import { recurringMoneyAtDate } from '../../../ledger/occurrences';
import { currencyFractionDigits } from '../../../localization/formattingStore';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { useFieldStyles } from '../../../ui/controls/TextField';
import { DayField } from '../../../ui/dates/DayField';
import { AmountStepper } from '../../../ui/inputs/AmountStepper';
import { RecurringFrequencyControl } from '../../../ui/inputs/RecurringFrequencyControl';
import { leadsToField } from '../../../ui/interaction/leadsToField';
import { layout, space } from '../../../ui/layout/tokens';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { ScheduleDates } from './ScheduleDates';
import type { ScheduleEditProps } from './scheduleProps';

/** Changes how a schedule repeats, what it costs from some day on, and its deadlines. The header saves it. */
export function ScheduleEditPanel(props: ScheduleEditProps) {
  const { draft, schedules } = props;
  const { busy, type, closePanel } = schedules;
  const styles = useStyles();
  return (
    <View style={styles.panel}>
      <RecurringFrequencyControl
        frequency={draft.frequency}
        interval={draft.interval}
        onChange={(frequency, interval) => type({ ...draft, frequency, interval })}
        disabled={busy}
      />
      <PriceFields {...props} />
      <ScheduleDates {...props} />
      <Button kind="outlined" label={text('Cancel')} disabled={busy} onPress={closePanel} />
    </View>
  );
}

function PriceFields({ rule, draft, schedules: { busy, type, saveEdit, priceFails } }: ScheduleEditProps) {
  const shared = useSharedStyles();
  const field = useFieldStyles();
  const styles = useStyles();
  const { originalCurrency: currency, baseCurrency } = recurringMoneyAtDate(rule, draft.priceStart);
  const notes = [tr('Applies from the selected date. Existing entries keep their amounts.')];
  if (currency !== baseCurrency) {
    notes.push(tr('The saved conversion rate to {currency} stays unchanged.', undefined, { currency: baseCurrency }));
  }
  return (
    <>
      <View style={styles.price}>
        <Text {...leadsToField} style={field.label}>
          {tr('Recurring amount ({currency})', undefined, { currency })}
        </Text>
        <AmountStepper
          accessibilityLabel={tr('Amount for {name} in {currency}', undefined, { name: rule.title, currency })}
          value={draft.amount}
          onChangeText={(amount) => type({ ...draft, amount })}
          {...(saveEdit && { onEnter: saveEdit })}
          fractionDigits={currencyFractionDigits(currency)}
          minimum={0}
          autoFocus
          disabled={busy}
          invalid={priceFails}
        />
        <Text style={shared.muted}>{notes.join(' ')}</Text>
      </View>
      <DayField
        label={tr('Price starts on')}
        value={draft.priceStart}
        onChange={(priceStart) => type({ ...draft, priceStart })}
        disabled={busy}
      />
    </>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    panel: {
      padding: layout.cardInset,
      gap: space.lg,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.border,
    },
    price: { gap: space.sm },
  }),
);
