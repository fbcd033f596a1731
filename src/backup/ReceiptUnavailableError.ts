/** No place that can be asked gives the receipt, which is no reason to stop: it stays a reference in its entry. */
export class ReceiptUnavailableError extends Error {
  override readonly name = 'ReceiptUnavailableError';
}
