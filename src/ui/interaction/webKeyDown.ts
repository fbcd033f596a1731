import { Platform, type ViewProps } from 'react-native';

/** Lets a control take the key handlers of a browser, which the phone's types do not know. */
export function webKeyDown(props: object): ViewProps {
  return Platform.OS === 'web' ? props : {};
}
