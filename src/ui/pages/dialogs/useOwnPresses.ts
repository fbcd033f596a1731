import { type MouseEvent, useRef } from 'react';

/** For a page that opens: the second half of a double click on what opened it is not meant for what lies there now. */
export function useOwnPresses() {
  const pressed = useRef(false);
  return {
    onClickCapture: (event: MouseEvent) => {
      if (event.detail > 1 && !pressed.current) event.stopPropagation();
      else pressed.current = true;
    },
  };
}
