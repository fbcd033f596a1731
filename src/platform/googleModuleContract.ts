/**
 * The accounts of an Android phone. It keeps tokens of its own and gives a stored one again while that is good. Fails
 * with a `GoogleFailure` as its code.
 */
export interface GoogleModule {
  /**
   * Gives a token for the app's hidden folder in Drive. `account` names one of the phone's accounts; without it the
   * chosen one counts. Only when `interactive` may the phone show anything.
   */
  authorize(requestId: string, account: string | null, interactive: boolean): Promise<string>;
  /** Forgets a token that Drive has refused. */
  clearToken(requestId: string, accessToken: string): Promise<void>;
  cancel(requestId: string): Promise<void>;
}

/** `E_GOOGLE_SIGN_IN` says that the person has to choose an account, or to agree, once more. */
export type GoogleFailure = 'E_GOOGLE_CANCELLED' | 'E_GOOGLE_SIGN_IN' | 'E_GOOGLE_NETWORK' | 'E_GOOGLE_FAILED';
