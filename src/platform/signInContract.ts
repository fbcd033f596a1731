export interface SignInWindow {
  /** Where the person signs in. */
  readonly url: string;
  /** Names the channel on which that window answers. */
  readonly channel: string;
  /** Anything else that arrives is passed over. */
  readonly isAnswer: (returnedUrl: string) => boolean;
  readonly signal?: AbortSignal | undefined;
}

export interface ReturnedSignIn {
  /** Missing when the address doesn't say who asked. */
  readonly channel: string | undefined;
  readonly url: string;
  /** What the person reads when nobody takes the answer. */
  readonly failure: string;
}
