/** The vault is there and its key fits, but not all of its records are. */
export class DamagedVaultError extends Error {}
