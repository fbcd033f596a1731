/** Where a swipe that uncovers a button at the end of a row leads. Distances run from the row's end to its start. */

export const ACTION_WIDTH = 96;
/** A finger that has moved less has tapped. */
const TAP = 6;
const FLING = 0.5;

export interface Swipe {
  /** How far the row has been pulled open. */
  readonly distance: number;
  /** In points a millisecond. */
  readonly velocity: number;
  /** Of the finger, in both directions. */
  readonly moved: readonly [number, number];
  /** Of the row. */
  readonly width: number;
}

/** Whether a finger means the row and not the page around it. */
export function isSwipe(dx: number, dy: number): boolean {
  return Math.abs(dx) > 10 && Math.abs(dx) > 1.5 * Math.abs(dy);
}

export function swipeEnd({ distance, velocity, moved, width }: Swipe): 'closed' | 'open' | 'removed' {
  if (moved.every((way) => Math.abs(way) <= TAP)) return 'closed';
  if (distance > width / 2) return 'removed';
  return distance > ACTION_WIDTH / 2 || velocity > FLING ? 'open' : 'closed';
}
