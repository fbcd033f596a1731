import type { GoogleClientIds } from './googleClientIdsContract';

/** Expo writes these in when it builds the app. */
export const googleClientIds: GoogleClientIds = {
  iosClientId: process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID ?? '',
  androidClientId: process.env.EXPO_PUBLIC_GOOGLE_ANDROID_CLIENT_ID ?? '',
  webClientId: '',
};
