import { useState } from 'react';
import { type ColorValue, View } from 'react-native';
import { useThemeColors } from '../theme/appearance';
import { TickLine } from './TickLine';
import type { Tick } from './tick';

interface ShareLineProps {
  /** Of the whole line, from 0 to 1. */
  readonly share: number;
  readonly color: ColorValue;
}

const HEIGHT = 8;
/** From one tick to the next. */
const PITCH = 8;
const THICKNESS = 3;

/** A share of a whole, as a row of ticks. Screen readers pass over it. */
export function ShareLine({ share, color }: ShareLineProps) {
  const { border } = useThemeColors();
  const [width, setWidth] = useState(0);
  const count = Math.round(width / PITCH);
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <TickLine
        ticks={Array.from({ length: count }, (_, index) => shareTick(share * count - index, color, border))}
        height={HEIGHT}
        thickness={() => THICKNESS}
        flush
      />
    </View>
  );
}

/** `filled` is how much of the tick the share reaches: all from 1 on, nothing from 0 down. */
function shareTick(filled: number, color: ColorValue, rest: ColorValue): Tick {
  if (filled <= 0) return { length: HEIGHT, color: rest };
  return { length: HEIGHT, color, opacity: filled < 1 ? 0.45 : 1 };
}
