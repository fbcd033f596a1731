/** What a screen reader says of a control whose texts belong together. Missing ones are left out. */
export function spoken(...texts: readonly (string | undefined)[]): string {
  return texts.filter(Boolean).join(', ');
}
