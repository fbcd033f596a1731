import { AccessibilityInfo } from 'react-native';

/** How long something that goes by itself should stay for this person, in ms. */
export function recommendedTimeout(ms: number): Promise<number> {
  return AccessibilityInfo.getRecommendedTimeoutMillis(ms);
}
