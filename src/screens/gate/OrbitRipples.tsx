import { StyleSheet } from 'react-native';
import { radius } from '../../ui/layout/tokens';
import { TurningView } from '../../ui/motion/TurningView';
import { useColorScheme } from '../../ui/theme/appearance';

/** How the rings stand while nothing moves. */
const RINGS = [
  { scale: 1.05, opacity: 0.12 },
  { scale: 1.45, opacity: 0.08 },
  { scale: 1.85, opacity: 0.04 },
];
const TURN_MS = 12_000;

interface OrbitRipplesProps {
  readonly size: number;
  readonly moving: boolean;
}

/** Rings that spread from the middle of the emblem, a third of their way apart. */
export function OrbitRipples({ size, moving }: OrbitRipplesProps) {
  const dark = useColorScheme() === 'dark';
  const borderColor = dark ? '#A7D96D' : '#17663A';
  const brightest = dark ? 0.24 : 0.18;
  const diameter = size * 0.48;
  const place = (size - diameter) / 2;
  return RINGS.map(({ scale, opacity }, ring) => (
    <TurningView
      key={scale}
      moving={moving}
      turnMs={TURN_MS}
      poseAt={(turn) => {
        const way = (turn + ring / RINGS.length) % 1;
        return { scale: 1 + way, opacity: brightest * Math.sin(Math.PI * way) ** 2 };
      }}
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
