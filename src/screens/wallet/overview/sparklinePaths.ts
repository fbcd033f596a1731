import type { TrendPoint } from '../../../ledger/activity/balanceTrend';

interface SparklinePaths {
  readonly line: string;
  /** What lies between the line and the foot of the drawing. */
  readonly area: string;
}

/** Above the highest point. */
const HEADROOM = 8;

/** A smooth curve through every point, as wide as the drawing. */
export function sparklinePaths(data: readonly TrendPoint[], width: number, height: number): SparklinePaths {
  const widest = Math.max(1, ...data.map(({ x }) => x));
  const highest = Math.max(1, ...data.map(({ y }) => y));
  const points = data.map(({ x, y }) => ({
    x: (x / widest) * width,
    y: height - (y / highest) * (height - HEADROOM),
  }));
  const at = (index: number) => points[Math.min(Math.max(index, 0), points.length - 1)] as TrendPoint;
  const curves = points.slice(1).map((end, index) => {
    const [before, start, after] = [at(index - 1), at(index), at(index + 2)];
    const first = { x: start.x + (end.x - before.x) / 6, y: start.y + (end.y - before.y) / 6 };
    const second = { x: end.x - (after.x - start.x) / 6, y: end.y - (after.y - start.y) / 6 };
    return `C${[first, second, end].map(({ x, y }) => `${x} ${y}`).join(' ')}`;
  });
  const line = `M${at(0).x} ${at(0).y}${curves.join('')}`;
  return { line, area: `${line}L${at(points.length - 1).x} ${height}L0 ${height}Z` };
}
