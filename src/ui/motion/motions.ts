import type { ViewProps } from 'react-native';

/** How an element comes and goes. */
export interface Motion {
  readonly enterMs: number;
  readonly leaveMs: number;
  /** How far below its place it starts, and ends. */
  readonly rise: number;
}

export interface MovingViewProps extends ViewProps {
  readonly motion: Motion;
}
