import { Text } from 'react-native';
import type { DateKey } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { OptionalDayField } from '../../../ui/dates/OptionalDayField';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import type { ScheduleEditProps } from './scheduleProps';

const FIELDS = [
  {
    field: 'endDate',
    label: text('Last charge date'),
    addLabel: text('Add last charge date'),
    removeLabel: text('Remove last charge date'),
  },
  {
    field: 'trialEndsOn',
    label: text('Trial ends'),
    addLabel: text('Add trial end'),
    removeLabel: text('Remove trial end'),
  },
  {
    field: 'cancelBy',
    label: text('Cancel with provider by'),
    addLabel: text('Add cancellation deadline'),
    removeLabel: text('Remove cancellation deadline'),
  },
] as const;

/** The deadlines that a schedule can have. */
export function ScheduleDates({ rule, draft, schedules: { busy, type } }: ScheduleEditProps) {
  const shared = useSharedStyles();
  return (
    <>
      {FIELDS.map(({ field, label, ...buttons }) => (
        <OptionalDayField
          key={field}
          {...buttons}
          label={tr(label)}
          value={(draft.dates[field] || undefined) as DateKey | undefined}
          onChange={(day) => type({ ...draft, dates: { ...draft.dates, [field]: day ?? '' } })}
          firstDay={rule.nextDate}
          disabled={busy}
        />
      ))}
      <Text style={shared.muted}>
        {tr('Ending a schedule stops new entries. Cancel the service with its provider separately.')}
      </Text>
    </>
  );
}
