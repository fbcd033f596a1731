/** The browser draws its pages itself; there are no native screens to prepare. */
export function prepareNavigation(): void {}
