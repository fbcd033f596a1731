/** Small signals that the hand feels. A device that cannot give one stays quiet. */
export interface Haptics {
  /** A choice moved on, such as a finger gliding over a chart. */
  selectionTick(): void;
  /** A stronger tick, at the start of a period. */
  lightImpact(): void;
  /** A press opened something. */
  contextClick(): void;
  success(): void;
}
