import { Path } from 'react-native-svg';
import type { TickPath } from './tick';

/** Inside the drawing of a chart. */
export function TickPaths({ paths, width }: { readonly paths: readonly TickPath[]; readonly width: number }) {
  return paths.map(({ key, color, opacity, path }) => (
    <Path key={key} d={path} stroke={color} strokeOpacity={opacity} strokeWidth={width} strokeLinecap="round" />
  ));
}
