import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Reads a text aloud when it changes. Android and browsers announce alerts and live regions by themselves. */
export function useAccessibilityAnnouncement(message: string | undefined): void {
  useEffect(() => {
    if (message && Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(message);
  }, [message]);
}
