import { Platform } from 'react-native';
import { monthsBackTo, type SpendingPeriod } from '../../../ledger/spending/timeline';
import { tr } from '../../../localization/translate';
import { MenuButton } from '../../../ui/menus/MenuButton';
import { monthText, type ShownSpending } from './spendingWords';

/** Fifty years. One entry with a wrong date would otherwise bring a list that nobody can scroll through. */
const MOST_MONTHS = 600;

interface PeriodMenuProps {
  readonly shown: ShownSpending;
  readonly onChoose: (period: SpendingPeriod) => void;
}

/** All time, or one of the months since the first entry, the running one first. */
export function PeriodMenu({ shown: { period, today, timeline }, onChoose }: PeriodMenuProps) {
  const name = (option: SpendingPeriod, style?: 'short') =>
    option === 'all' ? tr('All time') : monthText(option, today, style);
  const months = monthsBackTo(timeline.firstMonth, today, MOST_MONTHS);
  const label = name(period, 'short');
  // A browser's control can be spoken to by what it shows.
  const spokenPeriod = Platform.OS === 'web' ? label : name(period);
  return (
    <MenuButton<SpendingPeriod>
      size="compact"
      label={label}
      accessibilityLabel={tr('Spending period, {period}', undefined, { period: spokenPeriod })}
      options={['all' as const, ...months].map((option) => ({
        value: option,
        label: name(option),
      }))}
      selected={period}
      onSelect={onChoose}
    />
  );
}
