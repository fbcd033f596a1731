import type { KeyboardEvent } from 'react';

const ITEMS = '[role^="menuitem"]';

/** The arrow keys walk through the items, around their ends. */
export const menuKeys = {
  onKeyDown(event: KeyboardEvent<HTMLElement>): void {
    const items = [...event.currentTarget.querySelectorAll<HTMLElement>(ITEMS)];
    const at = items.indexOf(document.activeElement as HTMLElement);
    const next = nextItem(event.key, at, items.length);
    if (next === undefined) return;
    event.preventDefault();
    items[next]?.focus();
  },
};

/** Starts at the chosen item, else at the first. */
export function focusMenu(): void {
  // The dialog that holds the menu has just opened, and is the last one in the page.
  const menu = [...document.querySelectorAll('[role="menu"]')].at(-1);
  const start = menu?.querySelector<HTMLElement>('[aria-checked="true"]') ?? menu?.querySelector<HTMLElement>(ITEMS);
  start?.focus();
}

function nextItem(key: string, at: number, count: number): number | undefined {
  switch (key) {
    case 'ArrowDown':
      return (at + 1) % count;
    case 'ArrowUp':
      return (at - 1 + count) % count;
    case 'Home':
      return 0;
    case 'End':
      return count - 1;
    default:
      return undefined;
  }
}
