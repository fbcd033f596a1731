import type { KeyboardEvent } from 'react';
import { arrowStep, steppedIndex } from '../interaction/arrowKeys';

const ITEMS = '[role^="menuitem"]';

/** Up and down walk through the items, around their ends. The space bar chooses, as Enter does by itself. */
export const menuKeys = {
  onKeyDown(event: KeyboardEvent<HTMLElement>): void {
    if (event.key === ' ') {
      event.preventDefault(); // or the menu scrolled
      (event.target as HTMLElement).click();
      return;
    }
    const step = arrowStep(event.key);
    if (step === undefined || event.key === 'ArrowLeft' || event.key === 'ArrowRight') return;
    event.preventDefault();
    const items = [...event.currentTarget.querySelectorAll<HTMLElement>(ITEMS)];
    items[steppedIndex(items.indexOf(document.activeElement as HTMLElement), step, items.length)]?.focus();
  },
};

/** Starts at the chosen item, else at the first. */
export function focusMenu(): void {
  // The dialog that holds the menu has just opened, and is the last one in the page.
  const menu = [...document.querySelectorAll('[role="menu"]')].at(-1);
  const start = menu?.querySelector<HTMLElement>('[aria-checked="true"]') ?? menu?.querySelector<HTMLElement>(ITEMS);
  start?.focus();
}
