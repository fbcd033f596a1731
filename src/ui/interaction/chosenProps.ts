import { type AccessibilityProps, Platform } from 'react-native';

/**
 * How a button or link tells that it is the chosen one: a phone says "selected"; in a browser a
 * button is "pressed" and the link of the open page "current".
 */
export function chosenProps(chosen: boolean | undefined, as: 'pressed' | 'current' = 'pressed'): AccessibilityProps {
  if (chosen === undefined) return {};
  if (Platform.OS !== 'web') return { 'aria-selected': chosen };
  const attributes = as === 'pressed' ? { 'aria-pressed': chosen } : { 'aria-current': chosen ? 'page' : undefined };
  return attributes as AccessibilityProps;
}
