import type { ViewProps } from 'react-native';
import { MovingView } from './MovingView';

const motion = { enterMs: 200, leaveMs: 160, rise: 12 };

/** For banners and notices: rises into place. */
export function Appear(props: ViewProps) {
  return <MovingView motion={motion} {...props} />;
}
