import { text } from '../../localization/translate';

export const GOOGLE_UNAVAILABLE = text('Google Drive backup is unavailable in this build.');
export const GOOGLE_FAILED = text('Google authorization failed.');
export const RECONNECT_GOOGLE = text('Google authorization expired. Reconnect Google and try again.');
export const ACCOUNT_CHANGED = text('The Google account changed. Reconnect Google.');
export const INVALID_AUTHORIZATION = text('Google did not return a valid authorization response. Try again.');
export const NOT_RENEWED = text(
  'Google authorization could not be renewed. Check the app configuration and try again.',
);

/** Whether a failure, as English source text, sends its reader to a new sign-in. The way there has to stand beside it. */
export function asksToReconnect(failure: string): boolean {
  return failure.includes('Reconnect Google');
}
