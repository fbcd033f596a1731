import { StyleSheet, View } from 'react-native';
import { radius } from '../../ui/layout/tokens';
import { useColorScheme } from '../../ui/theme/appearance';

const RINGS = [
  { scale: 1.05, opacity: 0.12 },
  { scale: 1.45, opacity: 0.08 },
  { scale: 1.85, opacity: 0.04 },
];

/** Rings that spread from the middle of the emblem. */
export function OrbitRipples({ size }: { readonly size: number }) {
  const borderColor = useColorScheme() === 'dark' ? '#A7D96D' : '#17663A';
  const diameter = size * 0.48;
  const place = (size - diameter) / 2;
  return RINGS.map(({ scale, opacity }) => (
    <View
      key={scale}
      style={[
        styles.ring,
        { left: place, top: place, width: diameter, height: diameter, borderColor, opacity, transform: [{ scale }] },
      ]}
    />
  ));
}

const styles = StyleSheet.create({
  ring: { position: 'absolute', borderWidth: 0.8, borderRadius: radius.round, pointerEvents: 'none' },
});
