import type { ViewProps } from 'react-native';

/** How an element comes and goes. */
export interface Motion {
  readonly enterMs: number;
  /** 0 for one that is gone at once. */
  readonly leaveMs: number;
  /** How far below its place it starts, and ends. */
  readonly rise: number;
}

export interface MovingViewProps extends ViewProps {
  readonly motion: Motion;
}
