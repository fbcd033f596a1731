/** Phones report touches and typing to the views they happen in; nothing else is to be watched. */
export function watchInput(_listener: () => void): () => void {
  return () => undefined;
}

/** Whether numbers are typed on a keypad of the system, which may offer a single decimal mark. */
export function hasKeypad(): boolean {
  return true;
}
