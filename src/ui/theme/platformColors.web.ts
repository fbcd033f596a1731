import type { ColorValue } from 'react-native';
import { type ColorName, colorNames } from './palette';

/** References to the page's own colour properties. */
export const colors = Object.fromEntries(colorNames.map((name) => [name, `var(--quonda-${name})`])) as Readonly<
  Record<ColorName, ColorValue>
>;
