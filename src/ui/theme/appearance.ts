import { use } from 'react';
import { Appearance, useColorScheme as usePlatformScheme } from 'react-native';
import type { AppearancePreference } from '../../vault/deviceItems';
import { type ColorScheme, type Palette, palettes, raisedPalette } from './palette';
import { RaisedSurface } from './RaisedSurface';

/** Overrides the device's colour scheme for the whole app. */
export function setAppearance(appearance: AppearancePreference): void {
  Appearance.setColorScheme(appearance === 'system' ? 'unspecified' : appearance);
}

export function useColorScheme(): ColorScheme {
  return usePlatformScheme() === 'dark' ? 'dark' : 'light';
}

/** The palette in force. Every component that calls this draws again when it changes. */
export function useThemeColors(): Palette {
  const palette = palettes[useColorScheme()];
  return use(RaisedSurface) ? raisedPalette(palette) : palette;
}
