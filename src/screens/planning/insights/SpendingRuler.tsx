import { useState } from 'react';
import { type ColorValue, StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, G, Path } from 'react-native-svg';
import { getCategoryColor } from '../../../ledger/categories/colors';
import type { SpendingTick } from '../../../ledger/spending/timeline';
import type { Wallet } from '../../../ledger/types';
import { isRtl } from '../../../localization/presentation';
import { tr } from '../../../localization/translate';
import { lightImpact, selectionTick } from '../../../platform/haptics';
import { Scrubber } from '../../../ui/charts/Scrubber';
import type { useReadTick } from '../../../ui/charts/useReadTick';
import { space, type } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { type RulerBar, rulerBars, startsPart, todaysBar } from './rulerBars';
import { isEmpty, type ShownSpending, tickDescription, tickText } from './spendingWords';

interface SpendingRulerProps {
  readonly state: Wallet;
  readonly shown: ShownSpending;
  readonly reading: ReturnType<typeof useReadTick>;
}

const BAR = 3;
const GHOST = 6;
/** Below the bars, where today's dot stands. */
const FOOT = 8;

/** The spending of each day or month, which a finger and the arrow keys step through. */
export function SpendingRuler({ state, shown, reading }: SpendingRulerProps) {
  const styles = useStyles();
  const [width, setWidth] = useState(0);
  const { timeline } = shown;
  const { ticks, elapsed } = timeline;
  const position = reading.read ?? Math.max(0, elapsed);
  const step = (width - BAR) / Math.max(1, ticks.length - 1);
  const height = (isEmpty(timeline) ? 28 : 64) + FOOT + 2;

  const touch = (index: number | undefined) => {
    reading.onScrub(index);
    if (index === undefined) return;
    if (startsPart(timeline, ticks[index] as SpendingTick)) lightImpact();
    else selectionTick();
  };
  return (
    <View>
      <Scrubber
        label={timeline.unit === 'month' ? tr('Spending by month') : tr('Spending by day')}
        count={ticks.length}
        position={position}
        valueText={tickDescription(position, shown)}
        tickAt={({ x }) => Math.round(((isRtl() ? width - x : x) - BAR / 2) / (step || 1))}
        onScrub={touch}
        onRead={reading.onRead}
      >
        <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={{ height }}>
          {width > 0 ? <Bars state={state} shown={shown} active={reading.shown} width={width} height={height} /> : null}
        </View>
      </Scrubber>
      <View style={styles.ends}>
        {[ticks[0], ticks.at(-1)].map((tick) =>
          tick ? (
            <Text key={tick.key} style={styles.end}>
              {tickText(tick, shown)}
            </Text>
          ) : null,
        )}
      </View>
    </View>
  );
}

interface BarsProps extends Omit<SpendingRulerProps, 'reading'> {
  readonly active: number | undefined;
  readonly width: number;
  readonly height: number;
}

function Bars({ state, shown, active, width, height }: BarsProps) {
  const { ink } = useThemeColors();
  const bars = rulerBars(shown);
  const step = (width - BAR) / Math.max(1, bars.length - 1);
  const foot = height - FOOT;
  const middle = (index: number) => {
    const along = BAR / 2 + index * step;
    return isRtl() ? width - along : along;
  };
  const today = todaysBar(shown);
  const touched = active === undefined ? undefined : bars[active];
  return (
    <Svg aria-hidden width={width} height={height}>
      <G opacity={touched ? 0.35 : 1}>
        <AllBars state={state} bars={bars} middle={middle} foot={foot} />
      </G>
      {touched && active !== undefined ? (
        <Path d={barPath(middle(active), foot, touched.height, BAR)} fill={ink} />
      ) : null}
      {today === undefined ? null : <Circle cx={middle(today)} cy={height - 3} r={2} fill={ink} />}
    </Svg>
  );
}

interface AllBarsProps extends Pick<SpendingRulerProps, 'state'> {
  readonly bars: readonly RulerBar[];
  readonly middle: (index: number) => number;
  readonly foot: number;
}

/** One path for each colour, since a finger has them drawn again at every step. */
function AllBars({ state, bars, middle, foot }: AllBarsProps) {
  const { border, muted } = useThemeColors();
  const ghosts: string[] = [];
  const paths = new Map<ColorValue, string>();
  const add = (color: ColorValue, path: string) => paths.set(color, (paths.get(color) ?? '') + path);
  for (const [index, { height, parts, previousHeight }] of bars.entries()) {
    if (previousHeight !== undefined) ghosts.push(barPath(middle(index), foot, previousHeight, GHOST));
    if (parts.length === 0) add(border, barPath(middle(index), foot, height, BAR));
    let base = foot;
    for (const part of parts) {
      const color = part.category === undefined ? muted : getCategoryColor(state, 'expense', part.category);
      add(color, barPath(middle(index), base, part.height, BAR));
      base -= part.height + 1;
    }
  }
  return (
    <>
      <Path d={ghosts.join('')} fill={border} opacity={0.55} />
      {[...paths].map(([color, path]) => (
        <Path key={String(color)} d={path} fill={color} />
      ))}
    </>
  );
}

/** A bar with round ends around an upright line. */
function barPath(middle: number, foot: number, height: number, width: number): string {
  const radius = Math.min(width, height) / 2;
  const side = height - 2 * radius;
  const cap = `a${width / 2} ${radius} 0 0 1`;
  return `M${middle - width / 2} ${foot - radius}v${-side}${cap} ${width} 0v${side}${cap} ${-width} 0z`;
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    ends: { flexDirection: 'row', justifyContent: 'space-between', marginTop: space.xs },
    end: { color: colors.muted, ...type.caption },
  }),
);
