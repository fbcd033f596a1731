import { AccessibilityInfo, type HostInstance } from 'react-native';

/** Moves the screen reader to a drawn element, or does nothing when it is gone. */
export function moveAccessibilityFocus(node: HostInstance | null | undefined, _options?: FocusOptions): void {
  if (node) AccessibilityInfo.sendAccessibilityEvent(node, 'focus');
}
