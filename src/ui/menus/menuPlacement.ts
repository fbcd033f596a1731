export interface Box {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

type Size = Pick<Box, 'width' | 'height'>;

const EDGE = 8;
const GAP = 4;
/** A longer menu scrolls. */
const HIGHEST = 320;

/**
 * Where a menu opens: below its anchor, above it where there is more room, never across the window's edges nor over the
 * header at its top. It begins where the anchor begins, or ends where it ends.
 */
export function menuPlacement(anchor: Box, menu: Size, window: Size & { readonly header?: number }, rtl: boolean): Box {
  const below = window.height - EDGE - (anchor.y + anchor.height + GAP);
  const above = anchor.y - GAP - Math.max(EDGE, window.header ?? 0);
  const wanted = Math.min(menu.height, HIGHEST);
  const opensUp = wanted > below && above > below;
  const height = Math.min(wanted, Math.max(opensUp ? above : below, 0));
  const width = Math.min(menu.width, window.width - 2 * EDGE);
  const left = anchor.x;
  const right = anchor.x + anchor.width - width;
  const farthest = window.width - EDGE - width;
  const [start, end] = rtl ? [right, left] : [left, right];
  const x = [start, end].find((side) => side >= EDGE && side <= farthest) ?? start;
  return {
    x: Math.max(EDGE, Math.min(x, farthest)),
    y: opensUp ? anchor.y - GAP - height : anchor.y + anchor.height + GAP,
    width,
    height,
  };
}
