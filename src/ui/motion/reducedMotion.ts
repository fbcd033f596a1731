import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

// Nothing moves until the system has said that it may.
let reduced = true;
let started = false;
const listeners = new Set<() => void>();

/** Whether the user asked the system for less motion. For code that starts one animation now. */
export function isReducedMotion(): boolean {
  start();
  return reduced;
}

/** The same for a component, which draws again when the setting changes. */
export function useReducedMotion(): boolean {
  return useSyncExternalStore(subscribe, isReducedMotion, isReducedMotion);
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

function start(): void {
  if (started) return;
  started = true;
  AccessibilityInfo.addEventListener('reduceMotionChanged', update);
  AccessibilityInfo.isReduceMotionEnabled().then(update, () => update(true));
}

function update(next: boolean): void {
  if (next === reduced) return;
  reduced = next;
  for (const listener of listeners) listener();
}
