import type { HostInstance } from 'react-native';
import { focusElement } from './focusElement';

/**
 * Moves the keyboard's focus, which a screen reader follows. A text can take it too. `preventScroll` is for those with a
 * pointer, under which nothing moves: whoever sees the ring of focus is taken along.
 */
export function moveAccessibilityFocus(node: HostInstance | null | undefined, options?: FocusOptions): void {
  const element = node as unknown as HTMLElement | null | undefined;
  if (!element) return;
  focusElement(element, options);
  if (options?.preventScroll && element.matches(':focus-visible')) element.scrollIntoView({ block: 'nearest' });
}
