/** Phones go back by a gesture or a button. */
export function leadEscapeOutOfFields(): void {}
