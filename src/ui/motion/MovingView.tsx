/*
 * Runs one progress value up to 1 on mount and back to 0 once LeaveContext provides a callback,
 * which it then calls so that Leaving can drop the view.
 */
import { useContext, useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { LeaveContext } from './Leaving';
import type { MovingViewProps } from './motions';
import { isReducedMotion } from './reducedMotion';

/** Fades in and rises to its place. Inside `Leaving` it goes the same way; otherwise a phone removes it at once. */
export function MovingView({ motion, style, ...view }: MovingViewProps) {
  const [progress] = useState(() => new Animated.Value(isReducedMotion() ? 1 : 0));
  const onLeft = useContext(LeaveContext);
  const { enterMs, leaveMs, rise } = motion;
  useEffect(() => {
    const movement = Animated.timing(progress, {
      toValue: onLeft ? 0 : 1,
      duration: onLeft ? leaveMs : enterMs,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: true,
    });
    movement.start(({ finished }) => {
      // A stopped movement is not finished, so a view that returns while leaving does not report
      // that it has left.
      if (finished) onLeft?.();
    });
    return () => movement.stop();
  }, [progress, onLeft, enterMs, leaveMs]);
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [rise, 0] });
  // Clears the context for views nested inside, so that only the outermost one leaves and reports
  // it.
  return (
    <LeaveContext value={undefined}>
      <Animated.View
        {...view}
        {...(onLeft && { 'aria-hidden': true, pointerEvents: 'none' })}
        style={[style, { opacity: progress, transform: [{ translateY }] }]}
      />
    </LeaveContext>
  );
}
