import { relativeWidth } from './relativeWidth';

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

/** The largest font size at which texts stand beside each other in this width. */
export function rowSize(texts: readonly string[], width: number): number {
  return width / relativeWidth(texts.join(''));
}

/** The largest font size at which no word is wider than this. */
export function wordSize(text: string, width: number): number {
  return width / wordWidth(text, 1);
}

/** What the widest word takes at this font size. An amount and its currency are one word. */
export function wordWidth(text: string, size: number): number {
  return size * Math.max(...text.split(' ').map(relativeWidth));
}

function smallest(size: number): number {
  return Math.min(size * SMALLEST_SHARE, READABLE);
}
