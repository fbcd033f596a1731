/** Room that a field keeps to the edges of what is visible. */
const MARGIN = 12;

export type FieldPosition = {
  readonly fieldTop: number;
  readonly fieldHeight: number;
  readonly scrollerTop: number;
  readonly scrollerHeight: number;
  readonly contentHeight: number;
  readonly offset: number;
};

/** Where to scroll so that the focused field shows above the keyboard; nothing when it does already. */
export function revealOffset(position: FieldPosition): number | 'end' | undefined {
  const { fieldTop, fieldHeight, scrollerTop, scrollerHeight, contentHeight, offset } = position;
  const below = fieldTop + fieldHeight + MARGIN - scrollerTop - scrollerHeight;
  const above = fieldTop - scrollerTop - MARGIN;
  const rest = Math.max(0, contentHeight - scrollerHeight - offset);
  if (rest > 0 && above - rest >= 0) return 'end';
  if (below > 0) return Math.max(0, offset + below);
  if (above < 0) return Math.max(0, offset + above);
  return undefined;
}
