/** A browser hands over the chosen file itself. */
export async function removeAbandonedPickerCopies(): Promise<void> {}
