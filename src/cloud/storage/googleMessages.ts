import { LEFT_OUT } from '../../backup/watchLeftOut';
import { sourceText, text } from '../../localization/translate';

export const GOOGLE_UNAVAILABLE = text('Google Drive backup is unavailable in this build.');
export const GOOGLE_FAILED = text('Google authorization failed.');
export const GOOGLE_DENIED = text('Google Drive denied this operation. Check authorization and available storage.');
export const RECONNECT_GOOGLE = text('Google authorization expired. Reconnect Google and try again.');
export const ACCOUNT_CHANGED = text('The Google account changed. Reconnect Google.');
export const ACCOUNT_UNKNOWN = text('Google did not confirm the account. Reconnect Google.');
export const ACCOUNT_UNCONFIRMED = text('Reconnect Google to confirm the backup account.');
export const INVALID_AUTHORIZATION = text('Google did not return a valid authorization response. Try again.');
export const NOT_RENEWED = text(
  'Google authorization could not be renewed. Check the app configuration and try again.',
);

/** They send their reader to a new sign-in, and the way there has to stand beside them. */
const ASK_TO_RECONNECT: ReadonlySet<string> = new Set([
  GOOGLE_DENIED, // perhaps for good, but not to another account
  RECONNECT_GOOGLE,
  ACCOUNT_CHANGED,
  ACCOUNT_UNKNOWN,
  ACCOUNT_UNCONFIRMED,
  LEFT_OUT.google,
]);

/** Whether a failure is one of them, by the message of its error. */
export function asksToReconnect(failure: string): boolean {
  return ASK_TO_RECONNECT.has(sourceText(failure));
}
