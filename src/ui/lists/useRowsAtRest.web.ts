/** A browser takes no second tap for one on another row: see `ignoreStrayPresses`. */
export const useRowsAtRest = (_rows: number) => () => true;
