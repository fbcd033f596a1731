import { type Ref, useEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';

/**
 * Brings a part into view when it is chosen or has more to show: a row that moves away as its details open beside the
 * list, or what opens at the foot of the window.
 */
export function useStayInView(chosen: boolean): Ref<HostInstance> {
  const row = useRef<HostInstance>(null);
  const known = useRef(chosen); // a row that is drawn anew while the list scrolls moves nothing
  useEffect(() => {
    const arrives = chosen && !known.current;
    known.current = chosen;
    if (!arrives) return;
    // The header of the page takes its new place after the list.
    const frame = requestAnimationFrame(() => {
      const element = row.current as unknown as HTMLElement | null;
      element?.scrollIntoView({ block: 'nearest' });
    });
    return () => cancelAnimationFrame(frame);
  }, [chosen]);
  return row;
}
