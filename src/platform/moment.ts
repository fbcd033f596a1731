/**
 * One instant on two clocks. Somebody can set the device's own clock back; the other one only runs forward, but stands
 * still while some computers sleep.
 */
export interface Moment {
  readonly wall: number;
  readonly steady: number;
}

export const moment = (): Moment => ({ wall: Date.now(), steady: performance.now() });

/** The longer of the two times between them. A clock that was set back counts by as much as it went back. */
export function msBetween(from: Moment, to: Moment): number {
  return Math.max(Math.abs(to.wall - from.wall), to.steady - from.steady);
}
