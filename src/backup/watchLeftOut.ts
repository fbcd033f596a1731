import { text, textWithValues } from '../localization/translate';
import { ReceiptUnavailableError } from './ReceiptUnavailableError';
import type { ReceiptFetcher } from './writeBackup';

/** What to say of missing receipts, by what their owner can connect or turn on to get them back. */
export const LEFT_OUT = {
  google: text('The copy was made, but some receipts are missing: {count}. Reconnect Google and try again.'),
  sync: text('The copy was made, but some receipts are missing: {count}. Turn sync on and try again.'),
} as const;

interface WatchedReceipts {
  readonly fetchReceipt: ReceiptFetcher | undefined;
  /** What to say once the backup is where it belongs. One that lacks something covers no wallet. */
  readonly shortfall: () => Error | undefined;
}

/** A backup goes on without receipts that can't be fetched now. This notes those that its owner can still get. */
export function watchLeftOut(fetchReceipt: ReceiptFetcher | undefined): WatchedReceipts {
  const needs: (keyof typeof LEFT_OUT)[] = [];
  const note = (error: unknown): never => {
    if (error instanceof ReceiptUnavailableError && error.needs) needs.push(error.needs);
    throw error;
  };
  return {
    fetchReceipt: fetchReceipt && ((ref) => fetchReceipt(ref).catch(note)),
    shortfall: () => (needs[0] ? new Error(textWithValues(LEFT_OUT[needs[0]], { count: needs.length })) : undefined),
  };
}
