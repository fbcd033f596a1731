/** A digit's width in relation to its height; letters of a currency are a little wider, separators narrower. */
const CHARACTER = 0.58;
/** An amount shrinks to this share of its size, or down to this size if that is less. Then it wraps. */
const SMALLEST_SHARE = 0.72;
const READABLE = 18;

/** The font size, not far below the usual one, at which an amount keeps to one line of this width. */
export function fittedSize(amount: string, size: number, width: number): number {
  return Math.min(size, Math.max(smallest(size), width / relativeWidth(amount)));
}

/** Whether an amount of this usual size keeps to one line of this width. */
export function fitsLine(amount: string, size: number, width: number): boolean {
  return smallest(size) * relativeWidth(amount) <= width;
}

function smallest(size: number): number {
  return Math.min(size * SMALLEST_SHARE, READABLE);
}

function relativeWidth(amount: string): number {
  return amount.replace(/\p{Cf}/gu, '').length * CHARACTER; // marks of direction take no room
}
