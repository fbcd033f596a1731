/** A phone's calendar needs no keys. */
export const gridKeys = {};
