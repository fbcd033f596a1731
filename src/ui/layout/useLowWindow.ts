import { useWindowDimensions } from 'react-native';
import { hasKeypad } from '../../platform/input';
import { layout } from './tokens';

/**
 * Whether the window has no room for what stands still elsewhere: a laptop's page that is enlarged to be read. A phone's
 * never counts as one. Its keyboard takes as much room, and the page must not change under somebody who types.
 */
export function useLowWindow(): boolean {
  const { height } = useWindowDimensions();
  return height < layout.lowWindow && !hasKeypad();
}
