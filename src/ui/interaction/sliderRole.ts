import { type AccessibilityProps, Platform } from 'react-native';

/** For what a screen reader moves by steps. An iPhone lets it do so only under the older name. */
export const sliderRole: AccessibilityProps =
  Platform.OS === 'web' ? { role: 'slider' } : { accessibilityRole: 'adjustable' };
