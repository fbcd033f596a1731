import { Platform } from 'react-native';
import { type MonthKey, monthOf } from '../../../ledger/dates';
import { type SpendingPeriod, shiftMonth } from '../../../ledger/spending/timeline';
import type { DateKey } from '../../../ledger/types';
import { tr } from '../../../localization/translate';
import { MenuButton } from '../../../ui/menus/MenuButton';
import { monthText, type ShownSpending } from './spendingWords';

interface PeriodMenuProps {
  readonly shown: ShownSpending;
  readonly onChoose: (period: SpendingPeriod) => void;
}

/** All time, or one of the months since the first entry, the running one first. */
export function PeriodMenu({ shown: { period, today, timeline }, onChoose }: PeriodMenuProps) {
  const name = (option: SpendingPeriod, style?: 'short') =>
    option === 'all' ? tr('All time') : monthText(option, today, style);
  const label = name(period, 'short');
  // A browser's control can be spoken to by what it shows.
  const spokenPeriod = Platform.OS === 'web' ? label : name(period);
  return (
    <MenuButton<SpendingPeriod>
      size="compact"
      label={label}
      accessibilityLabel={tr('Spending period, {period}', undefined, { period: spokenPeriod })}
      options={['all' as const, ...monthsSince(timeline.firstMonth, today)].map((option) => ({
        value: option,
        label: name(option),
      }))}
      selected={period}
      onSelect={onChoose}
    />
  );
}

function monthsSince(first: MonthKey, today: DateKey): readonly MonthKey[] {
  const months: MonthKey[] = [];
  for (let month = monthOf(today); month >= first; month = shiftMonth(month, -1)) months.push(month);
  return months;
}
