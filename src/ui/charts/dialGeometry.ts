import { type Tick, type TickPath, tickPaths, within } from './tick';

/** The arc leaves a quarter open at the foot. Degrees run clockwise from the right. */
const START = 135;
const SWEEP = 270;

export interface DialPlace {
  readonly radius: number;
  /** Half of the drawing's side. */
  readonly center: number;
  readonly mirrored: boolean;
}

export function dialPaths(ticks: readonly Tick[], place: DialPlace): readonly TickPath[] {
  return tickPaths(ticks, ({ length }, index) => {
    const angle = START + (SWEEP * (index + 0.5)) / ticks.length;
    return `M${pointAt(place, angle, place.radius - length)}L${pointAt(place, angle, place.radius)}`;
  });
}

/** A triangle outside the arc that points at the end of so many of its ticks. */
export function dialPointer(elapsed: number, count: number, place: DialPlace): string {
  const angle = START + (SWEEP * elapsed) / count;
  const { radius } = place;
  const corners = [angle - 3.5, angle + 3.5].map((side) => pointAt(place, side, radius + 14));
  return `M${pointAt(place, angle, radius + 4)}L${corners.join('L')}z`;
}

/** The tick that a touch means, or nothing where it does not touch the ring. */
export function dialTickAt(
  { x, y }: { readonly x: number; readonly y: number },
  count: number,
  { center, mirrored }: DialPlace,
  [nearest, farthest]: readonly [number, number],
): number | undefined {
  const across = mirrored ? center - x : x - center;
  const down = y - center;
  const distance = Math.hypot(across, down);
  if (distance < nearest || distance > farthest) return undefined;
  const angle = ((Math.atan2(down, across) * 180) / Math.PI - START + 720) % 360;
  // Beside the open quarter, the nearer end is meant.
  const onArc = angle <= SWEEP ? angle : angle < (SWEEP + 360) / 2 ? SWEEP : 0;
  return within(Math.floor((onArc / SWEEP) * count), 0, count - 1);
}

function pointAt({ center, mirrored }: DialPlace, angle: number, distance: number): string {
  const radians = (angle * Math.PI) / 180;
  const across = distance * Math.cos(radians) * (mirrored ? -1 : 1);
  return `${rounded(center + across)} ${rounded(center + distance * Math.sin(radians))}`;
}

const rounded = (value: number) => Math.round(value * 100) / 100;
