/*
 * Passes font checks and loading on phones straight to `expo-font`.
 */
import { isLoaded, loadAsync } from 'expo-font';
import type { Fonts } from './fontsContract';

export const fontLoaded: Fonts['fontLoaded'] = isLoaded;
export const loadFont: Fonts['loadFont'] = loadAsync;
