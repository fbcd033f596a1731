import { Platform } from 'react-native';
import { spoken } from './spoken';

/**
 * What a phone's screen reader says of a row. A browser reads the texts themselves, so that a control can be spoken to by
 * all that it shows.
 */
export function rowLabel(...texts: readonly (string | undefined)[]): string | undefined {
  return Platform.OS === 'web' ? undefined : spoken(...texts);
}
