/** A step failed and so did its clean-up or its way back; `errors` holds them in that order. */
export class CombinedError extends Error {
  override readonly name = 'CombinedError';

  constructor(
    message: string,
    readonly errors: readonly unknown[],
  ) {
    super(message, { cause: errors[0] });
  }
}
