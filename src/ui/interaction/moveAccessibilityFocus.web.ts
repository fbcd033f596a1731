import type { HostInstance } from 'react-native';

/** Moves the keyboard's focus, which a screen reader follows. A text can take it too. */
export function moveAccessibilityFocus(node: HostInstance | null | undefined): void {
  const element = node as unknown as HTMLElement | null | undefined;
  if (!element) return;
  if (element.tabIndex < 0 && !element.hasAttribute('tabindex')) {
    element.tabIndex = -1;
    element.style.outline = 'none'; // nothing happens here on a key press, so no outline asks for one
  }
  element.focus();
}
