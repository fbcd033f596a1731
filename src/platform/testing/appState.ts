import type { AppPresence, DeviceAppState } from '../appStateContract';

const listeners = new Set<(presence: AppPresence) => void>();
let current: AppPresence = 'active';

export const appIsActive: DeviceAppState['appIsActive'] = () => current === 'active';

export const watchAppState: DeviceAppState['watchAppState'] = (listener) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

/** What the person does with the app: leaves it, comes back, gets a window of the system before it. */
export function setAppPresence(presence: AppPresence): void {
  if (presence === current) return;
  current = presence;
  for (const listener of [...listeners]) listener(presence);
}
