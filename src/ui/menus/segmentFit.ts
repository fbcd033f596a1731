import { LARGE_TEXT } from '../layout/tokens';

const NARROWEST = 88;
const TRACK_PADDING = 3;
const OPTION_PADDING = 8;

/** Whether options in one row would be too narrow. Before the width is known (0) only the text size decides. */
export function tooNarrow(width: number, count: number, fontScale: number): boolean {
  return fontScale > LARGE_TEXT || (width > 0 && width / count < NARROWEST);
}

/** Whether the options have to stand below one another, so that each label fits its share. */
export function stacksOptions(width: number, count: number, fontScale: number, widestLabel: number): boolean {
  const share = (width - 2 * TRACK_PADDING) / count - 2 * OPTION_PADDING;
  return tooNarrow(width, count, fontScale) || (width > 0 && widestLabel > share + 1);
}
