import { Platform, View, type ViewProps } from 'react-native';
import type { Direction } from '../../localization/languages';

/** A view whose content runs in the given direction: rows, and the sides named start and end. */
export function DirectionView({ direction, style, ...view }: ViewProps & { readonly direction: Direction }) {
  // In a browser only the `dir` attribute reaches the sides named start and end.
  const attribute = Platform.OS === 'web' ? { dir: direction } : undefined;
  return <View {...view} {...attribute} style={[{ direction }, style]} />;
}
