/** A digit's width in relation to its height; letters of a currency are a little wider, separators narrower. */
const CHARACTER = 0.58;
/** Smaller than that, an amount wraps. */
const SMALLEST = 0.72;

/** The font size, not far below the usual one, at which an amount keeps to one line of this width. */
export function fittedSize(amount: string, size: number, width: number): number {
  const { length } = amount.replace(/\p{Cf}/gu, ''); // marks of direction take no room
  return Math.min(size, Math.max(size * SMALLEST, width / (length * CHARACTER)));
}
