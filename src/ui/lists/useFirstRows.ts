import { useState } from 'react';

interface FirstRows<Row> {
  readonly shown: readonly Row[];
  /** Shows as many again. Absent when all are shown. */
  readonly showMore: (() => void) | undefined;
}

/** The beginning of a list that grows by a page at each wish. */
export function useFirstRows<Row>(rows: readonly Row[], page: number): FirstRows<Row> {
  const [limit, setLimit] = useState(page);
  return {
    shown: rows.slice(0, limit),
    showMore: rows.length > limit ? () => setLimit(limit + page) : undefined,
  };
}
