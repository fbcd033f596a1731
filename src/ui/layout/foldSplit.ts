/** A rectangle in window coordinates. */
export type Region = {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
};

/** The first pane's width and the gap that the fold takes; the second pane gets the rest. */
export type FoldSplit = { readonly first: number; readonly gap: number };

/** The two panes beside an upright fold, or nothing when there is none or a pane would be too narrow. */
export function foldSplit(
  fold: Region | undefined,
  container: Region | undefined,
  mirror: boolean,
  minimumPane = 240,
): FoldSplit | undefined {
  if (!fold || !container || fold.height <= fold.width) return undefined;
  const leading = fold.x - container.x;
  const trailing = container.x + container.width - (fold.x + fold.width);
  if (leading < minimumPane || trailing < minimumPane) return undefined;
  return { first: mirror ? trailing : leading, gap: fold.width };
}
