/** The typed passphrase does not open the vault. */
export class WrongPassphrase extends Error {}
