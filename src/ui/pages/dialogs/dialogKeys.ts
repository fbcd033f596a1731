import type { KeyboardEvent } from 'react';

/** Closes the innermost dialog on Escape. Whatever handled the key before, such as a menu, keeps it from closing. */
export function closeOnEscape(close: () => void) {
  return {
    onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
      if (event.key !== 'Escape' || event.defaultPrevented) return;
      event.preventDefault();
      close();
    },
  };
}
