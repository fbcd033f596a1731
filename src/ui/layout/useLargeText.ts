import { useWindowDimensions } from 'react-native';
import { LARGE_TEXT } from './tokens';

/** What an enlarged page leaves of a phone's window. Its letters are twice as large. */
const ENLARGED = 300;

/** Whether letters are so large that what stands side by side needs more lines. */
export function useLargeText(): boolean {
  const { width, fontScale } = useWindowDimensions();
  return fontScale > LARGE_TEXT || width < ENLARGED;
}
