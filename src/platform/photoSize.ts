/** How much of a photo its compressed file keeps, from 0 to 1, on every device. */
export const PHOTO_QUALITY = 0.8;
/** The same for one that has too many bytes then: more pixels let people read small print better than good ones do. */
export const SMALL_PHOTO_QUALITY = 0.6;
/** Safari draws nothing in a larger picture. */
const MOST_PIXELS = 16_777_216;
/** In pixels. No receipt is longer, though a screenshot of a whole page can be. */
const LONGEST_SIDE = 12_000;

interface PhotoSize {
  readonly width: number;
  readonly height: number;
}

/** The scale at which a photo is drawn first. */
export function firstScale({ width, height }: PhotoSize): number {
  return Math.min(1, Math.sqrt(MOST_PIXELS / (width * height)), LONGEST_SIDE / Math.max(width, height));
}

/** The scale to try next when it still has too many bytes. Their number follows its area, or nearly so. */
export function nextScale(scale: number, bytes: number, mostBytes: number): number {
  return scale * Math.min(0.95, Math.sqrt(mostBytes / bytes));
}

export function scaledSize({ width, height }: PhotoSize, scale: number): PhotoSize {
  const scaled = (side: number) => Math.max(1, Math.floor(side * scale));
  return { width: scaled(width), height: scaled(height) };
}
