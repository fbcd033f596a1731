import { Platform, type ViewProps } from 'react-native';

/** For a part that only keeps its place: nothing in there can be pressed, focused or read aloud. */
export const OUT_OF_REACH = (
  Platform.OS === 'web'
    ? { inert: true }
    : { 'aria-hidden': true, importantForAccessibility: 'no-hide-descendants', pointerEvents: 'none' }
) as ViewProps;
