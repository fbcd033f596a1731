import { type ComponentRef, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { type Pose, TURN, type TurningViewProps } from './turns';

/** Moves on and on, by the browser's own animations, beside the page's work. */
export function TurningView({ moving, turnMs, poseAt, ...view }: TurningViewProps) {
  const ref = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => {
    if (!moving) return;
    const node = ref.current as unknown as HTMLElement;
    const turning = node.animate(
      TURN.map((turn) => keyframe(poseAt(turn))),
      { duration: turnMs, iterations: Infinity },
    );
    return () => turning.cancel();
  }, [moving, turnMs, poseAt]);
  return <View ref={ref} {...view} />;
}

function keyframe({ opacity = 1, x = 0, y = 0, scale = 1 }: Pose): Keyframe {
  return { opacity, transform: `translate(${x}px, ${y}px) scale(${scale})` };
}
