/*
 * Stands in for haptics in browsers: all four signals are one function that does nothing.
 */
import type { Haptics } from './hapticsContract';

const silent = () => undefined;

export const selectionTick: Haptics['selectionTick'] = silent;
export const lightImpact: Haptics['lightImpact'] = silent;
export const success: Haptics['success'] = silent;
export const contextClick: Haptics['contextClick'] = silent;
