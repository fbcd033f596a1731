/** Later somebody has gone on, and a row that is drawn only then leaves the focus where it is. */
const AWAITED_MS = 3000;

let awaited: { readonly key: string; readonly until: number } | undefined;

/** What was deleted comes back to its list. Its row gets the focus there, in place of the button that asked for it. */
export function awaitRow(key: string): void {
  awaited = { key, until: Date.now() + AWAITED_MS };
}

/** The key of the row that is still awaited. */
export function awaitedRow(): string | undefined {
  return awaited && Date.now() <= awaited.until ? awaited.key : undefined;
}

/** Whether this row was awaited. From now on it is not. */
export function rowHasCome(key: string): boolean {
  const hasCome = awaitedRow() === key;
  if (hasCome) awaited = undefined;
  return hasCome;
}
