import { useRef, useState } from 'react';
import { AmountError } from '../../localization/money';
import { text } from '../../localization/translate';
import { errorMessage } from '../../platform/errorMessage';

interface SavingOptions {
  /** English source text, for a failure that says nothing itself. */
  readonly fallback?: string;
  /** Hears at once when a run begins and ends, before anything is drawn. */
  readonly onBusyChange?: ((busy: boolean) => void) | undefined;
  readonly onFailure?: (error: unknown) => void;
}

export interface Saving {
  readonly busy: boolean;
  /** Why the last run failed, as English source text; empty when it did not. */
  readonly error: string;
  /** An amount is what was refused. */
  readonly amountFails: boolean;
  /** For a page on which the person has gone on since. */
  readonly clearError: () => void;
  /** For what a field or a choice sets: with the first correction, nothing is said of the failure any more. */
  readonly correcting: <Value>(set: (value: Value) => void) => (value: Value) => void;
  /**
   * Answers whether the work succeeded. While one run is under way, another press does nothing. `leave` closes the page
   * after a success, and a press that comes before it is gone must not save a second time.
   */
  readonly save: (work: () => Promise<unknown>, leave?: () => void) => Promise<boolean>;
}

const NO_FAILURE = { error: '', amountFails: false };

/** For pages that save. They stay open until it has succeeded, and show why it has not. */
export function useSaving({
  fallback = text('Could not save this change. Try again.'),
  onBusyChange,
  onFailure,
}: SavingOptions = {}): Saving {
  const running = useRef(false); // a second press can come before the disabled button is drawn
  const [busy, setBusy] = useState(false);
  const [failure, setFailure] = useState(NO_FAILURE);

  const clearError = () => setFailure(NO_FAILURE);
  const setRunning = (next: boolean) => {
    running.current = next;
    setBusy(next);
    onBusyChange?.(next);
  };
  const run = async (work: () => Promise<unknown>) => {
    try {
      await work();
      return undefined;
    } catch (reason) {
      return { reason };
    }
  };
  const save = async (work: () => Promise<unknown>, leave?: () => void) => {
    if (running.current) return false;
    setRunning(true);
    clearError();
    const failed = await run(work);
    setRunning(false);
    if (failed) {
      const { reason } = failed;
      setFailure({ error: errorMessage(reason, fallback), amountFails: reason instanceof AmountError });
      onFailure?.(reason);
    } else if (leave) {
      running.current = true;
      leave();
    }
    return !failed;
  };
  const correcting =
    <Value>(set: (value: Value) => void) =>
    (value: Value) => {
      clearError();
      set(value);
    };
  return { busy, ...failure, clearError, correcting, save };
}
