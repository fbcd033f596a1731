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
  // A notice can lie over the first controls, for which nothing has to scroll.
  const uncover = ({ target }: FocusEvent) => {
    if (isCovered(target as HTMLElement)) view.set({ scrolledAway: true });
  };
  // The pointer often rests on the tab that was pressed last, or on a notice.
  const scrollBelow = ({ target, clientX, clientY, deltaY }: WheelEvent) => {
    const next = document.elementsFromPoint(clientX, clientY).find((part) => goesOn(part, deltaY));
    if (next && isPage(next) && !next.contains(target as Element)) next.scrollBy(0, deltaY);
  };
  document.addEventListener('scroll', follow, options);
  document.addEventListener('focusin', uncover, options);
  document.addEventListener('wheel', scrollBelow, options);
  return () => {
    over.abort();
    view.set({ scrolledAway: false });
  };
}

/** Other parts scroll sideways, or in a dialog. */
function isPage(part: EventTarget | null): part is Element {
  return part instanceof Element && isOnTab(part) && getComputedStyle(part).overflowY === 'auto';
}

const isOnTab = (part: Element) => part.closest('main, dialog')?.tagName === 'MAIN';

/** Whether it has more to show that way. */
function goesOn(part: Element, by: number): boolean {
  const rest = by > 0 ? part.scrollHeight - part.clientHeight - part.scrollTop : part.scrollTop;
  return rest >= 1 && getComputedStyle(part).overflowY === 'auto';
}

/** A title takes the focus by itself, which must not send away what nobody has read yet. */
function isCovered(control: HTMLElement): boolean {
  if (control.tabIndex < 0 || !isOnTab(control)) return false;
  const { x, y, width, height } = control.getBoundingClientRect();
  const uppermost = document.elementFromPoint(x + width / 2, y + height / 2);
  return uppermost !== null && !isOnTab(uppermost);
}
