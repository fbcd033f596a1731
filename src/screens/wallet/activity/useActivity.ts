import { useEffect, useState } from 'react';
import type { Transaction } from '../../../ledger/types';
import { text } from '../../../localization/translate';
import type { ActivityQuery, ActivityResult } from './activityTypes';
import { queryActivity } from './queryActivity';

export interface Activity {
  /** The last result. While the next one is worked out, it stays. */
  readonly result: ActivityResult | undefined;
  readonly loading: boolean;
  /** English source text, or empty. */
  readonly error: string;
}

interface Answer {
  readonly entries: readonly Transaction[];
  readonly query: ActivityQuery;
  readonly result: ActivityResult | undefined;
  readonly error: string;
}

/** Queries the entries whenever they or the query change. The latest query wins. */
export function useActivity(entries: readonly Transaction[], query: ActivityQuery): Activity {
  const [answer, setAnswer] = useState<Answer>();
  useEffect(() => {
    const controller = new AbortController();
    const { signal } = controller;
    queryActivity(entries, query, signal).then(
      (result) => {
        if (!signal.aborted) setAnswer({ entries, query, result, error: '' });
      },
      (reason: unknown) => {
        const error = reason instanceof Error ? reason.message : text('Could not load activity.');
        if (!signal.aborted) setAnswer((previous) => ({ entries, query, result: previous?.result, error }));
      },
    );
    return () => controller.abort();
  }, [entries, query]);
  const loading = answer?.entries !== entries || answer.query !== query;
  return { result: answer?.result, loading, error: loading ? '' : answer.error };
}
