import { useEffect, useRef } from 'react';

/** Gives a signal that is aborted once the page, or the part of it that asks, is gone. */
export function useEndOfPage(): () => AbortSignal {
  const page = useRef(new AbortController());
  useEffect(() => {
    page.current = new AbortController();
    return () => page.current.abort();
  }, []);
  return () => page.current.signal;
}

/** Work that ends with its page. Nobody has to hear that it did. */
export async function untilEnd(end: AbortSignal, work: Promise<unknown>): Promise<void> {
  try {
    await work;
  } catch (error) {
    if (!end.aborted) throw error;
  }
}
