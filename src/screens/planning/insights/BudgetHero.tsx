import { StyleSheet, Text, View } from 'react-native';
import { elapsedTicks } from '../../../ledger/budgets/pace';
import type { BudgetProgress } from '../../../ledger/budgets/progress';
import { getCategoryColor } from '../../../ledger/categories/colors';
import type { DateKey, Wallet } from '../../../ledger/types';
import { isRtl } from '../../../localization/presentation';
import { tr } from '../../../localization/translate';
import { lightImpact, selectionTick } from '../../../platform/haptics';
import { dialTickAt } from '../../../ui/charts/dialGeometry';
import { type ChartTouch, Scrubber } from '../../../ui/charts/Scrubber';
import { within } from '../../../ui/charts/tick';
import { useReadTick } from '../../../ui/charts/useReadTick';
import { OUT_OF_REACH } from '../../../ui/interaction/outOfReach';
import { spoken } from '../../../ui/interaction/spoken';
import { space, type } from '../../../ui/layout/tokens';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { allowanceWords, budgetLabel, carriedLine, EMPTY_LINE, paceLine } from '../../budgets/budgetTexts';
import { startsPeriodPart } from '../../budgets/budgetTicks';
import { Dial } from '../../budgets/Dial';
import { DialFigure, FIGURE_WIDTH } from './DialFigure';
import { tickWords } from './tickWords';

interface BudgetHeroProps {
  readonly state: Wallet;
  readonly row: BudgetProgress;
  readonly today: DateKey;
  /** What it may take. */
  readonly width: number;
}

const RADIUS = 92;
/** Around the ring, for the arrow that shows the day. */
const MARGIN = 18;
const HOLD_MS = 220;

/** One budget as a large dial. A finger that rests on it and then slides, or the arrow keys, read it day by day. */
export function BudgetHero({ state, row, today, width }: BudgetHeroProps) {
  const styles = useStyles();
  const { budget, ticks } = row;
  const { shown, read, onScrub, onRead } = useReadTick(`${row.start} ${ticks.length}`);
  const current = Math.max(0, elapsedTicks(row, today) - 1);
  const position = read ?? current;
  const label = budgetLabel(state, row);
  const pace = paceLine(row, today);
  const carried = carriedLine(row);
  const carries = state.budgets.some(({ rollover }) => rollover); // all dials are as high as the highest
  const { amount, note } = allowanceWords(row);
  const radius = Math.min(RADIUS, width / 2 - MARGIN);
  const size = 2 * (radius + MARGIN);
  const figure = <DialFigure row={row} tick={shown} today={today} />;
  // An enlarged page has a smaller ring, and so no room in it.
  const inside = radius === RADIUS;

  const touch = (tick: number | undefined) => {
    onScrub(tick);
    if (tick === undefined) return;
    if (startsPeriodPart(row, tick)) lightImpact();
    else selectionTick();
  };
  return (
    <View {...(row.awaited && OUT_OF_REACH)} style={styles.hero}>
      <Scrubber
        label={spoken(label, amount, note, pace, carried)}
        hint={tr('Touch and hold, then slide to step through the days')}
        count={ticks.length}
        position={position}
        valueText={tickWords(row, position, today).spoken}
        tickAt={(now, down) => slidTick({ now, down, count: ticks.length, radius, current })}
        holdMs={HOLD_MS}
        onScrub={touch}
        onRead={onRead}
        style={{ width: size, height: size, borderRadius: size / 2 }}
      >
        <Dial
          row={row}
          color={getCategoryColor(state, 'expense', budget.category)}
          today={today}
          radius={radius}
          active={shown}
        />
        {inside ? <View style={styles.middle}>{figure}</View> : null}
      </Scrubber>
      <View aria-hidden style={[styles.words, { marginTop: -0.32 * radius }]}>
        {inside ? null : figure}
        <Text style={styles.label}>{label}</Text>
        <Text style={styles.pace}>{pace}</Text>
        {carries ? <Text style={styles.carried}>{carried ?? EMPTY_LINE}</Text> : null}
      </View>
    </View>
  );
}

interface Slide {
  readonly now: ChartTouch;
  readonly down: ChartTouch;
  readonly count: number;
  readonly radius: number;
  /** Today's tick. */
  readonly current: number;
}

/** From the tick where the finger came down, or today's beside the ring, as many ticks on as it has slid. */
function slidTick({ now, down, count, radius, current }: Slide): number {
  const place = { radius, center: radius + MARGIN, mirrored: isRtl() };
  const step = within(260 / count, 5, 12);
  const start = dialTickAt(down, count, place, [radius - 30, radius + 24]) ?? current;
  return start + Math.round((now.along - down.along) / step);
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    hero: { alignItems: 'center' },
    middle: {
      position: 'absolute',
      top: 0,
      bottom: 0,
      start: RADIUS + MARGIN - FIGURE_WIDTH / 2,
      width: FIGURE_WIDTH,
      alignItems: 'center',
      justifyContent: 'center',
    },
    /** Begins in the quarter that the ring leaves open. */
    words: { alignItems: 'center', gap: space.xs, pointerEvents: 'none' },
    label: { color: colors.ink, ...type.heading, textAlign: 'center' },
    pace: { color: colors.inkSoft, fontVariant: ['tabular-nums'], ...type.text, textAlign: 'center' },
    carried: { color: colors.inkSoft, fontVariant: ['tabular-nums'], ...type.caption, textAlign: 'center' },
  }),
);
