import { AppState } from 'react-native';
import type { DeviceAppState } from './appStateContract';

export const appIsActive: DeviceAppState['appIsActive'] = () => AppState.currentState === 'active';

export const watchAppState: DeviceAppState['watchAppState'] = (listener) => {
  const subscription = AppState.addEventListener('change', (state) => {
    listener(state === 'active' || state === 'background' ? state : 'inactive');
  });
  return () => subscription.remove();
};
