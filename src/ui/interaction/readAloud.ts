import { type AccessibilityProps, Platform } from 'react-native';

// For a `Text` by itself: on Android only a `View` knows `aria-live`, and an alert is called one but not read.

/** Has a screen reader read the text when it changes. */
export const readWhenChanged: AccessibilityProps =
  Platform.OS === 'web' ? { 'aria-live': 'polite' } : { accessibilityLiveRegion: 'polite' };

/** Makes the text an alert, which is read at once. */
export const readAtOnce: AccessibilityProps =
  Platform.OS === 'web' ? { role: 'alert' } : { role: 'alert', accessibilityLiveRegion: 'assertive' };
