import { googleClientIds } from '../../platform/googleClientIds';

/** What Google knows the app by on a platform: "ios", "android" or the browser. */
export function googleClientId(platform: string): string {
  const { iosClientId, androidClientId, webClientId } = googleClientIds;
  if (platform === 'ios') return iosClientId;
  return platform === 'android' ? androidClientId : webClientId;
}
