/**
 * The browser draws its pages itself. One that it has kept while another was shown has lost its hold on the vault, and
 * starts anew.
 */
export function prepareNavigation(): void {
  globalThis.addEventListener('pageshow', ({ persisted }) => {
    if (persisted) globalThis.location.reload();
  });
}
