/** A browser's dialog is called as the first heading in it. */
export function nameAfterHeading(dialog: HTMLElement, id: string): void {
  const heading = dialog.querySelector('h1, h2, h3, [role="heading"]');
  if (!heading) return;
  heading.id ||= id;
  dialog.setAttribute('aria-labelledby', heading.id);
}
