/** Whether two columns of at least `minimumColumn` fit. Larger text needs more room; smaller text never less. */
export function fitsColumns(
  width: number,
  fontScale: number,
  minimumColumn: number,
  leadingPadding = 0,
  trailingPadding = 0,
): boolean {
  return Math.max(0, width - leadingPadding - trailingPadding) >= minimumColumn * Math.max(1, fontScale);
}
