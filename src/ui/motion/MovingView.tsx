import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import type { MovingViewProps } from './motions';
import { isReducedMotion } from './reducedMotion';

/** Fades in and rises to its place. A phone removes it at once. */
export function MovingView({ motion, style, ...view }: MovingViewProps) {
  const [progress] = useState(() => new Animated.Value(isReducedMotion() ? 1 : 0));
  const { enterMs, rise } = motion;
  useEffect(() => {
    const entrance = Animated.timing(progress, {
      toValue: 1,
      duration: enterMs,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: true,
    });
    entrance.start();
    return () => entrance.stop();
  }, [progress, enterMs]);
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [rise, 0] });
  return <Animated.View {...view} style={[style, { opacity: progress, transform: [{ translateY }] }]} />;
}
