/** A browser has no launch picture of its own to hold. */
export function holdSplash(): void {}

export function hideSplash(): void {}
