import { useEffect, useRef } from 'react';

/** Gives a signal that is aborted once the page has been left. */
export function useEndOfPage(): () => AbortSignal {
  const page = useRef(new AbortController());
  useEffect(() => {
    page.current = new AbortController();
    return () => page.current.abort();
  }, []);
  return () => page.current.signal;
}
