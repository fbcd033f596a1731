/** Tells the browser what the page is written in: for screen readers, hyphens, fonts and the side of its scroll bars. */
export function setPageLanguage(language: string, direction: 'ltr' | 'rtl'): void {
  const page = globalThis.document?.documentElement;
  if (!page) return;
  page.lang = language;
  page.dir = direction;
}
