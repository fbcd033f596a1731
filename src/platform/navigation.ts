import { featureFlags } from 'react-native-screens';

/** Settles how native screens behave. Comes before the first screen exists. */
export function prepareNavigation(): void {
  featureFlags.experiment.synchronousHeaderConfigUpdatesEnabled = false;
}
