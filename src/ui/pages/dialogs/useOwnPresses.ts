import { type MouseEvent, useRef } from 'react';

/**
 * For a page: the second half of a double click is meant for what was pressed, and not for what lies there now. What was
 * pressed can have opened the page, or have gone from it, as a row that is taken off a list.
 */
export function useOwnPresses() {
  const pressed = useRef<WeakRef<Element>>(undefined); // weak, or it would still hold the texts of a locked vault
  return {
    onClickCapture: (event: MouseEvent<Element>) => {
      if (event.detail > 1 && !pressed.current?.deref()?.isConnected) event.stopPropagation();
      else pressed.current = new WeakRef(controlAt(event.target as Element));
    },
  };
}

/** Its label can change with the press. */
function controlAt(place: Element): Element {
  return place.closest('[role], [tabindex]') ?? place;
}
