/*
 * Plays the contract's signals through `expo-haptics`. The callers get nothing to wait for, and
 * `quietly` takes care of the promise left behind.
 */
import {
  AndroidHaptics,
  ImpactFeedbackStyle,
  impactAsync,
  NotificationFeedbackType,
  notificationAsync,
  performAndroidHapticsAsync,
  selectionAsync,
} from 'expo-haptics';
import { Platform } from 'react-native';
import type { Haptics } from './hapticsContract';

export const selectionTick: Haptics['selectionTick'] = () => quietly(selectionAsync());
export const lightImpact: Haptics['lightImpact'] = () => quietly(impactAsync(ImpactFeedbackStyle.Light));
export const success: Haptics['success'] = () => quietly(notificationAsync(NotificationFeedbackType.Success));
/**
 * Android has an effect of its own for this; elsewhere the selection tick stands in.
 */
export const contextClick: Haptics['contextClick'] = () =>
  Platform.OS === 'android' ? quietly(performAndroidHapticsAsync(AndroidHaptics.Context_Click)) : selectionTick();

/** Nobody waits for a tick, and one that fails is no loss. */
function quietly(signal: Promise<void>): void {
  // Without a handler, a failed signal would surface as an unhandled rejection.
  signal.catch(() => undefined);
}
