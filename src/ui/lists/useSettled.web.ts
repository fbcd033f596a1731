/** A browser takes no second tap for one on another row: see `ignoreStrayPresses`. */
export const useSettled = (_rows: number) => () => true;
