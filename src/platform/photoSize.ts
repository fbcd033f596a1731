/** What photos are kept in, on every device: how much of them a JPEG keeps, from 0 to 1. */
export const PHOTO_QUALITY = 0.8;
/** Safari draws nothing in a larger picture. */
const MOST_PIXELS = 16_777_216;
/** Receipts have no longer side, though screenshots of whole pages do. */
const LONGEST_SIDE = 12_000;

interface PhotoSize {
  readonly width: number;
  readonly height: number;
}

/** At which scale a photo is drawn first. */
export function firstScale({ width, height }: PhotoSize): number {
  return Math.min(1, Math.sqrt(MOST_PIXELS / (width * height)), LONGEST_SIDE / Math.max(width, height));
}

/** At which it is drawn next when it still has too many bytes. Those go with its area, or nearly so. */
export function nextScale(scale: number, bytes: number, mostBytes: number): number {
  return scale * Math.min(0.8, Math.sqrt(mostBytes / bytes));
}

export function scaledSize({ width, height }: PhotoSize, scale: number): PhotoSize {
  const scaled = (side: number) => Math.max(1, Math.floor(side * scale));
  return { width: scaled(width), height: scaled(height) };
}
