import { useState } from 'react';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { isRtl } from '../../localization/presentation';
import { useThemeColors } from '../theme/appearance';
import { TickPaths } from './TickPaths';
import { type Tick, tickPaths } from './tick';

interface TickLineProps {
  /** From the start to the end: an Arabic reader begins at the right. */
  readonly ticks: readonly Tick[];
  readonly height: number;
  /** How thick the ticks are where they stand so far apart. */
  readonly thickness: (pitch: number) => number;
  /** The first and last ticks stand in line with what is above them. Otherwise each is in the middle of its share. */
  readonly flush?: boolean;
  /** Marks today from below, which takes the last 10 points of the height. */
  readonly marker?: number | undefined;
}

const MARKER = { height: 7, width: 8, room: 10 };

/** Ticks beside each other over the whole width, standing on one line. Screen readers pass over it. */
export function TickLine({ ticks, height, thickness, flush = false, marker }: TickLineProps) {
  const { ink } = useThemeColors();
  const [width, setWidth] = useState(0);
  const pitch = width / Math.max(1, ticks.length);
  const stroke = thickness(pitch);
  const [first, step] = flush ? [stroke / 2, (width - stroke) / Math.max(1, ticks.length - 1)] : [pitch / 2, pitch];
  const place = (index: number) => (isRtl() ? width - first - index * step : first + index * step);
  const foot = height - (marker === undefined ? stroke / 2 : MARKER.room);
  const paths = tickPaths(ticks, ({ length }, index) => `M${place(index)} ${foot}v${-length}`);
  return (
    <View
      aria-hidden
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={{ height, pointerEvents: 'none' }}
    >
      {width > 0 ? (
        <Svg width={width} height={height}>
          <TickPaths paths={paths} width={stroke} />
          {marker === undefined ? null : (
            <Path
              d={`M${place(marker)} ${height - MARKER.height}l${MARKER.width / 2} ${MARKER.height}h${-MARKER.width}z`}
              fill={ink}
            />
          )}
        </Svg>
      ) : null}
    </View>
  );
}
