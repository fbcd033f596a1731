import { useEffect, useState } from 'react';
import type { ActivityQuery, ActivityResult } from '../../../ledger/activity/activityTypes';
import { queryActivity } from '../../../ledger/activity/queryActivity';
import type { Transaction } from '../../../ledger/types';
import { text } from '../../../localization/translate';
import { errorMessage } from '../../../platform/errorMessage';

export interface Activity {
  /** The same for queries that ask for the same. */
  readonly key: string;
  /** The last result. While the next one is worked out, it stays. */
  readonly result: ActivityResult | undefined;
  /** Whether there was anything to find when the result was worked out. */
  readonly searched: boolean;
  readonly loading: boolean;
  /** English source text, or empty. */
  readonly error: string;
}

interface Answer {
  readonly entries: readonly Transaction[];
  readonly key: string;
  readonly result: ActivityResult | undefined;
  readonly error: string;
}

/** Queries the entries whenever they change or something else is asked for. The latest query wins. */
export function useActivity(entries: readonly Transaction[], query: ActivityQuery): Activity {
  const [answer, setAnswer] = useState<Answer>();
  const key = JSON.stringify(query);
  useEffect(() => {
    const controller = new AbortController();
    const { signal } = controller;
    queryActivity(entries, JSON.parse(key), signal).then(
      (result) => {
        if (!signal.aborted) setAnswer({ entries, key, result, error: '' });
      },
      (reason: unknown) => {
        const error = errorMessage(reason, text('Could not load activity.'));
        if (!signal.aborted) setAnswer((previous) => ({ entries, key, result: previous?.result, error }));
      },
    );
    return () => controller.abort();
  }, [entries, key]);
  const loading = answer?.entries !== entries || answer.key !== key;
  const searched = answer !== undefined && answer.entries.length > 0;
  return {
    key: JSON.stringify({ ...query, today: undefined }), // at midnight the same is asked for
    result: answer?.result,
    searched,
    loading,
    error: loading ? '' : answer.error,
  };
}
