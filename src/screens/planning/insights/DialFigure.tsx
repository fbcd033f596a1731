import { StyleSheet, Text } from 'react-native';
import type { BudgetProgress } from '../../../ledger/budgets/progress';
import type { DateKey } from '../../../ledger/types';
import { tr } from '../../../localization/translate';
import { fittedSize, wordSize } from '../../../ui/display/fittedSize';
import { type } from '../../../ui/layout/tokens';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { allowanceWords } from '../../budgets/budgetTexts';
import { tickWords } from './tickWords';

interface DialFigureProps {
  readonly row: BudgetProgress;
  /** The tick that is read, if any. */
  readonly tick: number | undefined;
  readonly today: DateKey;
}

/** What the ring of a dial leaves free in its middle. */
export const FIGURE_WIDTH = 116;
/** Of the small letters, so that they stay there. */
const LARGEST_SCALE = 1.3;
/** An amount that is too long for one line takes two. */
const LINE = type.display.lineHeight / type.display.fontSize;

/** What is left of a budget, or what was spent by the day that is read. */
export function DialFigure({ row, tick, today }: DialFigureProps) {
  if (tick === undefined) {
    const { amount, note, over } = allowanceWords(row);
    return <Figure amount={amount} note={note} over={over} />;
  }
  const { date, spent, evenPace } = tickWords(row, tick, today);
  const note = tr('even pace {amount}', undefined, { amount: evenPace });
  return <Figure date={date} amount={spent ?? '—'} note={note} />;
}

interface FigureProps {
  readonly date?: string;
  readonly amount: string;
  readonly note: string;
  readonly over?: boolean;
}

function Figure({ date, amount, note, over = false }: FigureProps) {
  const styles = useStyles();
  // The ring stands at both sides, so that nothing may stick out.
  const fontSize = Math.min(fittedSize(amount, type.display.fontSize, FIGURE_WIDTH), wordSize(amount, FIGURE_WIDTH));
  return (
    <>
      {date ? (
        <Text maxFontSizeMultiplier={LARGEST_SCALE} style={[styles.note, styles.date]}>
          {date}
        </Text>
      ) : null}
      <Text
        maxFontSizeMultiplier={1}
        style={[styles.amount, { fontSize, lineHeight: fontSize * LINE }, over && styles.over]}
      >
        {amount}
      </Text>
      <Text maxFontSizeMultiplier={LARGEST_SCALE} style={styles.note}>
        {note}
      </Text>
    </>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    amount: { color: colors.ink, fontVariant: ['tabular-nums'], ...type.display, textAlign: 'center' },
    over: { color: colors.expense },
    note: { color: colors.inkSoft, fontVariant: ['tabular-nums'], ...type.caption, textAlign: 'center' },
    date: { fontWeight: '600' },
  }),
);
