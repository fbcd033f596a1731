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
 * header at its top. It begins where the anchor begins. In the far half of the window it ends where the anchor ends.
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
  const offCenter = anchor.x + anchor.width / 2 - window.width / 2;
  const endsWithAnchor = width > anchor.width && (rtl ? offCenter < 0 : offCenter > 0);
  const x = endsWithAnchor === rtl ? left : right;
  return {
    x: Math.max(EDGE, Math.min(x, window.width - EDGE - width)),
    y: opensUp ? anchor.y - GAP - height : anchor.y + anchor.height + GAP,
    width,
    height,
  };
}
