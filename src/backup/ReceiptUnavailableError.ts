/** No place that can be asked gives the receipt, which is no reason to stop: it stays a reference in its entry. */
export class ReceiptUnavailableError extends Error {
  override readonly name = 'ReceiptUnavailableError';

  constructor(
    message: string,
    /** What its owner can connect or turn on to get it back. Nothing helps for one that is lost. */
    readonly needs?: 'google' | 'sync',
    options?: ErrorOptions,
  ) {
    super(message, options);
  }
}
