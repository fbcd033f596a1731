import { type RefObject, useEffect, useId, useState } from 'react';

/** The elements that pages are, wherever they lie. */
export const PAGES = 'section, dialog, aside';

/** Where the focus was before each page that is open, ... */
const openersOf = new WeakMap<Element, readonly HTMLElement[]>();
/** ... and before one that has just gone. The page that takes the place of another gives the focus back there. */
let returning: readonly HTMLElement[] = [];

/**
 * Takes the keyboard's focus to a page or dialog that opens, names it after its heading, and gives
 * the focus back to where it was when the page has gone, or to the page around that if it has gone as well.
 */
export function useBrowserFocus(page: RefObject<HTMLElement | null>, moves: boolean): void {
  const [openers] = useState(focusedPlaces); // before a field of the page takes the focus by itself
  const headingId = useId();
  // After every draw, because another heading can come: details make room for a question.
  useEffect(() => {
    if (!moves) return;
    const frame = requestAnimationFrame(() => page.current && nameAfterHeading(page.current, headingId));
    return () => cancelAnimationFrame(frame);
  });
  useEffect(() => {
    if (!moves) return;
    if (page.current) openersOf.set(page.current, openers);
    const frame = requestAnimationFrame(() => {
      if (!page.current?.contains(document.activeElement)) page.current?.focus();
    });
    return () => {
      cancelAnimationFrame(frame);
      ignoreHeldEnter();
      returning = openers;
      // What lies below takes no focus until it has been drawn again.
      requestAnimationFrame(() => {
        if (document.activeElement === document.body) openers.find(({ isConnected }) => isConnected)?.focus();
        returning = [];
      });
    };
  }, [page, moves, openers]);
}

/**
 * What has the focus can go while its page stays: a deleted row, a toast that was answered, details that make room for a
 * question. Then the page takes the focus, or the dialog that it stands in.
 */
export function useKeptFocus(page: RefObject<HTMLElement | null>): void {
  useEffect(() => {
    const node = page.current;
    if (!node) return;
    let focused: WeakRef<Element> | undefined; // weak, or it would still hold the texts of a locked vault
    const note = ({ target }: FocusEvent) => {
      const isOwn = target instanceof Element && target.closest(PAGES) === node;
      focused = isOwn ? new WeakRef(target) : undefined;
    };
    const watch = new MutationObserver(() => {
      if (focused?.deref()?.isConnected !== false) return;
      focused = undefined;
      requestAnimationFrame(() => {
        if (document.activeElement === document.body) (node.closest('dialog') ?? node).focus({ preventScroll: true });
      });
    });
    node.addEventListener('focusin', note);
    watch.observe(node, { childList: true, subtree: true });
    return () => {
      node.removeEventListener('focusin', note);
      watch.disconnect();
    };
  }, [page]);
}

/** What has the focus, the pages around it, and where the focus was before each of those. */
function focusedPlaces(): readonly HTMLElement[] {
  if (document.activeElement === document.body) return returning;
  const places: Element[] = [];
  let place = document.activeElement;
  while (place) {
    places.push(place);
    place = place.parentElement?.closest(PAGES) ?? null;
  }
  const earlier = places.flatMap((page) => openersOf.get(page) ?? []);
  return [...places, ...earlier].filter((place) => place instanceof HTMLElement);
}

/** The key that closed the page can still be down. It does not press what has the focus now. */
function ignoreHeldEnter(): void {
  const ignore = (event: KeyboardEvent) => {
    if (event.repeat && event.key === 'Enter') event.preventDefault();
  };
  const release = () => window.removeEventListener('keydown', ignore, true);
  window.addEventListener('keydown', ignore, true);
  window.addEventListener('keyup', release, { capture: true, once: true });
}

function nameAfterHeading(page: HTMLElement, id: string): void {
  const heading = page.querySelector('h1, h2, h3, [role="heading"]');
  if (!heading) return;
  heading.id ||= id;
  page.setAttribute('aria-labelledby', heading.id);
}
