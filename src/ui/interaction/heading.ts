import { type AccessibilityProps, Platform } from 'react-native';

/**
 * Makes a text a heading: 1 for the page's title, 2 for its parts, 3 for what stands in them. Browsers want to know
 * the level; phones know none.
 */
export function heading(level: 1 | 2 | 3): AccessibilityProps {
  const attributes = Platform.OS === 'web' ? { role: 'heading', 'aria-level': level } : { role: 'heading' };
  return attributes as AccessibilityProps;
}
