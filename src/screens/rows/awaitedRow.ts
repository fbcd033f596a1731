/** Later somebody has gone on, and a row that is drawn only then leaves the focus where it is. */
const AWAITED_MS = 3000;

let awaited: { readonly id: string; readonly until: number } | undefined;

/** An entry comes back to its list. Its row gets the focus there, in place of the button that asked for it. */
export function awaitRow(id: string): void {
  awaited = { id, until: Date.now() + AWAITED_MS };
}

/** Whether this entry's row was awaited. From now on it is not. */
export function rowHasCome(id: string): boolean {
  if (awaited?.id !== id) return false;
  const inTime = Date.now() <= awaited.until;
  awaited = undefined;
  return inTime;
}
