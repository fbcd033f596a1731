/** How a window in which somebody signed in to Google comes back to this site. */
import { tr } from '../../localization/translate';
import { relaySignIn, returnedUrl, siteOrigin } from '../../platform/signIn';

export const GOOGLE_RETURN_PATH = '/oauth/google';

export interface GoogleCallback {
  readonly state: string;
  /** Missing when Google or the person refused. */
  readonly code?: string;
}

const MAX_URL = 16_384;
const MAX_CODE = 4096;
const STATE = /^[\w-]{20,256}$/;
const ERROR = /^[\w-]{1,64}$/;

export function googleCallbackChannel(state: string): string {
  return `quonda-google-callback-${state}`;
}

/** What the address says, or nothing if no sign-in of ours comes back like this. */
export function googleCallback(address: string, expectedState?: string): GoogleCallback | undefined {
  if (address.length > MAX_URL || !address.startsWith(`${siteOrigin}${GOOGLE_RETURN_PATH}?`)) return undefined;
  const { hash, searchParams } = new URL(address);
  const [state = '', ...otherStates] = searchParams.getAll('state');
  const [code, ...otherCodes] = searchParams.getAll('code');
  const [error, ...otherErrors] = searchParams.getAll('error');
  const isClear = !hash && otherStates.length + otherCodes.length + otherErrors.length === 0;
  if (!isClear || !STATE.test(state) || (expectedState !== undefined && state !== expectedState)) {
    return undefined;
  }
  if (error !== undefined) return code === undefined && ERROR.test(error) ? { state } : undefined;
  return code && code.length <= MAX_CODE ? { state, code } : undefined;
}

/** True in a sign-in window that has come back. It tells the window that opened it, and shows nothing of the app. */
export function relayGoogleWebCallback(): boolean {
  const url = returnedUrl(GOOGLE_RETURN_PATH);
  if (!url) return false;
  const callback = googleCallback(url);
  const failure = tr('Google sign-in could not finish. Close this window and try again in Quonda.');
  void relaySignIn({ channel: callback && googleCallbackChannel(callback.state), url, failure });
  return true;
}
