import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';
import { createStore } from '../../platform/store';

// Nothing moves until the system has said that it may.
const motion = createStore({ reduced: true });
let started = false;

/** Whether the user asked the system for less motion. For code that starts one animation now. */
export function isReducedMotion(): boolean {
  start();
  return motion.get().reduced;
}

/** The same for a component, which draws again when the setting changes. */
export function useReducedMotion(): boolean {
  return useSyncExternalStore(motion.subscribe, isReducedMotion, isReducedMotion);
}

function start(): void {
  if (started) return;
  started = true;
  const update = (reduced: boolean) => motion.set({ reduced });
  AccessibilityInfo.addEventListener('reduceMotionChanged', update);
  AccessibilityInfo.isReduceMotionEnabled().then(update, () => update(true));
}
