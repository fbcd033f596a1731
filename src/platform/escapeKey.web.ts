/** The code of every key that goes to the word being composed. Safari tells of it in no other way. */
const COMPOSING = 229;

/**
 * React Native Web's fields keep every key to themselves, but Escape is for the page that they stand on. Call it once the
 * app is drawn: a field comes first, and a search takes the key to empty itself.
 */
export function leadEscapeOutOfFields(): void {
  globalThis.addEventListener('keydown', leaveToComposition, { capture: true });
  document.getElementById('root')?.addEventListener('keydown', passOn);
}

/** While a word is composed, Escape ends that and nothing else. */
function leaveToComposition(event: KeyboardEvent): void {
  if (event.key === 'Escape' && (event.isComposing || event.keyCode === COMPOSING)) event.stopPropagation();
}

function passOn(event: KeyboardEvent): void {
  const field = event.target as Element;
  if (event.key !== 'Escape' || event.defaultPrevented || !field.matches('input, textarea')) return;
  const passed = new KeyboardEvent('keydown', { key: event.key, bubbles: true, cancelable: true });
  field.parentElement?.dispatchEvent(passed);
  if (passed.defaultPrevented) event.preventDefault(); // or the browser closed the next page, too
}
