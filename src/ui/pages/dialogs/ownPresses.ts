import type { MouseEvent } from 'react';

/** The control where the last click, or the first half of a double click, fell. */
let pressed: WeakRef<Element> | undefined; // weak, or it would still hold the texts of a locked vault

/**
 * For a page: the second half of a double click is meant for what was pressed, and not for what lies there now. What was
 * pressed can have opened the page, be gone, or have moved: a row that is taken off a list, or a button whose form opens.
 */
export const ownPresses = {
  onMouseDownCapture: (event: MouseEvent<Element>) => {
    if (isStray(event)) event.preventDefault(); // or the focus went there
  },
  onClickCapture: (event: MouseEvent<Element>) => {
    if (event.detail <= 1) pressed = new WeakRef(controlAt(event.target as Element));
    else if (isStray(event)) event.stopPropagation();
  },
};

function isStray({ detail, target }: MouseEvent<Element>): boolean {
  return detail > 1 && pressed?.deref() !== controlAt(target as Element);
}

/** Its label can change with the press. */
function controlAt(place: Element): Element {
  return place.closest('[role], [tabindex]') ?? place;
}
