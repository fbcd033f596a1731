import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Reads a text aloud when it changes. Android and browsers announce alerts and live regions by themselves. */
export function useAccessibilityAnnouncement(message: string | undefined, say = announce): void {
  useEffect(() => {
    if (message && Platform.OS === 'ios') say(message);
  }, [message, say]);
}

/**
 * Has a phone's screen reader say a text in its turn and to its end. An iPhone's would otherwise give it up for the
 * control that was just pressed, or that takes the focus.
 */
export function announce(message: string): void {
  AccessibilityInfo.announceForAccessibilityWithOptions(message, { queue: true, priority: 'high' });
}

/** The next text takes its place, for whoever steps through many. */
export function announceInPassing(message: string): void {
  AccessibilityInfo.announceForAccessibility(message);
}
