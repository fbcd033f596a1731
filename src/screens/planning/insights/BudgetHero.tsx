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
import { fittedSize } from '../../../ui/display/fittedSize';
import { spoken } from '../../../ui/interaction/spoken';
import { space, type } from '../../../ui/layout/tokens';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { allowanceWords, budgetLabel, carriedLine, paceLine } from '../../budgets/budgetTexts';
import { startsPeriodPart } from '../../budgets/budgetTicks';
import { Dial } from '../../budgets/Dial';
import { type BudgetTickWords, tickWords } from './tickWords';

interface BudgetHeroProps {
  readonly state: Wallet;
  readonly row: BudgetProgress;
  readonly today: DateKey;
}

const RADIUS = 92;
const SIZE = 220;
/** Distances from the middle at which a finger picks a tick. */
const RING = [62, 116] as const;
const HOLD_MS = 220;
/** What the ring leaves free for the figure. */
const MIDDLE = 116;
/** Of the small letters there. */
const LARGEST_SCALE = 1.3;

/** One budget as a large dial. A finger that rests on it and then slides, or the arrow keys, read it day by day. */
export function BudgetHero({ state, row, today }: BudgetHeroProps) {
  const styles = useStyles();
  const { budget, ticks } = row;
  const { shown, read, onScrub, onRead } = useReadTick(`${row.start} ${ticks.length}`);
  const current = Math.max(0, elapsedTicks(row, today) - 1);
  const position = read ?? current;
  const label = budgetLabel(state, budget);
  const pace = paceLine(row, today);
  const carried = carriedLine(row);
  const { amount, note } = allowanceWords(row);

  const touch = (tick: number | undefined) => {
    onScrub(tick);
    if (tick === undefined) return;
    if (startsPeriodPart(row, tick)) lightImpact();
    else selectionTick();
  };
  return (
    <View style={styles.hero}>
      <Scrubber
        label={spoken(label, amount, note, pace, carried)}
        hint={tr('Touch and hold, then slide to step through the days')}
        count={ticks.length}
        position={position}
        valueText={tickWords(row, position, today).spoken}
        tickAt={(now, down) => slidTick(now, down, ticks.length, current)}
        holdMs={HOLD_MS}
        onScrub={touch}
        onRead={onRead}
        style={styles.dial}
      >
        <Dial
          row={row}
          color={getCategoryColor(state, 'expense', budget.category)}
          today={today}
          radius={RADIUS}
          active={shown}
        />
        <View style={styles.middle}>
          {shown === undefined ? <Rest row={row} /> : <Reading {...tickWords(row, shown, today)} />}
        </View>
      </Scrubber>
      <View aria-hidden style={styles.words}>
        <Text style={styles.label}>{label}</Text>
        <Text style={styles.pace}>{pace}</Text>
        {carried ? <Text style={styles.caption}>{carried}</Text> : null}
      </View>
    </View>
  );
}

/** From the tick where the finger came down, or today's beside the ring, as many ticks on as it has slid. */
function slidTick(now: ChartTouch, down: ChartTouch, count: number, current: number): number {
  const place = { radius: RADIUS, center: SIZE / 2, mirrored: isRtl() };
  const step = within(260 / count, 5, 12);
  return (dialTickAt(down, count, place, RING) ?? current) + Math.round((now.along - down.along) / step);
}

function Rest({ row }: { readonly row: BudgetProgress }) {
  const styles = useStyles();
  const { amount, note, over } = allowanceWords(row);
  return (
    <>
      <Amount text={amount} over={over} />
      <Text maxFontSizeMultiplier={LARGEST_SCALE} style={styles.caption}>
        {note}
      </Text>
    </>
  );
}

function Reading({ date, spent, evenPace }: BudgetTickWords) {
  const styles = useStyles();
  return (
    <>
      <Text maxFontSizeMultiplier={LARGEST_SCALE} style={styles.date}>
        {date}
      </Text>
      <Amount text={spent ?? '—'} />
      <Text maxFontSizeMultiplier={LARGEST_SCALE} style={styles.caption}>
        {tr('even pace {amount}', undefined, { amount: evenPace })}
      </Text>
    </>
  );
}

/** An amount that is too long for one line takes two. */
const LINE = type.display.lineHeight / type.display.fontSize;

function Amount({ text, over = false }: { readonly text: string; readonly over?: boolean }) {
  const styles = useStyles();
  const fontSize = fittedSize(text, type.display.fontSize, MIDDLE);
  return (
    <Text
      maxFontSizeMultiplier={1}
      style={[styles.amount, { fontSize, lineHeight: fontSize * LINE }, over && styles.over]}
    >
      {text}
    </Text>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    hero: { alignItems: 'center' },
    dial: { width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
    middle: {
      position: 'absolute',
      top: 0,
      bottom: 0,
      start: (SIZE - MIDDLE) / 2,
      width: MIDDLE,
      alignItems: 'center',
      justifyContent: 'center',
      pointerEvents: 'none',
    },
    date: { color: colors.inkSoft, ...type.caption, fontWeight: '600', textAlign: 'center' },
    amount: { color: colors.ink, fontVariant: ['tabular-nums'], ...type.display, textAlign: 'center' },
    over: { color: colors.expense },
    caption: { color: colors.inkSoft, fontVariant: ['tabular-nums'], ...type.caption, textAlign: 'center' },
    // In the quarter that the ring leaves open.
    words: { marginTop: -0.32 * RADIUS, alignItems: 'center', gap: space.xs, pointerEvents: 'none' },
    label: { color: colors.ink, ...type.heading, textAlign: 'center' },
    pace: { color: colors.inkSoft, fontVariant: ['tabular-nums'], ...type.text, textAlign: 'center' },
  }),
);
