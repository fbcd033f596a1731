import type { GoogleClientIds } from './googleClientIdsContract';

/** The page names it, so that one build serves any site. */
const webClientId = document.querySelector<HTMLMetaElement>('meta[name="google-client-id"]')?.content ?? '';

export const googleClientIds: GoogleClientIds = { iosClientId: '', androidClientId: '', webClientId };
