import { useSyncExternalStore } from 'react';
import { createListeners } from '../../platform/store';
import type { AppearancePreference } from '../../vault/deviceItems';
import { type ColorScheme, highContrastPalettes, type Palette, palettes } from './palette';
import { applyWebAppearance } from './webAppearance';

// react-native-web can read the browser's scheme but not override it, so the choice is kept here.
let preference: AppearancePreference = 'system';
const changes = createListeners(watchBrowser);
const prefersDark = mediaQuery('(prefers-color-scheme: dark)');
const prefersContrast = mediaQuery('(prefers-contrast: more)');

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
  return useSyncExternalStore(changes.subscribe, currentPalette, currentPalette);
}

function currentScheme(): ColorScheme {
  if (preference === 'system') return prefersDark?.matches ? 'dark' : 'light';
  return preference;
}

function currentPalette(): Palette {
  return (prefersContrast?.matches ? highContrastPalettes : palettes)[currentScheme()];
}

function watchBrowser(): () => void {
  const queries = [prefersDark, prefersContrast];
  for (const query of queries) query?.addEventListener('change', changes.tell);
  return () => {
    for (const query of queries) query?.removeEventListener('change', changes.tell);
  };
}

function mediaQuery(query: string): MediaQueryList | undefined {
  return globalThis.matchMedia?.(query);
}
