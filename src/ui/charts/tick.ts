import type { ColorValue } from 'react-native';

/** The one thing that charts are drawn of: a round line for a day, a week or a month. */
export interface Tick {
  /** Without its round ends, which add its thickness. */
  readonly length: number;
  readonly color: ColorValue;
  /** 1 where absent. */
  readonly opacity?: number;
}

/** Ticks of one look, which are drawn as one path. */
export interface TickPath {
  readonly key: string;
  readonly color: ColorValue;
  readonly opacity: number;
  readonly path: string;
}

/** A chart is redrawn under every move of a finger: some paths are far quicker than a shape for each tick. */
export function tickPaths(ticks: readonly Tick[], lineOf: (tick: Tick, index: number) => string): readonly TickPath[] {
  const paths = new Map<string, TickPath>();
  for (const [index, tick] of ticks.entries()) {
    const { color, opacity = 1 } = tick;
    const key = `${String(color)} ${opacity}`;
    const path = (paths.get(key)?.path ?? '') + lineOf(tick, index);
    paths.set(key, { key, color, opacity, path });
  }
  return [...paths.values()];
}

/** Keeps a number between two others. */
export function within(value: number, least: number, most: number): number {
  return Math.min(Math.max(value, least), most);
}
