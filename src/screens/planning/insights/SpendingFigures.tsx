import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Wallet } from '../../../ledger/types';
import { formatCurrency } from '../../../localization/formattingStore';
import { useReadTick } from '../../../ui/charts/useReadTick';
import { fittedSize } from '../../../ui/display/fittedSize';
import { SteadyText } from '../../../ui/display/SteadyText';
import { space, type } from '../../../ui/layout/tokens';
import { useLargeText } from '../../../ui/layout/useLargeText';
import { AnimatedNumberText } from '../../../ui/motion/AnimatedNumberText';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { SpendingRuler } from './SpendingRuler';
import { type ShownSpending, spendingPace, type ToneText, tickDescription } from './spendingWords';

interface SpendingFiguresProps {
  readonly state: Wallet;
  readonly shown: ShownSpending;
}

/** The total with its ruler. While a tick of that is read, its amount takes the place of the total. */
export function SpendingFigures({ state, shown }: SpendingFiguresProps) {
  const styles = useStyles();
  const [width, setWidth] = useState(Number.POSITIVE_INFINITY);
  const { period, timeline } = shown;
  const { ticks, total } = timeline;
  const reading = useReadTick(`${period} ${ticks[0]?.key} ${ticks.length}`);
  const tick = reading.shown === undefined ? undefined : ticks[reading.shown];
  const amount = tick?.amount ?? total;
  const text = formatCurrency(amount);
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.figures}>
      <View>
        <AnimatedNumberText
          key={tick ? 'tick' : 'total'} // else the total would roll back into its place
          still={tick !== undefined}
          value={text}
          numericValue={amount}
          style={[styles.amount, { fontSize: fittedSize(text, type.figure.fontSize, width) }]}
        />
        <PaceLine shown={shown} tick={reading.shown} />
      </View>
      <SpendingRuler state={state} shown={shown} reading={reading} />
    </View>
  );
}

interface PaceLineProps {
  readonly shown: ShownSpending;
  readonly tick: number | undefined;
}

/** Keeps the room for the longest line that a finger can bring, so that the ruler does not move under it. */
function PaceLine({ shown, tick }: PaceLineProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const numberOfLines = useLargeText() ? undefined : 2;
  const descriptions = shown.timeline.ticks.map((_, index) => tickDescription(index, shown));
  const pace = spendingPace(shown);
  const line: ToneText | undefined = tick === undefined ? pace : { text: descriptions[tick] ?? '', tone: 'muted' };
  return (
    <SteadyText
      numberOfLines={numberOfLines}
      others={pace ? [...descriptions, pace.text] : descriptions}
      style={[styles.pace, line && { color: colors[line.tone] }]}
    >
      {line?.text ?? ''}
    </SteadyText>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    figures: { gap: space.md },
    amount: { color: colors.ink, fontVariant: ['tabular-nums'], ...type.figure },
    pace: { minHeight: type.text.lineHeight, color: colors.muted, fontVariant: ['tabular-nums'], ...type.text },
  }),
);
