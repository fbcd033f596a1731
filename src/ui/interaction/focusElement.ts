/** Gives the browser's focus to any element; a text or a group can have it, too. */
export function focusElement(element: HTMLElement, options?: FocusOptions): void {
  if (element.tabIndex < 0 && !element.hasAttribute('tabindex')) {
    element.tabIndex = -1;
    element.style.outline = 'none'; // nothing happens here on a key press, so no outline asks for one
  }
  element.focus(options);
}
