import { type ColorValue, DynamicColorIOS } from 'react-native';
import { type ColorName, colorNames, paletteTokens } from './palette';

/** Colours that change with the system's appearance. */
export const colors = Object.fromEntries(
  colorNames.map((name) => [name, DynamicColorIOS(paletteTokens[name])]),
) as Readonly<Record<ColorName, ColorValue>>;
