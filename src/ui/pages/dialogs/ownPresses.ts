import type { MouseEvent } from 'react';

/** The control where the last click, or the first half of a double click, fell. */
let pressed: WeakRef<Element> | undefined; // weak, or it would still hold the texts of a locked vault

/**
 * For a page: the second half of a double click is meant for what was pressed, and not for what lies there now. What was
 * pressed can have opened the page, or be gone: a row that is taken off a list, or a tab that leads to another.
 */
export const ownPresses = {
  onClickCapture: (event: MouseEvent<Element>) => {
    if (event.detail <= 1) {
      pressed = new WeakRef(controlAt(event.target as Element));
      return;
    }
    if (pressed?.deref() !== controlAt(event.target as Element)) event.stopPropagation();
  },
};

/** Its label can change with the press. */
function controlAt(place: Element): Element {
  return place.closest('[role], [tabindex]') ?? place;
}
