import { type RefObject, useEffect, useRef } from 'react';
import { type HostInstance, Platform } from 'react-native';
import { moveAccessibilityFocus } from './moveAccessibilityFocus';

/** Brings the keyboard and the screen reader to a page's title when it first shows and when it changes. */
export function useFocusedHeading(title: string | undefined): RefObject<HostInstance | null> {
  const heading = useRef<HostInstance>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new title is the reason to move
  useEffect(() => {
    const frame = requestAnimationFrame(() => {
      if (!focusStays()) moveAccessibilityFocus(heading.current);
    });
    return () => cancelAnimationFrame(frame);
  }, [title]);
  return heading;
}

/**
 * A phone's screen reader has a place of its own. A browser knows only one: a field that asked for it keeps it, and so
 * does a tab, from which the arrow keys lead on.
 */
export function focusStays(): boolean {
  return Platform.OS === 'web' && document.activeElement?.matches('input, [role="tab"]') === true;
}
