import type { DeviceConnection } from './connectionContract';

/** Phones don't tell. What runs by itself looks again when the person is back. */
export const knownToBeOffline: DeviceConnection['knownToBeOffline'] = () => false;
export const onConnectionRestored: DeviceConnection['onConnectionRestored'] = () => () => undefined;
