import type { ColorValue } from 'react-native';
import type { MeterSlice } from '../../../ledger/spending/meters';
import { TickLine } from '../../../ui/charts/TickLine';
import { useThemeColors } from '../../../ui/theme/appearance';

interface MeterLineProps {
  /** How many of the ticks. */
  readonly filled: number;
  readonly color: ColorValue;
  /** The ticks of the entry that is read: the other filled ones step back. */
  readonly slice?: MeterSlice | undefined;
}

export const METER_TICKS = 40;
const THICKNESS = 3;
const HEIGHT = { usual: 9, tenth: 13 };

/** A share in ticks, every tenth of them longer. */
export function MeterLine({ filled, color, slice }: MeterLineProps) {
  const { border } = useThemeColors();
  const opacityOf = (index: number) => (!slice || (index >= slice.start && index < slice.end) ? 1 : 0.3);
  return (
    <TickLine
      ticks={Array.from({ length: METER_TICKS }, (_, index) => ({
        length: ((index + 1) % 10 === 0 ? HEIGHT.tenth : HEIGHT.usual) - THICKNESS,
        color: index < filled ? color : border,
        opacity: index < filled ? opacityOf(index) : 1,
      }))}
      height={HEIGHT.tenth}
      thickness={(pitch) => Math.min(THICKNESS, pitch * 0.6)}
      flush
    />
  );
}
