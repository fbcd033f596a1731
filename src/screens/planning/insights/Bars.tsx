import type { ColorValue } from 'react-native';
import Svg, { Circle, G, Path } from 'react-native-svg';
import { getCategoryColor } from '../../../ledger/categories/colors';
import type { Wallet } from '../../../ledger/types';
import { isRtl } from '../../../localization/presentation';
import { useThemeColors } from '../../../ui/theme/appearance';
import { BAR_GAP, type RulerBar, rulerBars, todaysBar } from './rulerBars';
import type { ShownSpending } from './spendingWords';

export interface RulerPlace {
  readonly width: number;
  readonly bar: number;
  /** From one bar to the next. */
  readonly step: number;
}

interface BarsProps {
  readonly state: Wallet;
  readonly shown: ShownSpending;
  /** The bar that is read. */
  readonly active: number | undefined;
  readonly place: RulerPlace;
  readonly height: number;
}

/** Below the bars, where today's dot stands. */
const FOOT = 8;
const DIMMED = 0.35;

/** The drawing of the ruler. Screen readers pass over it. */
export function Bars({ state, shown, active, place, height }: BarsProps) {
  const { ink } = useThemeColors();
  const bars = rulerBars(shown);
  const today = todaysBar(shown);
  const touched = active === undefined ? undefined : bars[active];
  const foot = height - FOOT;
  const edge = place.bar / 2; // the bars of the month before are wider, and stand out at both ends
  const width = place.width + 2 * edge;
  return (
    <Svg
      aria-hidden
      width={width}
      height={height}
      viewBox={`${-edge} 0 ${width} ${height}`}
      // A list, since the package's types know no other style in browsers.
      style={[{ marginHorizontal: -edge }]}
    >
      <G opacity={touched ? DIMMED : 1}>
        <AllBars state={state} bars={bars} place={place} foot={foot} />
      </G>
      {touched && active !== undefined ? (
        <Path d={barPath(middleOf(active, place), foot, touched.height, place.bar)} fill={ink} />
      ) : null}
      {today === undefined ? null : <Circle cx={middleOf(today, place)} cy={height - 3} r={2} fill={ink} />}
    </Svg>
  );
}

interface AllBarsProps extends Pick<BarsProps, 'state' | 'place'> {
  readonly bars: readonly RulerBar[];
  readonly foot: number;
}

/** One path for each colour is quicker than a shape for each part. */
function AllBars({ state, bars, place, foot }: AllBarsProps) {
  const { border, muted } = useThemeColors();
  const paths = new Map<ColorValue, string>();
  const add = (color: ColorValue, path: string) => paths.set(color, (paths.get(color) ?? '') + path);
  let previous = '';
  for (const [index, { height, parts, previousHeight }] of bars.entries()) {
    const middle = middleOf(index, place);
    if (previousHeight !== undefined) previous += barPath(middle, foot, previousHeight, 2 * place.bar);
    if (parts.length === 0) add(border, barPath(middle, foot, height, place.bar));
    let base = foot;
    for (const part of parts) {
      const color = part.category === undefined ? muted : getCategoryColor(state, 'expense', part.category);
      add(color, barPath(middle, base, part.height, place.bar));
      base -= part.height + BAR_GAP;
    }
  }
  return (
    <>
      <Path d={previous} fill={border} opacity={0.55} />
      {[...paths].map(([color, path]) => (
        <Path key={String(color)} d={path} fill={color} />
      ))}
    </>
  );
}

function middleOf(index: number, { width, bar, step }: RulerPlace): number {
  const along = bar / 2 + index * step;
  return isRtl() ? width - along : along;
}

/** A bar with round ends around an upright line. */
function barPath(middle: number, foot: number, height: number, width: number): string {
  const radius = Math.min(width, height) / 2;
  const side = height - 2 * radius;
  const cap = `a${width / 2} ${radius} 0 0 1`;
  return `M${middle - width / 2} ${foot - radius}v${-side}${cap} ${width} 0v${side}${cap} ${-width} 0z`;
}
