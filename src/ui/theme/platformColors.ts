import { type ColorValue, PlatformColor } from 'react-native';
import { type ColorName, colorNames } from './palette';

/** References to the colours that the platform itself keeps, so that they change without a new drawing. */
export const colors = Object.fromEntries(
  colorNames.map((name) => [name, PlatformColor(`@color/quonda_${name.toLowerCase()}`)]),
) as Readonly<Record<ColorName, ColorValue>>;
