import type { ViewStyle } from 'react-native';
import { useStore } from '../../../ui/display/useStore';
import type { Shell } from '../shell';
import { useShell } from '../useShell';

const GONE: ViewStyle = { opacity: 0, pointerEvents: 'none' };

/** For what floats over the tabs: how it looks once it has gone with the page, and what brings it back. */
export function useScrolledAway() {
  const { view } = useShell();
  const away = useStore(view, ({ scrolledAway }) => scrolledAway);
  return { gone: away && GONE, onFocus: () => view.set({ scrolledAway: false }) };
}

/** For a window that is too low for both: what floats over the tabs goes with what scrolls, until its top is there again. */
export function followScrolling({ view }: Shell): () => void {
  const over = new AbortController();
  const options = { capture: true, passive: true, signal: over.signal };
  const follow = ({ target }: Event) => {
    if (isPage(target)) view.set({ scrolledAway: target.scrollTop > 0 });
  };
  // The pointer often rests on the tab that was pressed last.
  const scrollBelow = ({ target, clientX, clientY, deltaY }: WheelEvent) => {
    if (!(target as Element).closest('nav')) return;
    document.elementsFromPoint(clientX, clientY).find(isPage)?.scrollBy(0, deltaY);
  };
  document.addEventListener('scroll', follow, options);
  document.addEventListener('wheel', scrollBelow, options);
  return () => {
    over.abort();
    view.set({ scrolledAway: false });
  };
}

/** Other parts scroll sideways, or in a dialog. */
function isPage(part: EventTarget | null): part is Element {
  if (!(part instanceof Element) || part.closest('main, dialog')?.tagName !== 'MAIN') return false;
  return getComputedStyle(part).overflowY === 'auto';
}
