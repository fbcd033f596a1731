import { type RefObject, useContext, useEffect, useId, useState } from 'react';
import { focusElement } from '../../interaction/focusElement';
import { TabShownContext } from '../../layout/screenArea';

/** The elements that pages are, wherever they lie. */
export const PAGES = 'section, dialog, aside';
const HEADINGS = 'h1, h2, h3, [role="heading"]';

/** Where the focus was before each page that is open. */
const openersOf = new WeakMap<Element, readonly HTMLElement[]>();
/**
 * Where it was before a page, or on a control, that has just gone. What takes the place of either gives the focus back
 * there.
 */
let returning: readonly HTMLElement[] = [];

/** How the last thing that had the focus on a page has gone from there. */
const removals = new WeakMap<Element, MutationRecord>();

/**
 * Takes the keyboard's focus to a page or dialog that opens, names it after its heading, and gives
 * the focus back to where it was when the page has gone, or near that if it has gone as well.
 * The first page of a stack does not open: it has taken the place of the gate, of another wallet or of another tab, and
 * tells what it is by its title.
 */
export function useBrowserFocus(page: RefObject<HTMLElement | null>, moves: boolean): void {
  const [openers] = useState(focusedPlaces); // before a field of the page takes the focus by itself
  const headingId = useId();
  const shown = useContext(TabShownContext);
  // After every draw, because another heading can come: details make room for a question.
  useEffect(() => {
    if (!moves) return;
    const frame = requestAnimationFrame(() => page.current && nameAfterHeading(page.current, headingId));
    return () => cancelAnimationFrame(frame);
  });
  useEffect(() => {
    if (moves || !shown) return;
    const frame = requestAnimationFrame(() => page.current && focusFirst(beginningsOf(page.current)));
    return () => cancelAnimationFrame(frame);
  }, [page, moves, shown]);
  useEffect(() => {
    const node = page.current;
    if (!moves || !node) return;
    openersOf.set(node, openers);
    const frame = requestAnimationFrame(() => {
      if (openers.length === 0) openersOf.set(node, returning); // the button that opened it went first
      if (!node.contains(document.activeElement)) node.focus();
    });
    return () => {
      cancelAnimationFrame(frame);
      const places = openersOf.get(node) ?? openers;
      returning = places;
      // What lies below takes no focus until it has been drawn again.
      requestAnimationFrame(() => {
        for (const opener of places) {
          if (document.activeElement !== document.body) break;
          if (!opener.isConnected) focusFirst(placesOf(removals.get(opener)));
          else if (opener.matches(PAGES)) focusFirst(beginningsOf(opener));
          else opener.focus();
        }
        returning = [];
      });
    };
  }, [page, moves, openers]);
}

/**
 * What has the focus can go while its page stays: a row that was deleted or linked, a toast that was answered, a button
 * that makes room for a question. Then what stands in its place takes the focus: a screen reader tells of that, and Tab
 * leads on from there. A control that rests while something is saved has it again afterwards.
 */
export function useKeptFocus(page: RefObject<HTMLElement | null>): void {
  useEffect(() => {
    const node = page.current;
    if (!node) return;
    let focused: WeakRef<HTMLElement> | undefined; // weak, or it would still hold the texts of a locked vault
    const note = ({ target }: FocusEvent) => {
      if (!(target instanceof HTMLElement) || target.closest(PAGES) !== node) return;
      // A press on a button that rests gives the focus to the page itself. Any other on nothing lets go of the control.
      if (target !== node || !focused?.deref()?.matches(':disabled')) focused = new WeakRef(target);
    };
    const watch = new MutationObserver((changes) => {
      const control = focused?.deref();
      if (!control) return;
      if (control.isConnected) {
        const isBack = !control.matches(':disabled') && changes.some(({ target }) => target === control);
        if (isBack) focusFirst([control], node);
        return;
      }
      focused = undefined;
      const removal = changes.find(({ removedNodes }) => [...removedNodes].some((part) => part.contains(control)));
      if (removal) removals.set(control, removal);
      returning = [control, ...placesAround(node)];
      requestAnimationFrame(() => {
        focusFirst([...placesOf(removal), ...beginningsOf(node.closest('dialog') ?? node)], node);
        returning = [];
      });
    });
    node.addEventListener('focusin', note);
    watch.observe(node, { childList: true, subtree: true, attributeFilter: ['disabled'] });
    return () => {
      node.removeEventListener('focusin', note);
      watch.disconnect();
    };
  }, [page]);
}

/** Gives the focus to the first that takes it, unless something in the page or above it has it. Nothing scrolls. */
function focusFirst(places: readonly Element[], page: Element = document.body): void {
  for (const place of places) {
    const holder = document.activeElement;
    const isLost = holder?.closest('[inert]'); // a browser takes it away only after the next draw
    if (holder !== document.body && holder !== page && !isLost) return;
    if (place instanceof HTMLElement) focusElement(place, { preventScroll: true });
  }
}

/** What stands now where a part was removed, what stood before it, and what is around both: smaller than a page. */
function placesOf(removal: MutationRecord | undefined): readonly Element[] {
  if (!removal) return [];
  const around = removal.target as Element;
  const before = removal.previousSibling as Element | null;
  const isInPlace = !before || before.parentNode === around;
  const inPlace = before ? before.nextElementSibling : around.firstElementChild;
  const places = isInPlace ? [inPlace, before, around] : [around];
  // An empty one says nothing, and can lie far away: the room of rows that somebody has scrolled past.
  const tells = (place: Element) => place.isConnected && place.hasChildNodes() && !place.querySelector(PAGES);
  return places.flatMap((place) => (place && tells(place) ? [beginningOf(place)] : []));
}

/** Only a page that has opened has a name. The titles of tabs that are not shown take no focus. */
function beginningsOf(page: Element): readonly Element[] {
  return page.hasAttribute('aria-labelledby') ? [page] : [...page.querySelectorAll('h1'), page];
}

/** A heading says in short what a part without a name is about. */
function beginningOf(place: Element): Element {
  return place.matches('[role], [tabindex]') ? place : (place.querySelector(HEADINGS) ?? place);
}

function focusedPlaces(): readonly HTMLElement[] {
  return document.activeElement === document.body ? returning : placesAround(document.activeElement);
}

/** A place, the pages around it, and where the focus was before each of those. */
function placesAround(place: Element | null): readonly HTMLElement[] {
  const places: Element[] = [];
  while (place) {
    places.push(place);
    place = place.parentElement?.closest(PAGES) ?? null;
  }
  const earlier = places.flatMap((page) => openersOf.get(page) ?? []);
  return [...places, ...earlier].filter((place) => place instanceof HTMLElement);
}

function nameAfterHeading(page: HTMLElement, id: string): void {
  const heading = page.querySelector(HEADINGS);
  if (!heading) return;
  heading.id ||= id;
  page.setAttribute('aria-labelledby', heading.id);
}
