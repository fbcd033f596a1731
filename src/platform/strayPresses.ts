/** Phones give each touch to the view that it began on. */
export function ignoreStrayPresses(): void {}
