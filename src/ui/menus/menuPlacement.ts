export interface Box {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

type Size = Pick<Box, 'width' | 'height'>;

const EDGE = 8;
const GAP = 4;

/** Where a menu opens: below its anchor, above it where there is more room, never across the window's edges. */
export function menuPlacement(anchor: Box, menu: Size, window: Size, rtl: boolean): Box {
  const below = window.height - EDGE - (anchor.y + anchor.height + GAP);
  const above = anchor.y - GAP - EDGE;
  const opensUp = menu.height > below && above > below;
  const height = Math.min(menu.height, Math.max(opensUp ? above : below, 0));
  const width = Math.min(menu.width, window.width - 2 * EDGE);
  const start = rtl ? anchor.x + anchor.width - width : anchor.x;
  return {
    x: Math.max(EDGE, Math.min(start, window.width - EDGE - width)),
    y: opensUp ? anchor.y - GAP - height : anchor.y + anchor.height + GAP,
    width,
    height,
  };
}
