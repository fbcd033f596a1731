/**
 * The browser draws its pages itself. One that it has kept while another was shown has lost its hold on the vault, and
 * starts anew.
 */
export function prepareNavigation(): void {
  globalThis.addEventListener('pageshow', ({ persisted }) => {
    if (persisted) globalThis.location.reload();
  });
  for (const stage of ['dragover', 'drop']) globalThis.addEventListener(stage, refuseDropped);
}

/** A browser would open a file or a link that is let go over the page, which hides the app and locks the vault. */
function refuseDropped(event: Event): void {
  const { dataTransfer, target } = event as DragEvent;
  if (!dataTransfer) return;
  const overField = target instanceof Element && target.matches(':read-write');
  if (overField && !dataTransfer.types.includes('Files')) return; // it takes the text
  event.preventDefault();
  dataTransfer.dropEffect = 'none';
}
