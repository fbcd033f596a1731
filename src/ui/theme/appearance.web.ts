import { useSyncExternalStore } from 'react';
import type { AppearancePreference } from '../../vault/deviceItems';
import { type ColorScheme, highContrastPalettes, type Palette, palettes } from './palette';
import { applyWebAppearance } from './webAppearance';

// react-native-web can read the browser's scheme but not override it, so the choice is kept here.
let preference: AppearancePreference = 'system';
const listeners = new Set<() => void>();
const prefersDark = mediaQuery('(prefers-color-scheme: dark)');
const prefersContrast = mediaQuery('(prefers-contrast: more)');

// The first page needs its colours and focus outline before anyone's choice is loaded.
applyWebAppearance(preference);

export function setAppearance(appearance: AppearancePreference): void {
  preference = appearance;
  applyWebAppearance(appearance);
  for (const listener of listeners) listener();
}

export function useColorScheme(): ColorScheme {
  return useSyncExternalStore(subscribe, currentScheme, currentScheme);
}

export function useThemeColors(): Palette {
  return useSyncExternalStore(subscribe, currentPalette, currentPalette);
}

function currentScheme(): ColorScheme {
  if (preference === 'system') return prefersDark?.matches ? 'dark' : 'light';
  return preference;
}

function currentPalette(): Palette {
  return (prefersContrast?.matches ? highContrastPalettes : palettes)[currentScheme()];
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  prefersDark?.addEventListener('change', listener);
  prefersContrast?.addEventListener('change', listener);
  return () => {
    listeners.delete(listener);
    prefersDark?.removeEventListener('change', listener);
    prefersContrast?.removeEventListener('change', listener);
  };
}

function mediaQuery(query: string): MediaQueryList | undefined {
  return globalThis.matchMedia?.(query);
}
