import { useLayoutEffect, useRef } from 'react';
import { type Moment, moment, msBetween } from '../../platform/moment';

/** The longest between two taps that were meant as one. */
const SECOND_TAP_MS = 600;

/**
 * Tells whether a list of so many rows has lost none just now. What lies below has come under the finger then, and would
 * take the second half of a double tap for its own.
 */
export function useRowsAtRest(rows: number): () => boolean {
  const drawn = useRef(rows);
  const shortenedAt = useRef<Moment>(undefined);
  useLayoutEffect(() => {
    if (rows < drawn.current) shortenedAt.current = moment();
    drawn.current = rows;
  }, [rows]);
  return () => !shortenedAt.current || msBetween(shortenedAt.current, moment()) > SECOND_TAP_MS;
}
