/** A phone's menu needs no keys, and its screen reader finds the items by itself. */
export const menuKeys = {};

export function focusMenu(): void {}
