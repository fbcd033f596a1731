import type { HostInstance } from 'react-native';
import { focusElement } from './focusElement';

/** Moves the keyboard's focus, which a screen reader follows. A text can take it too. */
export function moveAccessibilityFocus(node: HostInstance | null | undefined, options?: FocusOptions): void {
  const element = node as unknown as HTMLElement | null | undefined;
  if (element) focusElement(element, options);
}
