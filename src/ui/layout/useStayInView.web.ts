import { type Ref, useEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';

/** Brings a part into view when it opens or has more to show, which could otherwise stand below the foot of the window. */
export function useStayInView(open: boolean): Ref<HostInstance> {
  const part = useRef<HostInstance>(null);
  const known = useRef(open); // what is open from the start moves nothing
  useEffect(() => {
    const opens = open && !known.current;
    known.current = open;
    if (!opens) return;
    const frame = requestAnimationFrame(() => {
      const element = part.current as unknown as HTMLElement | null;
      element?.scrollIntoView({ block: 'nearest' });
    });
    return () => cancelAnimationFrame(frame);
  }, [open]);
  return part;
}
