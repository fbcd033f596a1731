import { StyleSheet, View } from 'react-native';
import Svg, { Defs, Line, LinearGradient, Path, Stop } from 'react-native-svg';
import type { TrendPoint } from '../../../ledger/activity/balanceTrend';
import { useThemeColors } from '../../../ui/theme/appearance';
import { sparklinePaths } from './sparklinePaths';

interface BalanceSparklineProps {
  readonly data: readonly TrendPoint[];
  readonly width: number;
  readonly height: number;
}

/** The way of the balance, from the left to the right in every language. Screen readers pass over it. */
export function BalanceSparkline({ data, width, height }: BalanceSparklineProps) {
  const colors = useThemeColors();
  const { line, area } = sparklinePaths(data, width, height);
  return (
    <View aria-hidden style={[styles.drawing, { width, height }]}>
      <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`}>
        <Defs>
          <LinearGradient id="balance-fill" x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor="#84CC45" stopOpacity={0.15} />
            <Stop offset="1" stopColor="#84CC45" stopOpacity={0.01} />
          </LinearGradient>
        </Defs>
        <Path d={area} fill="url(#balance-fill)" />
        <Line x1={0} y1={height - 0.5} x2={width} y2={height - 0.5} stroke={colors.balanceBaseline} strokeWidth={1} />
        <Path
          d={line}
          fill="none"
          stroke={colors.chartAccent}
          strokeWidth={1.5}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ drawing: { overflow: 'hidden', pointerEvents: 'none' } });
