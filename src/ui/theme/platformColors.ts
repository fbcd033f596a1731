import { type ColorValue, PlatformColor } from 'react-native';
import { type ColorName, colorNames } from './palette';

/** Android's own colour resources, which change with its appearance. The app's configuration writes them. */
export const colors = Object.fromEntries(
  colorNames.map((name) => [name, PlatformColor(`@color/quonda_${name.toLowerCase()}`)]),
) as Readonly<Record<ColorName, ColorValue>>;
