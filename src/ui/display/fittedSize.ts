/** A digit's width in relation to its height; letters of a currency are a little wider, separators narrower. */
const CHARACTER = 0.58;
/** An amount shrinks to this share of its size, or down to this size if that is less. Then it wraps. */
const SMALLEST_SHARE = 0.72;
const READABLE = 18;

/** The font size, not far below the usual one, at which an amount keeps to one line of this width. */
export function fittedSize(amount: string, size: number, width: number): number {
  const { length } = amount.replace(/\p{Cf}/gu, ''); // marks of direction take no room
  return Math.min(size, Math.max(Math.min(size * SMALLEST_SHARE, READABLE), width / (length * CHARACTER)));
}
