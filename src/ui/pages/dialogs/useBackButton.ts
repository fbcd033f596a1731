/** Phones go back through the navigation. */
export function useBackButton(_close: (() => void) | undefined, _place?: { readonly beneath: boolean }): void {}
