import type { ColorValue } from 'react-native';
import { elapsedTicks } from '../../ledger/budgets/pace';
import type { BudgetProgress } from '../../ledger/budgets/progress';
import type { DateKey } from '../../ledger/types';
import { TickDial } from '../../ui/charts/TickDial';
import { within } from '../../ui/charts/tick';
import { useThemeColors } from '../../ui/theme/appearance';
import { budgetTicks } from './budgetTicks';

interface DialProps {
  readonly row: BudgetProgress;
  readonly color: ColorValue;
  readonly today: DateKey;
  readonly radius: number;
  /** The tick under a finger. */
  readonly active?: number | undefined;
}

/** From this radius on a dial is the figure of its page: it shows the day, and what is spent before its time. */
const LARGE = 40;

/** A budget's period as a ring of ticks. */
export function Dial({ row, color, today, radius, active }: DialProps) {
  const { muted } = useThemeColors();
  const large = radius > LARGE;
  const lengths = large ? { length: 12, majorLength: 18, ahead: 7 } : { length: 5, majorLength: 7 };
  const pitch = (Math.PI * 2 * radius * 0.75) / row.ticks.length;
  return (
    <TickDial
      ticks={budgetTicks(row, row, today, { spent: color, left: muted, ...lengths })}
      radius={radius}
      size={2 * radius + (large ? 36 : 6)}
      thickness={large ? within(pitch * 0.3, 2.2, 5) : within(pitch * 0.45, 1, 2.4)}
      active={active}
      elapsed={large ? elapsedTicks(row, today) : undefined}
    />
  );
}
