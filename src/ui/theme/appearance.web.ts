import { use, useSyncExternalStore } from 'react';
import { createListeners } from '../../platform/store';
import type { AppearancePreference } from '../../vault/deviceItems';
import { type ColorScheme, highContrastPalettes, type Palette, palettes, raisedPalette } from './palette';
import { RaisedSurface } from './RaisedSurface';
import { applyWebAppearance } from './webAppearance';

// react-native-web can read the browser's scheme but not override it, so the choice is kept here.
let preference: AppearancePreference = 'system';
const changes = createListeners(watchBrowser);
const DARK = '(prefers-color-scheme: dark)';
const CONTRAST = '(prefers-contrast: more)';
const prefersDark = mediaQuery(DARK);
const prefersContrast = mediaQuery(CONTRAST);

// The first page needs its colours and focus outline before anyone's choice is loaded.
applyWebAppearance(preference);

export function setAppearance(appearance: AppearancePreference): void {
  preference = appearance;
  applyWebAppearance(appearance);
  changes.tell();
}

export function useColorScheme(): ColorScheme {
  return useSyncExternalStore(changes.subscribe, currentScheme, currentScheme);
}

export function useThemeColors(): Palette {
  const palette = useSyncExternalStore(changes.subscribe, currentPalette, currentPalette);
  return use(RaisedSurface) ? raisedPalette(palette) : palette;
}

function currentScheme(): ColorScheme {
  if (preference === 'system') return prefersDark?.matches ? 'dark' : 'light';
  return preference;
}

function currentPalette(): Palette {
  return (prefersContrast?.matches ? highContrastPalettes : palettes)[currentScheme()];
}

function watchBrowser(): () => void {
  // Queries that nobody reads: Chromium tells of no change that was read before it could tell, as after a resize.
  const queries = [mediaQuery(DARK), mediaQuery(CONTRAST)];
  for (const query of queries) query?.addEventListener('change', changes.tell);
  return () => {
    for (const query of queries) query?.removeEventListener('change', changes.tell);
  };
}

function mediaQuery(query: string): MediaQueryList | undefined {
  return globalThis.matchMedia?.(query);
}
