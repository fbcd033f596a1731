import { createContext, type RefObject, useContext, useEffect, useRef } from 'react';
import { type HostInstance, Platform } from 'react-native';

/** Told on phones whether a finger reads a chart. The lists around it must not scroll meanwhile. */
export const HeldPage = createContext<(held: boolean) => void>(() => undefined);

interface PageHold {
  /** Of what the finger lies on. */
  readonly ref: RefObject<HostInstance | null>;
  readonly hold: (held: boolean) => void;
}

/** Keeps the page around a chart from scrolling away with the finger that reads it, and its text from being selected. */
export function useHeldPage(): PageHold {
  const tellPage = useContext(HeldPage);
  const ref = useRef<HostInstance>(null);
  const held = useRef(false);
  // A browser asks before it scrolls, but only a listener that was there before the finger.
  useEffect(() => {
    if (Platform.OS !== 'web') return;
    const chart = ref.current as unknown as HTMLElement;
    const stay = (event: TouchEvent) => {
      if (held.current && event.cancelable) event.preventDefault();
    };
    // In Safari a selection can begin even where there is nothing to select, and run on over the page.
    const refuse = (event: Event) => event.preventDefault();
    chart.addEventListener('touchmove', stay, { passive: false });
    chart.addEventListener('selectstart', refuse);
    return () => {
      chart.removeEventListener('touchmove', stay);
      chart.removeEventListener('selectstart', refuse);
    };
  }, []);
  const hold = (next: boolean) => {
    if (next === held.current) return;
    held.current = next;
    if (Platform.OS !== 'web') tellPage(next);
  };
  return { ref, hold };
}
