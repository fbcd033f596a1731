import type { ViewProps } from 'react-native';
import { MovingView } from './MovingView';

const motion = { enterMs: 180, leaveMs: 140, rise: 0 };

/** For rows and pills that join a list: fades in where it stands. */
export function MotionItem(props: ViewProps) {
  return <MovingView motion={motion} {...props} />;
}
