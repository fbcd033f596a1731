import { type RefObject, useEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';
import { PAGES } from './dialogs/browserFocus';

/** Lets Ctrl or ⌘ with Enter press the button that gets this ref, wherever the focus is on its page. */
export function useSaveKeys(): RefObject<HostInstance | null> {
  const button = useRef<HostInstance>(null);
  useEffect(() => {
    const saves = button.current as unknown as HTMLElement | null;
    const page = saves?.closest<HTMLElement>(PAGES);
    const press = (event: KeyboardEvent) => {
      const isSaveKey = event.key === 'Enter' && (event.ctrlKey || event.metaKey);
      // A page above this one can lie in it, and a section that is not shown can have a button, too.
      if (!isSaveKey || (event.target as Element).closest(PAGES) !== page || !saves?.getClientRects().length) return;
      event.preventDefault();
      event.stopPropagation(); // or the focused control took it for its own Enter
      saves.click();
    };
    page?.addEventListener('keydown', press, true);
    return () => page?.removeEventListener('keydown', press, true);
  }, []);
  return button;
}
