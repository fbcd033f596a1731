import { useSyncExternalStore } from 'react';
import { appIsActive, watchAppState } from '../../platform/appState';
import { useReducedMotion } from './reducedMotion';

/** Whether something may go on moving: the person looks at the app, and has not asked the system for less motion. */
export function useMayMove(): boolean {
  const reduced = useReducedMotion();
  const active = useSyncExternalStore(watchAppState, appIsActive, appIsActive);
  return active && !reduced;
}
