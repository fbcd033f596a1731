import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { isRtl } from '../../localization/presentation';
import { useThemeColors } from '../theme/appearance';
import { dialPaths, dialPointer } from './dialGeometry';
import { TickPaths } from './TickPaths';
import type { Tick } from './tick';

interface TickDialProps {
  readonly ticks: readonly Tick[];
  readonly radius: number;
  /** Of the drawing, which is square. */
  readonly size: number;
  readonly thickness: number;
  /** The tick under a finger: drawn in ink, a little thicker. */
  readonly active?: number | undefined;
  /** How many ticks have gone by, which an arrow outside the ring shows. */
  readonly elapsed?: number | undefined;
}

/** Ticks around a ring that is open at its foot. Screen readers pass over it. */
export function TickDial({ ticks, radius, size, thickness, active, elapsed }: TickDialProps) {
  const { ink } = useThemeColors();
  const place = { radius, center: size / 2, mirrored: isRtl() };
  const touched = ticks.map((tick, index) => ({ ...tick, color: ink, opacity: index === active ? 1 : 0 }));
  return (
    <View aria-hidden style={{ width: size, height: size, pointerEvents: 'none' }}>
      <Svg width={size} height={size}>
        <TickPaths paths={dialPaths(ticks, place)} width={thickness} />
        {active === undefined ? null : (
          <TickPaths paths={dialPaths(touched, place).filter(({ opacity }) => opacity === 1)} width={thickness + 1.5} />
        )}
        {elapsed === undefined ? null : <Path d={dialPointer(elapsed, ticks.length, place)} fill={ink} />}
      </Svg>
    </View>
  );
}
