/** The language tag of the browser's first language, "en-US" where it names none. */
export function deviceLocale(): string {
  return globalThis.navigator?.language || 'en-US';
}
