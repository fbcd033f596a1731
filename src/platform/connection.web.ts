import type { DeviceConnection } from './connectionContract';

export const knownToBeOffline: DeviceConnection['knownToBeOffline'] = () => !navigator.onLine;

export const onConnectionRestored: DeviceConnection['onConnectionRestored'] = (listener) => {
  window.addEventListener('online', listener);
  return () => window.removeEventListener('online', listener);
};
