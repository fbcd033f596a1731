import { type ColorValue, StyleSheet, View } from 'react-native';
import { radius } from '../layout/tokens';
import { ownColor } from '../theme/ownColor';

interface ColorDotProps {
  readonly color: ColorValue;
  readonly size?: number;
}

/** Stands for something that is known by its colour, such as a category. */
export function ColorDot({ color, size = 8 }: ColorDotProps) {
  return <View aria-hidden style={[styles.dot, { width: size, height: size, backgroundColor: color }]} />;
}

const styles = StyleSheet.create({ dot: { ...ownColor, borderRadius: radius.round } });
