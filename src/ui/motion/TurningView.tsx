import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { TURN, type TurningViewProps } from './turns';

/** Moves on and on, by the phone's own animations, which wait for nothing and which nothing waits for. */
export function TurningView({ moving, turnMs, poseAt, style, ...view }: TurningViewProps) {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!moving) return;
    turn.setValue(0);
    const round = { toValue: 1, duration: turnMs, easing: Easing.linear, isInteraction: false, useNativeDriver: true };
    const turning = Animated.loop(Animated.timing(turn, round));
    turning.start();
    return () => turning.stop();
  }, [moving, turn, turnMs]);
  if (!moving) return <Animated.View {...view} style={style} />;
  const poses = TURN.map(poseAt);
  const along = (outputRange: number[]) => turn.interpolate({ inputRange: TURN, outputRange });
  const pose = {
    opacity: along(poses.map(({ opacity = 1 }) => opacity)),
    transform: [
      { translateX: along(poses.map(({ x = 0 }) => x)) },
      { translateY: along(poses.map(({ y = 0 }) => y)) },
      { scale: along(poses.map(({ scale = 1 }) => scale)) },
    ],
  };
  return <Animated.View {...view} style={[style, pose]} />;
}
