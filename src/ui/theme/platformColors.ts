import { type ColorValue, DynamicColorIOS, Platform, PlatformColor } from 'react-native';
import { type ColorName, colorNames, paletteTokens } from './palette';

/**
 * Colours that the platform itself keeps, so that they change with its appearance without a new
 * drawing. Android reads them from resources, which the app's configuration writes.
 */
export const colors = Object.fromEntries(
  colorNames.map((name) => [
    name,
    Platform.OS === 'ios' ? DynamicColorIOS(paletteTokens[name]) : PlatformColor(`@color/quonda_${name.toLowerCase()}`),
  ]),
) as Readonly<Record<ColorName, ColorValue>>;
