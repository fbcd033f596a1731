import type { ViewProps } from 'react-native';

/** How an element stands at one moment of its turn. */
export interface Pose {
  readonly opacity?: number;
  readonly x?: number;
  readonly y?: number;
  readonly scale?: number;
}

export interface TurningViewProps extends ViewProps {
  /** Whether it moves. Otherwise it stands as its style says. */
  readonly moving: boolean;
  readonly turnMs: number;
  /** From 0 to 1. A turn ends as the next one begins. */
  readonly poseAt: (turn: number) => Pose;
}

const STEPS = 64;
export const TURN = Array.from({ length: STEPS + 1 }, (_, step) => step / STEPS);
